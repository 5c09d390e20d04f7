import { BaseArenaWeekPrizeList } from '#data/tables';
import { ArenaUtil } from './ArenaUtil';
import type { WeekRecord } from './replies';

/** Which arena the rewards for a week's fights belong to. */
export const [SOLO, TRIO, TEAM] = [1, 2, 3] as const;

export const weekPrizes = (arena: number) =>
  Object.values(BaseArenaWeekPrizeList.list).filter(({ type }) => type === arena);

/** The fights of this week, as soon as they are told. */
export const weekOf = (arena: number): WeekRecord | null =>
  [ArenaUtil.weekPrizeData, ArenaUtil.weekDFPrizeData, ArenaUtil.weekZDPrizeData][arena - 1] ?? null;

/** Whether a reward for the week's fights waits to be claimed. */
export function hasWeekPrize(arena: number): boolean {
  const week = weekOf(arena);
  return week !== null && weekPrizes(arena).filter(({ fight_time }) => fight_time <= week.b).length > week.c.length;
}
