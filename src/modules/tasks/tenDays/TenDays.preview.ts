import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { PrizeParser, type RewardMap } from '#data/PrizeParser';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './TenDaysLoginController';
import type { TenDaysDetail } from './replies';

const gifts: readonly RewardMap[] = [
  { p: { 5: 1 }, c: { 410: 30 } },
  { r: { 557: 1 } },
  { g: 80_000, p: { 2: 50 } },
  { r: { 511: 1 } },
  { g: 120_000, p: { 2: 100 } },
  { p: { 17: 1 } },
  { p: { 2: 150, 5: 1 } },
  { g: 160_000, p: { 1: 30_000 } },
  { g: 200_000, p: { 2: 200 } },
  { r: { 520: 1 } },
];

/** How many gifts were taken by a day. */
const on = (today: number, taken: number) => {
  const detail = (): TenDaysDetail => ({
    aid: ActType.TenDaysLogin,
    t_time: App.getServerTime() + 18_753,
    cur_day: today,
    lst: gifts.map((e, at) => ({
      a: 20_201 + at,
      b: words.notYet190084,
      c: at + 1,
      d: at + 1,
      e,
      f: at < taken ? 2 : at < today ? 1 : 0,
    })),
  });
  return { replies: { [ProtocolType.ACTIVITY_DETAIL_UP]: detail } };
};

export const previews = {
  TenDays: feature('TenDaysLoginController', on(2, 1)),
  TenDaysGift: feature('TenDaysLoginController', on(3, 2)),
  TenDaysLast: feature('TenDaysLoginController', on(10, 8)),
  TenDaysPrizes: feature('MainController', {
    after: () =>
      App.ViewManager.open(ViewConst.TenDaysRewardPreView, PrizeParser.parse({ r: { 511: 1 }, d: 100, p: { 4: 2 } })),
  }),
};
