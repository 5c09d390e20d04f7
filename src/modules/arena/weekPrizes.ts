import { BaseArenaWeekPrizeList } from '#data/tables';
import type { WeekRecord } from './replies';

/** Which arena the rewards for a week's fights belong to. */
export const [SOLO, TRIO, TEAM] = [1, 2, 3] as const;

export const weekPrizes = (arena: number) =>
  Object.values(BaseArenaWeekPrizeList.list).filter(({ type }) => type === arena);

/** Whether a reward for the week's fights waits to be claimed. */
export const hasWeekPrize = (arena: number, { b, c }: WeekRecord): boolean =>
  weekPrizes(arena).filter(({ fight_time }) => fight_time <= b).length > c.length;
