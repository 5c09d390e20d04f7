import type { Item } from '#modules/activity/hub/WonderfulActProxy';

/** Of the market's goods: too low a VIP level, to be had, bought or sold out. */
export const GOODS = { LOCKED: 0, THERE: 1, GONE: 2 } as const;

/** The fair's tasks and the round they are in, or its goods: how often each was bought, and one of `GOODS`. */
export interface FairDetail {
  rd?: number;
  lst: Item[];
}
