import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType as A } from '#data/ActType';
import { BaseActivityItemsList, BaseVipMallList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import type { Item } from '#modules/activity/api';
import { onLayers } from '#ui/previewData';
import './index';

/** A window of events with a player of level 32, whose server knows these events and says this of each. */
const events = (window: number, details: Record<number, () => object>, chosen = Number(Object.keys(details)[0])) =>
  onLayers(() => {
    const now = App.getServerTime();
    const answers: Record<number, (aid: number) => object | undefined> = {
      [P.ACTIVITY_SHOW_UP]: () => ({ lst: Object.keys(details).map((a) => ({ a, c: now - 1, d: now + 5e5, e: 1 })) }),
      [P.ACTIVITY_DETAIL_UP]: (aid) => details[aid] && { aid, ...details[aid]() },
    };
    App.Socket.send = (map) => {
      const { c, aid = 0 } = map as { c: number; aid?: number };
      const answer = answers[c]?.(aid);
      if (answer) App.MessageCenter.dispatch(c + 1, answer);
    };
    Object.assign(GlobalData.selfRoleVo, { level: 32, vip: 7, diamond: 5000 });
    void App.ActData;
    App.ControllerManager.open('WonderfulActController', [window, chosen]);
  }, 'city_hou_jpg');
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
  GiftCode: event(0, A.GiftExchange, () => ({})),
  MonthTasks: event(6, A.MonthActArena, () => ({ lst: items(A.MonthActArena, () => ({ b: 0, c: 17 })) })),
  MonthFusions: event(6, A.MonthActCompose, () => ({ lst: items(A.MonthActCompose, () => ({ b: 0, c: 3 })) })),
};
