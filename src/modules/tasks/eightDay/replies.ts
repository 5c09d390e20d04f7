import type { Item } from '#modules/activity/api';

/** The packs in the order in which they stand: `a` the item, `b` 0 not yet, 1 claimable, 2 claimed. */
export interface PacksDetail {
  aid: number;
  lst: Item[];
}
