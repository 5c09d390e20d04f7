import { ResType } from '#data/enums';
import type { PrizeVo } from '#data/PrizeVo';
import type { SelfRoleVo } from '#data/SelfRoleVo';
import * as words from '#data/words';
import { JSUtil } from '#platform/JSUtil';
import { NORMAL, SUPER } from './WillPoolProxy';

/** All that one pool has otherwise than the other. */
export interface Pool {
  type: number;
  skin: string;
  resources: string;
  /** Used as long as the screen lives. */
  art: string[];
  /** The items that pay for wishes here, and in the other pool. */
  coin: number;
  otherCoin: number;
  /** What is said of the coin while a finger rests on it. */
  coinHint: number;
  /** Who may make ten wishes at once, what the others are told, and the price. */
  opensTen(player: SelfRoleVo): boolean;
  tenRefused: number;
  priceOfTen(vip: number): number;
  /** How often the needle goes around before it stops. */
  rounds: number;
  /** Prizes that glow on the wheel. */
  glows(prize: PrizeVo): boolean;
  /** Lucky coins that come with each wish. */
  luckyCoins: number;
  /** Tells the campaigns of a wish. */
  report(event: string, isAgain: boolean): void;
}

/** From here on ten wishes cost less, and the super pool allows them. */
export const VIP = 2;
const TEN_LEVEL = 60;
const LESS = 8;

export const normalPool: Pool = {
  type: NORMAL,
  skin: 'WillPuTongSkin',
  resources: 'will',
  art: ['will_bg_jpg', 'willPool_json', 'will_bg2_png'],
  coin: 6,
  otherCoin: 7,
  coinHint: words.oneWishCoinBuys312506,
  opensTen: ({ level, vip }) => level >= TEN_LEVEL || vip >= VIP,
  tenRefused: words.tenWishesAtOnce302706,
  priceOfTen: (vip) => (vip >= VIP ? LESS : 10),
  rounds: 5,
  glows: ({ quality }) => quality >= 5,
  luckyCoins: 10,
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
  coin: 7,
  otherCoin: 6,
  coinHint: words.oneSuperWishCoin312507,
  opensTen: ({ vip }) => vip >= VIP,
  tenRefused: words.reachVipToMake21230,
  priceOfTen: () => LESS,
  rounds: 10,
  glows: ({ type, quality }) => quality >= (type === ResType.Fragment ? 5 : 6),
  luckyCoins: 0,
  report(event, isAgain) {
    if (!isAgain) JSUtil.adjustEvent(`event_zp_super_${event}`);
  },
};
