/*
 * Follows one path from the cup's main view through the ranking and the leader's records into a
 * fight. The server refuses that fight the first time, so the same button is tapped twice.
 * Afterwards the two lists are closed, the upper one first, to reach the main view's button for
 * the player's own predictions.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const heroes = [502, 504, 507, 511, 520, 515].map((role) => ({ role, level: 100, tier: 5 }));

test('the leader of the points round shows all fights, and one is seen again after it was refused once', async () => {
  game = await startGame({
    start: { level: 70, stage: 280, heroes },
    // On Thursdays half of the matches are over.
    calendar: { daysAhead: 3, dayLength: 86_400, events: [] },
  });
  await game.login();
  await game.press('MainIconView.crossServerBtn');
  await game.until(
    () => App.CrossData.matchData && game.find('CrossServerPVPMainView.pvpRankBtn2')?.visible,
    'the cup',
  );
  await game.pass(1000);
  game.tap('CrossServerPVPMainView.pvpRankBtn2');
  await game.until(() => game.find('CrossServerIntegralRankView.pointsList[0]'), 'the ranking');
  await game.pass(600);
  game.tap('CrossServerIntegralRankView.pointsList[0].recordBtn');
  await game.until(() => game.find('CrossServerScoreRecordView.recordList[0]'), 'his fights');
  await game.pass(600);

  // Set only now, just before the tap, and for one request: the first tap is refused and the
  // second goes through.
  (await game.server.game()).switches.behave(P.SCENE_FIGHT_UP, { refuse: 1, times: 1 });
  game.tap('CrossServerScoreRecordView.recordList[0].record');
  await game.pass(1000);
  // Nothing can be awaited when a fight must not begin, so a second passes first. The list has to
  // stay open, or the second tap would find no button.
  expect([App.isBattle, game.views().includes('CrossServerScoreRecordView')]).toEqual([false, true]);
  game.tap('CrossServerScoreRecordView.recordList[0].record');
  await game.until(() => game.find('BattleView'), 'the fight');
  App.ControllerManager.close('BattleController');
  await game.pass(500);

  App.ViewManager.close(ViewConst.CrossServerScoreRecordView);
  App.ViewManager.close(ViewConst.CrossServerIntegralRankView);
  game.tap('CrossServerPVPMainView.likeBtn');
  await game.until(() => game.find('CrossServerMyLikeView.nothing')?.visible, 'no predictions yet');
});
