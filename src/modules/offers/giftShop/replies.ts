import type { RewardMap } from '#data/PrizeParser';

/** A pack of the gift shop. */
export interface ShopPack {
  /** Its product. */
  a: number;
  c: RewardMap;
  /** Its place among all of them, from 448 on. */
  d: number;
  /** How often it was bought. */
  e: number;
}
export interface ShopDetail {
  aid: number;
  /** Each day brings another season. */
  days: number;
  lst: ShopPack[];
}
export const FIRST_PLACE = 448;
