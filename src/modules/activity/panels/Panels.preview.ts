import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType as A } from '#data/ActType';
import { BaseActivityItemsList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import type { Item } from '#modules/activity/api';
import { onLayers } from '#ui/previewData';
import './index';

/** A window of events with a player of level 32, whose server knows one event. */
const event = (window: number, aid: number, detail: () => object) =>
  onLayers(() => {
    const now = App.getServerTime();
    const answers: Record<number, () => object> = {
      [P.ACTIVITY_SHOW_UP]: () => ({ lst: [{ a: aid, c: now - 1, d: now + 1e6 }] }),
      [P.ACTIVITY_DETAIL_UP]: () => ({ aid, ...detail() }),
    };
    App.Socket.send = (map) => {
      const { c } = map as { c: number };
      const answer = answers[c]?.();
      if (answer) App.MessageCenter.dispatch(c + 1, answer);
    };
    GlobalData.selfRoleVo.level = 32;
    void App.ActData;
    App.ControllerManager.open('WonderfulActController', [window, aid]);
  }, 'city_hou_jpg');

const items = (aid: number, more: (at: number) => Partial<Item>): Item[] =>
  Object.values(BaseActivityItemsList.list)
    .filter(({ act_id }) => act_id === aid)
    .map(({ act_item_id: a }, at) => ({ a, ...more(at) }));

export const previews = {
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
