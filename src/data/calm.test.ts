/*
 * Plays through bag, campaign and town to check that windows queued with whenCalm stay shut while
 * the player is busy, then open singly.
 */
import { afterAll, expect, test } from 'vitest';
import { App } from '#core/App';
import { startGame } from '#tests/driver/game';
import { whenCalm } from './calm';

const game = await startGame({ start: { level: 30, stage: 20 } });
afterAll(() => game.end());

test('windows that nobody has asked for wait for a player who stands in the town, and for each other', async () => {
  await game.main.onAddToStage();
  await game.login();
  const isOpen = (view: string): boolean => game.views().includes(view);
  game.tap('MainView.bagBtn');
  await game.until(() => isOpen('BagMainView'));
  for (const name of ['EmailController', 'MissionController']) whenCalm(() => App.ControllerManager.open(name));
  await game.pass(3000);
  game.tap('MainView.zhanyiBtn');
  await game.pass(3000);
  // Both still wait, though 3000 ms leave room for six looks and two restful ones in a row would
  // do.
  expect(['EmailMainView', 'MissionView'].filter(isOpen)).toEqual([]);

  game.tap('MainView.cityBtn');
  await game.until(() => isOpen('EmailMainView'));
  await game.pass(3000);
  expect(isOpen('MissionView')).toBe(false);
  // The queue keeps its order, so the second window needs the first one closed.
  App.ControllerManager.close('EmailController');
  await game.until(() => isOpen('MissionView'));
});
