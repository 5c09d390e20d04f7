import { bonusIds, type controlIds, deedIds, type lastingIds } from '#content/tables/skillScript';

export { controlIds as CONTROLS, lastingIds as LASTING } from '#content/tables/skillScript';

/** What the rows of a report call things. */
export const { heal: HEAL, cleanse: CLEANSE, shield: SHIELD } = deedIds;
export const END_EFFECT = 999991;
export const RESISTED = 999992;

export type Control = keyof typeof controlIds;
export type Lasting = keyof typeof lastingIds;

/** What a hero brings into a fight; the names are those of the hero record. Fractions from `skill_damage` on. */
export interface Stats {
  hp_max: number;
  attack: number;
  armor: number;
  speed: number;
  skill_damage: number;
  hit: number;
  dodge: number;
  crit: number;
  crit_damage: number;
  sunder_armor: number;
  immune_state: number;
  reduce_damage: number;
}

export const NO_STATS: Stats = {
  hp_max: 0,
  attack: 0,
  armor: 0,
  speed: 0,
  skill_damage: 0,
  hit: 0,
  dodge: 0,
  crit: 0,
  crit_damage: 0,
  sunder_armor: 0,
  immune_state: 0,
  reduce_damage: 0,
};

/** The words of the skill cells, with the stat that each raises and the id under which the client shows it. */
export const BONUSES = {
  atk: ['attack', bonusIds.atk],
  hp: ['hp_max', bonusIds.hp],
  arm: ['armor', bonusIds.arm],
  spd: ['speed', bonusIds.spd],
  sdmg: ['skill_damage', bonusIds.sdmg],
  hit: ['hit', bonusIds.hit],
  dodge: ['dodge', bonusIds.dodge],
  crit: ['crit', bonusIds.crit],
  critd: ['crit_damage', bonusIds.critd],
  sunder: ['sunder_armor', bonusIds.sunder],
  immune: ['immune_state', bonusIds.immune],
  guard: ['reduce_damage', bonusIds.guard],
} as const satisfies Record<string, readonly [keyof Stats, number]>;

export type Bonus = keyof typeof BONUSES;
export const isWhole = (stat: keyof Stats): boolean =>
  stat === 'hp_max' || stat === 'attack' || stat === 'armor' || stat === 'speed';
