import { addEffects } from '#data/heroStats';
import type { Effects } from '#data/tables/effects';
import { readEffects } from '#data/tables/effects';
import type { Stats } from '#server/fight/effects';
import { raised } from '#server/fight/rules';
import type { Player } from '#server/game/Player';
import { isSkill } from '#data/HomesteadType';
import { rowOf } from './state';

/** Shares of a stat, or points of speed; those of the second list help against other players only. */
const always = { 106: 'attack', 126: 'hp_max', 151: 'speed' } as const;
const inDuels = { 107: 'attack', 127: 'hp_max', 152: 'speed', 167: 'hit', 172: 'dodge' } as const;

/** What the academy's skills give all heroes. Neighbours are as strong as they are without it. */
export function homeEffects({ data }: Player): Effects {
  const total: Effects = {};
  for (const [skill, level] of Object.entries(data.homestead?.levels ?? {}))
    if (isSkill(Number(skill))) addEffects(total, readEffects(rowOf(Number(skill), level)?.structure_effect));
  return total;
}

function gained(stats: Stats, effects: Effects, which: Record<number, keyof Stats>): Partial<Stats> {
  const more: Partial<Stats> = {};
  for (const [id, stat] of Object.entries(which)) {
    const value = effects[id] ?? 0;
    if (value) more[stat] = stat === 'hp_max' || stat === 'attack' ? Math.round(stats[stat] * value) : value;
  }
  return more;
}

/** A hero's stats with what the academy adds to them, and what more it adds against other players. */
export function schooled(player: Player, stats: Stats): { stats: Stats; duel: Partial<Stats> } {
  const effects = homeEffects(player);
  return { stats: raised(stats, gained(stats, effects, always)), duel: gained(stats, effects, inDuels) };
}
