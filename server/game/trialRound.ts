import { statsOf } from './heroes';
import { seasonOf } from './calendar/seasons';
import type { Player } from './Player';

export interface Rival {
  /** The neighbour whose heroes stand there, and the power that they have here. */
  who: number;
  power: number;
  /** What is left of their health, from 0 to 1, by place. */
  left: Record<number, number>;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    trial?: {
      /** Counts the trials since the beginning of time. */
      round: number;
      passed: number;
      chests: number[];
      rivals: Record<number, Rival>;
      /** What is left of the health of the player's heroes; full for all others. */
      left: Record<number, number>;
    };
  }
}

/** Younger heroes have to stay at home. */
export const HERO_LEVEL = 40;
/** Their line-up. */
export const TRIAL_LINEUP = 7;

/** A new trial begins as soon as the last one is over, and not with those alone who were left standing in that. */
export function trialOf(player: Player) {
  const { data } = player;
  const { number: round } = seasonOf(player, 'trial');
  if (data.trial?.round === round) return data.trial;
  if (data.trial) delete data.lineups[TRIAL_LINEUP];
  return (data.trial = { round, passed: 0, chests: [], rivals: {}, left: {} });
}

/** The player's heroes as the line-up shows them: id, health, maximum. */
export const trialHealth = (player: Player): [id: number, hp: number, maximum: number][] =>
  Object.values(player.data.heroes)
    .filter(({ level }) => level >= HERO_LEVEL)
    .map((hero) => {
      const { hp_max } = statsOf(player, hero);
      return [hero.id, Math.ceil(hp_max * (trialOf(player).left[hero.id] ?? 1)), hp_max];
    });
