import type { Item } from '#modules/activity/api';

/** The packs in the order in which they stand: `a` the item, `b` 0 not yet, 1 claimable, 2 claimed. */
export interface PacksDetail {
  aid: number;
  lst: Item[];
}

/** What was topped up leads to a reward for each of some days. */
export interface TrackDetail extends PacksDetail {
  recharge: number;
  /** How many of the days have begun. */
  days: number;
}

/** So much fills the bar. */
export const FULL = 98;
