import type { Item } from '#modules/activity/api';

/** The pack that comes with the first top-up: its product, and 1 once the player has it. */
export interface FirstPackDetail {
  aid: number;
  state: number;
  mall_id: number;
}

/** What was topped up leads to a reward for each of some days: `b` 0 not yet, 1 claimable, 2 claimed. */
export interface TrackDetail {
  aid: number;
  recharge: number;
  /** How many of the days have begun. */
  days: number;
  lst: Item[];
}

/** How much fills the bar. */
export const FULL = 98;
