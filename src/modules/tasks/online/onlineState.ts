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
export type OnlineGift = Info<'BaseOnlineGiftList'>;

export const giftAfter = ({ a }: OnlineState): OnlineGift | undefined => BaseOnlineGiftList.getInfo(Number(a) + 1);
export const prizeOf = (gift: OnlineGift | undefined): PrizeVo | null => PrizeParser.parse(gift?.gift_prize)[0] ?? null;
