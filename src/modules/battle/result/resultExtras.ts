import { BattleTypeCons as Battle } from '#data/enums';
import type { Payload } from '#data/PlayerState';

const BONUS = 2000;

export interface GuildScore {
  score?: number;
  /** 1 while points count double. */
  double_state?: number;
  rate?: number;
}

/** The points of a guild war with the bonus apart; empty when there were none. */
export function guildScore({ score = 0, double_state, rate = 1 }: GuildScore = {}): string {
  if (!score) return '';
  const bonus = Number(double_state) === 1 ? BONUS * rate : BONUS;
  return `${score - bonus} + ${bonus}`;
}

export type PrizeGroup = 'prizeGp' | 'prizeC' | 'bossPrizeC';

/** Where the rewards of a battle's kind are shown; the world boss gives none. */
export const prizeGroupOf = (battle: number): PrizeGroup | null => {
  if (battle === Battle.GUILDBATTLE) return 'prizeC';
  if (battle === Battle.UNION_COPY) return 'bossPrizeC';
  return battle === Battle.WORLD_BOSS ? null : 'prizeGp';
};

/** Whether the next fight is offered: another try in a dungeon, the next floor of the tower. */
export const offersNext = (battle: number, { able_times, is_last }: Payload): boolean =>
  (battle === Battle.ACTIVE_COPY && Number(able_times) > 0) ||
  (battle === Battle.MO_SHI_TOWER && Number(is_last) === 0);
