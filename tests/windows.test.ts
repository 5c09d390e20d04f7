import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ProtocolType as P } from '#net/ProtocolType';
import { advance } from '#engine/clock';
import { loadTables } from '#server/game/tables';
import '#modules/bag/bag/BagController';
import '#modules/battle/boxes/BattleGiftController';
import '#modules/bag/gold/DianjinController';
import '#modules/bag/market/MarketController';
import '#modules/tasks/online/OnlineRewardsController';
import '#modules/bag/smithy/EquipmentControl';
import '#modules/tasks/stronger/StrongerController';
import { gameStage } from './gameStage';
import { leftovers } from './leftovers';

/** What the server answers to the first question of each window. */
const answers: Record<number, () => unknown> = {
  [P.SCENE_SHOWSCENEBOXPRIZE_UP]: () => [
    [2, 2],
    [5, 1],
    [8, 0],
    [20, 0],
  ],
  [P.MAIN_SHOWGOLDPOINTING_UP]: () => ({
    a: 1,
    b: App.getServerTime() + 900,
    c: { b: 1 },
    d: { b: 2 },
    e: { b: 3 },
    f: 1,
  }),
  [P.MARKET_SHOWMARKET_UP]: () => ({ d: [{ a: 1, b: 0, c: 1 }], f: 0, c: App.getServerTime() + 900, ok: 1 }),
  [P.MAIN_SHOWGIFT_UP]: () => ({ a: 0, b: 20 }),
};

beforeEach(() => {
  loadTables();
  gameStage();
  App.GuideUtils.currGuideId = 100;
  GlobalData.selfRoleVo.level = 12;
  vi.spyOn(App.ResourceUtils, 'loadResource').mockImplementation((_groups, _keys, done) => done?.());
  vi.spyOn(App.Socket, 'send').mockImplementation((map) => {
    const { c } = map as { c: number };
    const answer = answers[c];
    if (answer) App.MessageCenter.dispatch(c + 1, answer());
  });
  App.BagData.back10208({ p: [[4, 3]], c: [[433, 30]], i: [[1, 7]] } as never);
});

test.each([
  'BagController',
  'BattleGiftController',
  'DianjinController',
  'MarketController',
  'OnlineRewardsController',
  'EquipmentControl',
  'StrongerController',
])('%s leaves nothing behind', (name) => {
  const open = (): void => {
    App.ControllerManager.open(name);
    advance(1500);
  };
  const close = (): void => {
    App.ControllerManager.close(name);
    advance(1500);
  };
  expect(leftovers(open, close)).toEqual({});
});
