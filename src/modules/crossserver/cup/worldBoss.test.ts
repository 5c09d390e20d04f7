/*
 * Plays one long visit to the boss of all worlds: a strike, the damage ranking, the records of
 * earlier bosses and cups, and an attempt when none is left. The steps build on each other, since
 * the damage of the one fight is what the main view and the ranking are compared with. Views
 * opened from the main view are closed, and their end awaited, before its next button is tapped.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import type { Label } from '#engine/Label';
import { BattleUtils } from '#modules/battle/api';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const heroes = [502, 504, 507, 511, 520, 515].map((role) => ({ role, level: 100, tier: 5 }));
const closed = (view: string) => game.until(() => !game.views().includes(view), `the end of ${view}`);
const texts = (...parts: string[]) => parts.map((part) => game.text(`WorldBossMainView.${part}`));

test('from the town a player strikes the boss of all worlds, is ranked, and looks back at earlier ones', async () => {
  game = await startGame({ start: { level: 70, stage: 280, heroes } });
  await game.login();
  await game.press('MainIconView.crossServerBtn');
  // The label is looked for first, so its text is read only once it exists; an empty text keeps
  // the wait going.
  await game.until(() => game.find('WorldBossMainView.timesTxt') && texts('timesTxt')[0], 'the boss');
  expect(texts('timesTxt', 'myRankTxt', 'myScoreTxt')).toEqual(['Attempts left: 3', 'Your place: -', 'Damage: 0']);

  await game.pass(500);
  game.tap('WorldBossMainView.fightBtn');
  await game.until(() => game.find('BattleLineupView2.heroList[5]'), 'the line-up');
  await game.pass(1500);
  // Has to be set before the save button starts the fight; the test then waits for the result
  // alone.
  BattleUtils.isSaodang = true;
  await game.pass(500);
  game.tap('BattleLineupView2.saveBtn');
  await game.until(() => game.views().includes('BattleEndView'), 'the result');
  await game.pass(2500);
  game.tap('BattleEndView.okBtn');
  await game.until(() => texts('timesTxt')[0] === 'Attempts left: 2', 'the new state');
  // Read only after the count has dropped to 2, so it holds the state after the fight: `e` is the
  // place and `f` the damage.
  const { c: state } = App.CrossData.bossData!;
  const mine = state!.d as { e: number; f: number };
  // The damage has just a lower bound here; the screens are then held to its exact value.
  expect(mine.f).toBeGreaterThan(100_000);
  expect(texts('myRankTxt', 'myScoreTxt')).toEqual([`Your place: ${mine.e}`, `Damage: ${mine.f}`]);

  game.tap('WorldBossMainView.rankBtn');
  await game.until(() => game.find('WorldBossDmgRankView.myC[0]'), 'the ranking');
  expect((game.find('WorldBossDmgRankView.myC[0].scoreTxt') as Label).text).toBe(String(mine.f));
  await game.pass(600);
  game.tap('WorldBossDmgRankView.win.closeBtn');
  await closed('WorldBossDmgRankView');

  game.tap('WorldBossMainView.historyBtn');
  await game.until(() => game.find('WorldBossRecordView.recordList[0].scoreTxt'), 'the last boss');
  await game.pass(600);
  game.tap('WorldBossRecordView.eventGroup[1]');
  // Rows of a cup have `combatTxt`, while the boss's row was known by `scoreTxt`, so this tells
  // that the list has changed.
  await game.until(() => game.find('WorldBossRecordView.recordList[0].combatTxt'), 'the last cup');
  game.tap('WorldBossRecordView.pageGroup[1]');
  await game.press('WorldBossRecordView.fameList[0].headC0');
  await game.until(() => game.find('SemiFinalsLineup.listC[2]'), 'the champion');
  await game.pass(600);
  // Calls the handler for a touch beside the window directly, as no close button is tapped here.
  App.ViewManager.getView(ViewConst.SemiFinalsLineup)?.touchBlankHandler();
  await closed('SemiFinalsLineup');
  game.tap('WorldBossRecordView.closeBtn');
  await closed('WorldBossRecordView');

  // Nothing is left today: the line-up doesn't open.
  (await game.server.game()).player(GlobalData.selfRoleVo.uid)!.today.worldBoss = 3;
  // The server's count was changed behind the client's back, so the client must ask again: 3
  // attempts less 3 used leaves 0.
  App.CrossData.req17401();
  await game.until(() => texts('timesTxt')[0] === 'Attempts left: 0');
  game.tap('WorldBossMainView.fightBtn');
  // Gives the line-up time to open, so that its absence means something.
  await game.pass(1000);
  expect(game.views()).not.toContain('BattleLineupView2');
  game.tap('WorldBossMainView.closeBtn');
  await closed('WorldBossMainView');
  expect(game.views()).toContain('CityView');
});
