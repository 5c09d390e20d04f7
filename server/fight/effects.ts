/** What the rows of a report call things. */
export const HEAL = 999999;
export const END_EFFECT = 999991;
export const RESISTED = 999992;
export const CLEANSE = 231;
export const SHIELD = 500;

export const CONTROLS = { silence: 216, stun: 221, freeze: 222, stone: 223, tangle: 225, disarm: 506 } as const;
export const LASTING = { burn: 511, poison: 512, bleed: 513, regen: 514 } as const;
export type Control = keyof typeof CONTROLS;
export type Lasting = keyof typeof LASTING;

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
  atk: ['attack', 106],
  hp: ['hp_max', 126],
  arm: ['armor', 146],
  spd: ['speed', 156],
  sdmg: ['skill_damage', 161],
  hit: ['hit', 166],
  dodge: ['dodge', 171],
  crit: ['crit', 176],
  critd: ['crit_damage', 181],
  sunder: ['sunder_armor', 186],
  immune: ['immune_state', 191],
  guard: ['reduce_damage', 196],
} as const satisfies Record<string, readonly [keyof Stats, number]>;

export type Bonus = keyof typeof BONUSES;
export const isWhole = (stat: keyof Stats): boolean =>
  stat === 'hp_max' || stat === 'attack' || stat === 'armor' || stat === 'speed';
