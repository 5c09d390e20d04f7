import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { advance } from '#engine/clock';
import { onFailure } from '#engine/events';
import { resources } from '#engine/resources';
import { ProtocolType as P } from '#net/ProtocolType';
import { loadTables } from '#server/game/tables';
import { gameStage } from '#tests/gameStage';
import { leftovers } from '#tests/leftovers';
import './WillPoolControl';

const failures: unknown[] = [];
// There is no art here, and that isn't what fails.
const hearAll = onFailure((error) => !String(error).includes('There is no resource') && failures.push(error));
afterAll(() => {
  hearAll();
  if (failures.length) throw failures[0];
});
beforeAll(() => {
  loadTables();
  gameStage();
  App.GuideUtils.currGuideId = 100;
  // Otherwise the screen would wait for its art.
  for (const known of ['isLoaded', 'isLoadedKey'] as const) vi.spyOn(resources, known).mockReturnValue(true);
});

test('a pool that is closed while the wheel turns or prizes appear leaves nothing behind', () => {
  const send = vi.spyOn(App.Socket, 'send').mockImplementation(() => {});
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

test('while the server has no new prizes yet, they are asked for once a second', () => {
  let asked = 0;
  const send = vi.spyOn(App.Socket, 'send').mockImplementation((map) => {
    if ((map as { c: number }).c !== P.WISH_SHOWWISH_UP) return;
    asked += 1;
    App.MessageCenter.dispatch(P.WISH_SHOWWISH_DOWN, { e: 2, c: 1, d: App.getServerTime() - 1, f: 9, h: [] }, 0);
  });
  App.ControllerManager.open('WillPoolControl', 2);
  advance(1500);
  asked = 0;
  advance(3000);
  expect(asked).toBe(3);
  App.ControllerManager.close('WillPoolControl');
  send.mockRestore();
});
