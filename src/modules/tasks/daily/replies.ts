import { BaseFormula } from '#data/BaseFormula';
import { type RewardMap, readReward } from '#data/PrizeParser';
import type { Info } from '#data/tables';

/** The task that stands for the day's chest. */
export const CHEST = 99;
export const [OPEN, READY, TAKEN] = [0, 1, 2] as const;

/** A task of the day: how often it was done, which one, and its state. */
export interface TaskRecord {
  aa: number;
  bb: number;
  cc: typeof OPEN | typeof READY | typeof TAKEN;
  /** Its place. */
  dd: number;
}

export interface TaskList {
  a: TaskRecord[];
  /** When the next day begins, in server seconds. */
  c: number;
  /** 0 while the day's reward for sharing is open. */
  e?: number;
}

export interface TaskClaimed {
  a: TaskRecord[];
  /** Something is left to claim. */
  b: number;
  /** Which task was claimed. */
  d: number;
}

const [GOLD, ESSENCE] = [1, 2];
const ESSENCE_ID = 1;

/** Some tasks pay by the player's level. */
export function taskPrize({ prize, prize_type }: Info<'BaseDailyMissionList'>, level: number): RewardMap {
  if (prize_type === GOLD) return { g: BaseFormula.calcDailyTaskGold(level) };
  if (prize_type === ESSENCE) return { p: { [ESSENCE_ID]: BaseFormula.calcDailyTaskExp(level) } };
  return readReward(prize) ?? {};
}
