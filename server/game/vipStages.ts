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

/** A new VIP level brings new tasks, and so does a first login with one. */
export function beginVipStage(player: Player): void {
  const { data, day } = player;
  (data.vipDays ??= {})[data.vip] = day;
  begin(player, ActType.VipMission, stageBegins(player, data.vip));
}

/** The second day of a season's second week, counted from the 15th of the player's own. */
const [SEASON, HOUR_DAY] = [56, 8];
const HOUR_VIP = 6;

/** Once in a season there is an hour that reminds high VIP levels of their packs. True when it begins now. */
export function beginsVipHour(player: Player): boolean {
  const { today, data } = player;
  const isDay = (ownDay(player) - FIRST) % SEASON === HOUR_DAY;
  if (!isDay || data.vip < HOUR_VIP || today.vipHour) return false;
  player.countToday('vipHour', 1);
  return true;
}
