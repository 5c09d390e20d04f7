import type { RewardMap } from '#data/PrizeParser';

export const [AHEAD, READY, TAKEN] = [0, 1, 2];

/** One of the ten days. */
export interface DayRow {
  /** What a claim names. */
  a: number;
  /** The text on it as long as its day hasn't come. */
  b: number;
  /** The day, from 1, and the number shown for it. */
  c: number;
  d: number;
  e: RewardMap;
  /** `AHEAD`, `READY` or `TAKEN`. */
  f: number;
}

export interface TenDaysDetail {
  aid: number;
  /** When the next day begins, in server seconds. */
  t_time: number;
  /** The player's day, which goes on counting past 10. */
  cur_day: number;
  lst: DayRow[] | Record<string, DayRow>;
}

export interface DayTaken {
  aid: number;
  aiid: number;
}
