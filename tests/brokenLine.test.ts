/*
 * Opens each eligible feature twice, once with the connection dropped and once without, and
 * compares how many lines of text its windows show. `visit` does one round and closes what it has
 * opened, so that the next can start from the town's own windows. Features that show fewer lines
 * after the drop are collected and told together at the end.
 */
import { expect, test } from 'vitest';
import { App } from '#core/App';
import { controllerNames } from '#core/controllerNames';
import { startGame } from '#tests/driver/game';

/** They open no window by their name alone, or stand already. */
const others = new Set([
  ...['LoginController', 'MainController', 'CityController', 'GuideController', 'BattleController', 'StoryController'],
  ...['BaseTipController', 'EnemyLineupController', 'BattleLineupController', 'BattleLineupController2'],
  ...[
    'MokuLineupController',
    'AdvancedRoadController',
    'HerosController0',
    'HeroInfoController',
    'FunctionController',
    'HeroGameController',
  ],
  'TestStoreController',
]);

/** They ask when they are tapped. The tower's ranking is open by then; the list of dungeons only opens with the answer. */
const taps = { TowerController: 'TowerMainView.rankBtn', ActiveCopyController: 'ActiveCopyView.btn1' };

test('whatever is opened while the line is down shows as much, once it is back, as it does otherwise', async () => {
  const game = await startGame({ start: { level: 90, vip: 8, stage: 45, heroes: [601, 602, 603, 607] } });
  await game.login();
  const town = game.views();
  /** How many texts the windows of a feature show. */
  const visit = async (feature: string, isDown: boolean, button = ''): Promise<number> => {
    // Without a button the line is cut before the feature opens, so whatever it asks at opening
    // meets a dead line. With one, the window gets time to load first, and the cut follows right
    // after the tap.
    if (isDown && !button) game.drop();
    App.ControllerManager.open(feature);
    if (button) {
      await game.pass(1500);
      game.tap(button);
      if (isDown) game.drop();
    }
    await game.untilBack();
    await game.pass(3000);
    const windows = game.views().filter((view) => !town.includes(view));
    const texts = windows.flatMap((view) => game.text(view).split('\n'));
    App.ControllerManager.closeAll();
    for (const name of [feature, 'OnlineRewardsController']) App.ControllerManager.close(name);
    for (const view of windows) {
      const left = game.find(view);
      if (left) App.ViewManager.closeView(left as never);
    }
    await game.pass(500);
    return texts.length;
  };
  const poorer: string[] = [];
  for (const feature of controllerNames) {
    if (others.has(feature) || !App.ControllerManager.canOpen(feature)) continue;
    // The broken visit runs first, so it can't profit from what the usual one has fetched. 12
    // against 15 is reported as `12 of 15 texts`; 15 against 12 passes.
    const [after, usual] = [await visit(feature, true), await visit(feature, false)];
    if (after < usual) poorer.push(`${feature}: ${after} of ${usual} texts`);
  }
  for (const [feature, button] of Object.entries(taps)) {
    const [after, usual] = [await visit(feature, true, button), await visit(feature, false, button)];
    if (after < usual) poorer.push(`${button}: ${after} of ${usual} texts`);
  }
  expect(poorer).toEqual([]);
  await game.end();
});
