import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BattleUtils } from '#modules/battle/api';
import { CityUtil } from '#modules/main/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import { ArenaUtil } from './ArenaUtil';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const heroes = [502, 504, 507, 511, 520, 515].map((role) => ({ role, level: 40, tier: 3 }));

/** From the town to the Solo Arena, whose first visit asks for a line-up. */
async function enter(level: number): Promise<void> {
  game = await startGame({ start: { level, stage: 60, heroes } });
  await game.main.onAddToStage();
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  CityUtil.clickBuilding(3);
  await game.until(() => game.find('ArenaMainView.huangguanBtn'), 'the doors');
  await game.pass(1000);
}
async function openSolo(): Promise<void> {
  game.tap('ArenaMainView.huangguanBtn');
  await game.until(() => game.find('BattleLineupView2.heroList[0]'), 'the first line-up');
  await game.until(() => game.find('ArenaGuideView.closeBtn'), 'the advice');
  await game.pass(1500);
  game.tap('ArenaGuideView.closeBtn');
  await game.pass(1000);
  for (const hero of [0, 1, 2, 3, 4, 5]) game.tap(`BattleLineupView2.heroList[${hero}]`);
  await game.pass(500);
  game.tap('BattleLineupView2.saveBtn0');
  await game.until(() => game.find('ArenaHGView.rankList[0]'), 'the standings');
  await game.pass(1500);
}
/** After a victory one of the cards is turned first. */
async function closeResult(): Promise<void> {
  await game.until(() => game.views().includes('ArenaBattleOverView'), 'the result');
  await game.pass(2500);
  game.tap('ArenaBattleOverView.fanpaiC[0]');
  await game.pass(1000);
  game.tap('ArenaBattleOverView.fanpaiC[0]');
  game.tap('ArenaBattleOverView.okBtn');
}

test('a new player sets up his defence, beats a rival, looks at the fight again and goes back to the town', async () => {
  await enter(20);
  expect(game.text('ArenaMainView.levelTag')).toContain('55');
  await openSolo();
  expect(game.views()).not.toContain('BattleLineupView2');
  const before = Number(game.text('ArenaHGView.myScoreTxt'));
  game.tap('ArenaHGView.fightBtn');
  await game.until(() => game.find('ChallengerView.roleList[2]'), 'three rivals');
  await game.pass(600);
  expect(game.text('ChallengerView.roleList[2].costTxt')).toBe('0');
  game.tap('ChallengerView.roleList[2].battleBtn');
  await game.until(() => game.find('BattleLineupView2.heroList[0]'), 'the line-up');
  await game.pass(1500);
  for (const hero of [0, 1, 2, 3, 4, 5]) game.tap(`BattleLineupView2.heroList[${hero}]`);
  BattleUtils.isSaodang = true;
  await game.pass(500);
  game.tap('BattleLineupView2.saveBtn');
  await closeResult();
  await game.until(() => ArenaUtil.singleScores !== before, 'the new points');

  game.tap('ArenaHGView.recordBtn');
  await game.until(() => game.find('HGRecordsView.recordList[0]'), 'the fight');
  await game.pass(600);
  // A fight that can't be had leaves the screen as it was.
  (await game.server.game()).switches.behave(P.SCENE_FIGHT_UP, { refuse: 1, times: 1 });
  game.tap('HGRecordsView.recordList[0].recordImg');
  await game.pass(1000);
  expect([App.isBattle, game.views().includes('HGRecordsView')]).toEqual([false, true]);
  game.tap('HGRecordsView.recordList[0].recordImg');
  await game.until(() => game.find('BattleView'), 'the fight again');
  App.ControllerManager.close('BattleController');
  await game.pass(500);
  game.tap('ArenaHGView.backBtn');
  await game.pass(500);
  expect([game.views().includes('ArenaMainView'), CityUtil.isFullWinShow, GlobalData.selfRoleVo.level]).toEqual([
    false,
    false,
    20,
  ]);
});
