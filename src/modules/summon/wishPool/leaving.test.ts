import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { advance } from '#engine/clock';
import { ProtocolType as P } from '#net/ProtocolType';
import { loadTables } from '#server/game/tables';
import { gameStage } from '#tests/gameStage';
import { leftovers } from '#tests/leftovers';
import './WillPoolControl';

test('a pool that is closed while the wheel turns or prizes appear leaves nothing behind', () => {
  loadTables();
  gameStage();
  const send = vi.spyOn(App.Socket, 'send').mockImplementation(() => {});
  App.GuideUtils.currGuideId = 100;
  const goods = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((one) => 1000 + one);
  const g = goods.slice(0, 8).map((j, at) => ({ j, k: at + 1, i: 1 }));
  const openFor = (ms: number) => (): void => {
    App.ControllerManager.open('WillPoolControl', 1);
    advance(1000);
    App.MessageCenter.dispatch(P.WISH_SHOWWISH_DOWN, { e: 1, c: 1, d: App.getServerTime() + 99, f: 9, g }, 0);
    App.MessageCenter.dispatch(P.WISH_DRAWWISH_DOWN, { e: 1, a: goods, b: [2], c: 2, f: 1 }, 0);
    advance(ms);
  };
  const close = (): void => App.ControllerManager.close('WillPoolControl');
  expect([leftovers(openFor(0), close), leftovers(openFor(3000), close)]).toEqual([{}, {}]);
  send.mockRestore();
});
