import { App } from '#core/App';
import { ActType as A } from '#data/ActType';
import { GameEvent } from '#data/GameEvent';
import { readReward } from '#data/PrizeParser';
import { BaseActivityItemsList, BaseVipMallList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType as P } from '#net/ProtocolType';
import type { Item } from '#modules/activity/api';
import { eventPreview } from '#ui/previewData';
import './index';
import type { PassDetail } from './monthReplies';

/** A window of events. The first one is chosen if none is named. */
const events = (
  window: number,
  details: Record<number, () => object>,
  chosen = Number(Object.keys(details)[0]),
  more: Parameters<typeof eventPreview>[2] = {},
) => eventPreview(chosen, details, { window, player: { level: 34, vip: 7 }, ...more });
const event = (window: number, aid: number, detail: () => object) => events(window, { [aid]: detail });

const items = (aid: number, more: (at: number) => Partial<Item>): Item[] =>
  Object.values(BaseActivityItemsList.list)
    .filter(({ act_id }) => act_id === aid)
    .map(({ act_item_id: a }, at) => ({ a, ...more(at) }));

const packs = (aid: number, left: (at: number) => number) => () => ({
  lst: Object.values(BaseVipMallList.list)
    .filter(({ act_id, condition_min }) => act_id === aid && [0, A.ChangeProp2222].includes(condition_min))
    .map(({ mall_id: a }, at) => ({ a, b: left(at) })),
});

const newYear = {
  [A.BlackFridayMisson]: () => ({
    lst: items(A.BlackFridayMisson, (at) => ({ b: [1, 0, 0, 2, 0][at] ?? 0, c: [20, 9, 12, 20, 3, 20, 9][at] })),
  }),
  [A.BlackFridayAct]: () => ({ mall_id: 30751, state: 0 }),
  [A.BlackNewMarketAct]: () => ({
    lst: items(A.BlackNewMarketAct, (at) => ({ b: [0, 5, 1][at] ?? 0, c: at > 5 ? 0 : at === 1 ? 2 : 1 })),
  }),
};
const stamps = (id: number) => ({ p: { [id]: 20 } });

const pass = (): PassDetail => {
  const levels = items(A.MonthActPermit, () => ({}));
  const prizes = ({ a }: Item) => readReward(BaseActivityItemsList.getInfo(a)?.act_item_prizes) ?? {};
  const b_list = levels.slice(0, 12).map((free, at) => {
    const paid = levels[12 + at]!;
    return {
      ...{ act_item_id: free.a, order: at, prizes: prizes(free) },
      ...{ complete: Number(at < 6), basic_received: Number(at < 5) },
      s_list: [{ act_item_id: paid.a, prizes: prizes(paid), senior_received: 0 }],
    };
  });
  return { b_list, s: 880, cst: 960, ct: 6, senior_award_active: 0 };
};
/** The month's window with a player who has tickets; `then` goes on from there. */
const month = (chosen: number, then?: () => void) => {
  const details = { [A.MonthActPermit]: pass, [A.MonthActBoss]: () => ({ types: [1, 2, 3] }) };
  const offer = (d: number, scrolls: number) => ({ d, p: { 5: scrolls, 17: scrolls / 2, 25: 5 * scrolls } });
  const replies = {
    [P.ACTIVITY_BUYDETAIL_UP]: () => ({ total: offer(450, 4), complete: offer(180, 2), mall_id: 90081 }),
    [P.ACTIVITYBOSS_SHOWBOSSMONTHDETAILS_UP]: () => ({ a: 6, b: 52_000, c: 31_000, d: 103 }),
  };
  return events(6, details, chosen, { replies, bag: { p: [[22, 6]] }, after: then });
};

export const previews = {
  WeeklyPacks: event(
    0,
    A.WeeklyBonus,
    packs(A.WeeklyBonus, (at) => Number(at !== 2)),
  ),
  WeeklyPacksTaken: event(0, A.WeeklyBonus, packs(A.WeeklyBonus, Number)),
  MonthlyPacks: event(
    0,
    A.MonthlyBonus,
    packs(A.MonthlyBonus, () => 1),
  ),
  LuckyPack: event(0, A.OneYuanBuy, () => ({ a: A.OneYuanBuy, b: 35031, c: 0 })),
  EventPerks: event(0, A.PrivilegeAct, () => ({
    current_activity: { aid: A.CanyonExplore, act_e_time: App.getServerTime() + 3e5 },
    current_prize: stamps(405),
    all_prize: [404, 405, 406, 403].map(stamps),
    mall: { 7: 35011, 28: 35012 },
    card_time_limit: 5,
  })),
  EventPerksNew: event(0, A.PrivilegeAct, () => ({
    current_activity: { aid: A.HeroSummon, act_e_time: App.getServerTime() + 3e5 },
    current_prize: stamps(404),
    all_prize: [404, 405, 406, 403].map(stamps),
    mall: { 7: 35011, 28: 35012 },
    card_time_limit: 0,
  })),
  NewYearFair: events(7, newYear),
  NewYearPack: events(7, newYear, A.BlackFridayAct),
  NewYearMarket: events(7, newYear, A.BlackNewMarketAct),
  GrowthFund: event(0, A.LevelFund, () => ({
    lst: [{ a: 40041, b: 1 }],
    its: items(A.LevelFund, () => ({ b: 0 })),
  })),
  GrowthFundBought: event(0, A.LevelFund, () => ({
    lst: [{ a: 40041, b: 0 }],
    its: items(A.LevelFund, (at) => ({ b: at ? Number(at < 3) : 2 })),
  })),
  DesktopGift: events(18, { [A.AddDesktop]: () => ({ a: A.AddDesktop, b: 0 }) }),
  GiftCode: event(0, A.GiftExchange, () => ({})),
  MonthPass: month(A.MonthActPermit),
  MonthBosses: month(A.MonthActBoss),
  BuyPass: month(A.MonthActPermit, () => App.ViewManager.open(ViewConst.BuyPermitMainView)),
  MonthBossFight: month(A.MonthActBoss, () =>
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.ACT_BOSS_FIGHT_TYPE, 1)),
  ),
  MonthTasks: event(6, A.MonthActArena, () => ({ lst: items(A.MonthActArena, () => ({ b: 0, c: 17 })) })),
  MonthFusions: event(6, A.MonthActCompose, () => ({ lst: items(A.MonthActCompose, () => ({ b: 0, c: 3 })) })),
};
