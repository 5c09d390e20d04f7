import type { Item } from '#modules/activity/api';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseOnlineGiftList, type Info } from '#data/tables';

/** How many gifts were taken, and the seconds that the player has spent in the game. */
export interface OnlineState {
  a: number;
  b: number;
  /** The gifts that were just granted. */
  lst?: number[];
}
/** Gifts for levels: `a` the item, `b` 0 not yet, 1 claimable, 2 claimed. */
export interface LevelGifts {
  aid: number;
  lst: Item[];
}
export type OnlineGift = Info<'BaseOnlineGiftList'>;

export const giftAfter = ({ a }: OnlineState): OnlineGift | undefined => BaseOnlineGiftList.getInfo(Number(a) + 1);
export const prizeOf = (gift: OnlineGift | undefined): PrizeVo | null => PrizeParser.parse(gift?.gift_prize)[0] ?? null;
