import { ActType } from '#data/ActType';
import { begin, ownDay } from './calendar/runs';
import type { Player } from './Player';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** On which day each VIP level was reached. */
    vipDays?: Record<number, number>;
  }
}

/** The tasks of VIP levels wait until the player has settled in. */
const FIRST = 15;
export const STAGE_DAYS = 14;

/** On which day the tasks begin that lead to the level after this one. */
export function stageBegins(player: Player, vip: number): number {
  const settled = player.day - ownDay(player) + FIRST;
  return Math.max(settled, player.data.vipDays?.[vip] ?? settled);
}

/** A new VIP level brings new tasks. */
export function beginVipStage(player: Player): void {
  const { data, day } = player;
  (data.vipDays ??= {})[data.vip] = day;
  begin(player, ActType.VipMission, stageBegins(player, data.vip));
}
