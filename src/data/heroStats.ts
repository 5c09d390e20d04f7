import { GlobalData } from '#core/GlobalData';
import { BaseFormula } from './BaseFormula';
import { readEffects } from './tables/effects';
import type { Effects } from './tables/effects';
import { BaseGuildOlogySkillList } from './tables/guild';
import { BaseRoleList, BaseRoleSkinList, BaseRoleStepList, readIds } from './tables/heroes';
import type { BaseRoleInfo } from './tables/heroes';
import { BaseArtifactList, BaseGemSuitsList, suitTiers } from './tables/items';
import type { BaseItemInfo } from './tables/items';
import { BaseSkillEffectList, BaseSkillList } from './tables/skills';
import type { Key } from './tables/table';

/** Whole numbers. */
const wholeStats = ['attack', 'hp_max', 'armor', 'speed'] as const;
/** 0.05 is 5 %. */
export const shareStats = [
  'skill_damage',
  'hit',
  'dodge',
  'crit',
  'crit_damage',
  'sunder_armor',
  'immune_state',
  'reduce_damage',
  'cc_damage',
] as const;
export type Stat = (typeof wholeStats)[number] | (typeof shareStats)[number];
export type Stats = Record<Stat, number>;

export const isWhole = (stat: Stat): boolean => (wholeStats as readonly Stat[]).includes(stat);

/** The effects that change a hero's stats, in the order in which they do. A percent effect multiplies. */
export const CombatEffect: readonly { id: number; stat: Stat; percent?: true }[] = [
  { id: 101, stat: 'attack' },
  { id: 106, stat: 'attack', percent: true },
  { id: 121, stat: 'hp_max' },
  { id: 126, stat: 'hp_max', percent: true },
  { id: 141, stat: 'armor' },
  { id: 146, stat: 'armor', percent: true },
  { id: 151, stat: 'speed' },
  { id: 156, stat: 'speed', percent: true },
  { id: 161, stat: 'skill_damage' },
  { id: 166, stat: 'hit' },
  { id: 171, stat: 'dodge' },
  { id: 176, stat: 'crit' },
  { id: 181, stat: 'crit_damage' },
  { id: 186, stat: 'sunder_armor' },
  { id: 191, stat: 'immune_state' },
  { id: 196, stat: 'reduce_damage' },
  { id: 108, stat: 'cc_damage' },
];

/** Equipped items by their slot. */
export type Items = Record<Key, BaseItemInfo>;
/** Skill ids as the server sends them. */
export type Talents = Key[] | Record<string, Key> | null | undefined;

/** All that a hero's stats come from. */
export interface StatSources {
  items?: Items | null;
  /** The gem suit in force. */
  gemSuit?: Key;
  artifact?: Key;
  skin?: Key;
  talents?: Talents;
  /** Guild sciences, hero base and the like. */
  bonuses?: (Effects | null | undefined)[];
  /** What the player's pets give every hero. */
  pets?: readonly [attack: number, health: number];
}

export function addEffects(total: Effects, effects: Effects | null | undefined, times = 1): Effects {
  for (const [id, value] of Object.entries(effects ?? {})) total[id] = (total[id] ?? 0) + Number(value) * times;
  return total;
}

export function equipEffects(role: BaseRoleInfo, items: Items | null | undefined): Effects {
  const total: Effects = {};
  const parts = new Map<number, number>();
  for (const item of Object.values(items ?? {})) {
    addEffects(total, readEffects(item.item_effect));
    if (item.item_profession > 0 && item.item_profession === role.role_profession)
      addEffects(total, readEffects(item.item_pro_effect));
    if (item.item_suits_id > 0) parts.set(item.item_suits_id, (parts.get(item.item_suits_id) ?? 0) + 1);
  }
  for (const [suit, count] of parts)
    if (count >= 2) for (const [needed, effects] of suitTiers(suit)) if (needed <= count) addEffects(total, effects);
  return total;
}

export const gemEffects = (suit: Key = 0): Effects => readEffects(BaseGemSuitsList.getInfo(suit)?.suits_effect);
export const skinEffects = (skin: Key = 0): Effects => readEffects(BaseRoleSkinList.getInfo(skin)?.skin_effect);

/** An artifact helps some heroes more: those of its element. */
export function artifactEffects(role: BaseRoleInfo, artifact: Key = 0): Effects {
  const total: Effects = {};
  for (const [id, value, element = 0] of BaseArtifactList.effectsOf(artifact))
    if (element <= 0 || element === role.role_element) addEffects(total, { [id]: value });
  return total;
}

/** What a guild tech of some level gives each hero of its class. */
export const techEffects = (profession: Key, tech: Key, level: number): Effects =>
  addEffects({}, readEffects(BaseGuildOlogySkillList.getInfo(profession, tech)?.attr_increment), level);

/** The passive skills that a hero has at a quality. */
const passiveSkills = (role: BaseRoleInfo, quality: number): Key[] =>
  readIds(role.skill_passive).filter((id) => {
    const skill = BaseSkillList.getInfo(id);
    return skill && skill.ability_step_limit <= quality;
  });

export function skillEffects(role: BaseRoleInfo, quality: number, talents: Talents): Effects {
  const total: Effects = {};
  for (const skill of [...passiveSkills(role, quality), ...Object.values(talents ?? {})])
    for (const row of BaseSkillEffectList.GetSkillEffects(skill) ?? [])
      if (row.skill_is_addition === 1) addEffects(total, { [row.effect_id]: row.effect_value });
  return total;
}

/** A hero's line ends with its quality; heroes of 6 to 9 stars are one table row that grows to 9. */
export function capQuality(role: BaseRoleInfo, quality: number): number {
  const { role_quality: own } = role;
  return Math.min(quality, own < 6 || own > 9 ? own : 9);
}

export const capLevel = (level: number, quality: number): number =>
  Math.min(level, BaseRoleStepList.GetLvMaxByQuality(quality));

export function baseStats(role: BaseRoleInfo, quality: number, level: number): Stats {
  const stats = Object.fromEntries(shareStats.map((stat) => [stat, 0])) as Stats;
  stats.attack = BaseFormula.calcAttackUp(role.attack, level, quality);
  stats.hp_max = BaseFormula.calcHpUp(role.hp_max, level, quality);
  stats.armor = BaseFormula.calcArmorUp(role.armor, level);
  stats.speed = BaseFormula.calcSpeedUp(role.speed, level, quality);
  return stats;
}

export const combatOf = (role: BaseRoleInfo, stats: Stats): number =>
  BaseFormula.calcFightingCapacity(stats.hp_max, stats.attack, stats.armor, role.initial_combat);

/** The stats and combat power of an owned hero. Client and server compute them here; nothing for an unknown role. */
export function heroStats(
  roleId: Key,
  wantedQuality: number,
  wantedLevel: number,
  sources: StatSources,
): (Stats & { combat: number }) | undefined {
  const role = BaseRoleList.getInfo(roleId);
  if (!role) return undefined;
  const quality = capQuality(role, wantedQuality || 0);
  const stats = baseStats(role, quality, capLevel(wantedLevel || 1, quality));

  const gathered = equipEffects(role, sources.items);
  addEffects(gathered, gemEffects(sources.gemSuit));
  for (const bonus of sources.bonuses ?? []) addEffects(gathered, bonus);
  addEffects(gathered, { 101: sources.pets?.[0] ?? 0, 121: sources.pets?.[1] ?? 0 });
  addEffects(gathered, artifactEffects(role, sources.artifact));
  addEffects(gathered, skinEffects(sources.skin));
  // First all that is added, then all that multiplies; skills come on top.
  for (const { id, stat, percent } of CombatEffect) if (!percent) stats[stat] += gathered[id] ?? 0;
  for (const { id, stat, percent } of CombatEffect) if (percent) stats[stat] *= 1 + (gathered[id] ?? 0);

  const skills = skillEffects(role, quality, sources.talents);
  for (const { id, stat, percent } of CombatEffect) {
    const value = percent ? stats[stat] * (1 + (skills[id] ?? 0)) : stats[stat] + (skills[id] ?? 0);
    stats[stat] = isWhole(stat) ? Math.floor(value) : GlobalData.math_round(value, 2);
  }
  return { ...stats, combat: combatOf(role, stats) };
}

/** The stats of a hero whom the player may not own: what its role and passive skills give. */
export function roleStats(role: BaseRoleInfo, quality: number, level: number): Stats & { combat: number } {
  const stats = baseStats(role, quality, capLevel(level, role.role_quality));
  for (const skill of passiveSkills(role, quality))
    for (const row of BaseSkillEffectList.GetSkillEffects(skill) ?? []) {
      const effect = row.skill_is_addition ? CombatEffect.find(({ id }) => id === row.effect_id) : undefined;
      if (effect?.percent) stats[effect.stat] = Math.floor(stats[effect.stat] * (1 + row.effect_value));
      else if (effect) stats[effect.stat] += row.effect_value;
    }
  return { ...stats, combat: combatOf(role, stats) };
}
