import { ResType } from '#data/enums';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import { LUCKY_COINS, NORMAL, type PoolKind, SUPER, wishCoins } from './wishPrices';
import { JSUtil } from '#platform/JSUtil';

/** All that one pool has otherwise than the other. */
export interface Pool {
  type: PoolKind;
  skin: string;
  resources: string;
  /** Used as long as the screen lives. */
  art: string[];
  /** The items that pay for wishes here, and in the other pool. */
  coin: number;
  otherCoin: number;
  /** What is said of the coin while a finger rests on it. */
  coinHint: number;
  /** What those are told who may not make ten wishes at once. */
  tenRefused: number;
  /** How often the needle goes around before it stops. */
  rounds: number;
  /** Prizes that glow on the wheel. */
  glows(prize: PrizeVo): boolean;
  /** Lucky coins that come with each wish. */
  luckyCoins: number;
  /** Tells the campaigns of a wish. */
  report(event: string, isAgain: boolean): void;
}

export const normalPool: Pool = {
  type: NORMAL,
  skin: 'WillPuTongSkin',
  resources: 'will',
  art: ['will_bg_jpg', 'willPool_json', 'will_bg2_png'],
  coin: wishCoins[NORMAL],
  otherCoin: wishCoins[SUPER],
  coinHint: words.oneWishCoinBuys312506,
  tenRefused: words.tenWishesAtOnce302706,
  rounds: 5,
  glows: ({ quality }) => quality >= 5,
  luckyCoins: LUCKY_COINS,
  report(event) {
    JSUtil.adjustEvent5603(`event_zp_will_${event}`);
    JSUtil.adjustEvent20038(`event_zp_will_${event}`);
  },
};

export const superPool: Pool = {
  type: SUPER,
  skin: 'WillSuperSkin',
  resources: 'willsuper',
  art: ['super_will_bg_jpg', 'super_will_bg2_png', 'super_zhuanbg_png', 'super_zhuanpan_png'],
  coin: wishCoins[SUPER],
  otherCoin: wishCoins[NORMAL],
  coinHint: words.oneSuperWishCoin312507,
  tenRefused: words.reachVipToMake21230,
  rounds: 10,
  glows: ({ type, quality }) => quality >= (type === ResType.Fragment ? 5 : 6),
  luckyCoins: 0,
  report(event, isAgain) {
    if (!isAgain) JSUtil.adjustEvent(`event_zp_super_${event}`);
  },
};
