import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { ArenaGuideUtil } from '#data/lessons';
import { GlobalData } from '#core/GlobalData';
import { BattleUtils } from '#modules/battle/api';
import { CityUtil } from '#modules/main/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { closeResult } from '#tests/driver/closeResult';
import { startGame } from '#tests/driver/game';
import { ArenaUtil } from './ArenaUtil';
import type { Rivals, TrioRival } from './replies';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const heroes = [502, 504, 507, 511, 520, 515].map((role) => ({ role, level: 40, tier: 3 }));

/** From the town to the Solo Arena, whose first visit asks for a line-up. */
async function enter(level: number): Promise<void> {
  game = await startGame({ start: { level, stage: 60, heroes } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  // The arena has just opened, and the hand shows the way.
  App.GuideUtils.currGuideId = ArenaGuideUtil.GUIDE1;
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
  expect(App.GuideUtils.currGuideId).toBe(ArenaGuideUtil.GUIDE4);
  for (const hero of [0, 1, 2, 3, 4, 5]) game.tap(`BattleLineupView2.heroList[${hero}]`);
  expect(App.GuideUtils.currGuideId).toBe(GlobalData.GUIDE_END);
  await game.pass(500);
  game.tap('BattleLineupView2.saveBtn0');
  await game.until(() => game.find('ArenaHGView.rankList[0]'), 'the standings');
  await game.pass(1500);
}
test('a new player sets up a defence, beats a rival, looks at the fight again and claims a reward', async () => {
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
  // Those who defend stand there already.
  BattleUtils.isSaodang = true;
  await game.pass(500);
  game.tap('BattleLineupView2.saveBtn');
  await closeResult(game);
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
  const { arenas } = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!.data;
  arenas!.solo!.week.fights = 5;
  App.ControllerManager.close('BattleController');
  await game.until(() => ArenaUtil.weekPrizeData?.b === 5, 'the week');

  // Also when the window is opened anew, a claimed reward says so at once.
  for (const label of ['Claim', 'Claimed']) {
    game.tap('ArenaHGView.prizeBtn');
    await game.until(() => game.find('HGRewardsView.weekList[0]'), 'the rewards');
    await game.pass(600);
    if (label === 'Claimed') {
      game.tap('HGRewardsView.weekList[0].getBtn');
      await game.until(() => game.find('CommonPrizeView.confirmBtn'), 'the reward');
      await game.pass(600);
      game.tap('CommonPrizeView.confirmBtn');
      await game.pass(600);
    }
    expect(game.text('HGRewardsView.weekList[0].getBtn')).toBe(label);
    game.tap('HGRewardsView.closeBtn');
    await game.pass(600);
  }

  // New fights count while the window is open, and a claim whose answer was lost shows when it is tried again.
  game.tap('ArenaHGView.prizeBtn');
  await game.until(() => game.find('HGRewardsView.weekList[1]'), 'the rewards');
  await game.pass(600);
  const { week } = arenas!.solo!;
  week.fights = 50;
  App.ControllerManager.getController('ArenaControl')!.proxy.reqShow2();
  const next = 'HGRewardsView.weekList[1].getBtn';
  await game.until(() => game.text(next) === 'Claim', 'the next reward');
  week.claimed.push(2);
  game.tap(next);
  await game.until(() => game.text(next) === 'Claimed', 'what the server knows');
  game.tap('HGRewardsView.closeBtn');
  await game.pass(600);
  game.tap('ArenaHGView.backBtn');
  await game.pass(500);
  expect(CityUtil.isFullWinShow).toBe(true);
  game.tap('ArenaMainView.backBtn');
  await game.pass(500);
  expect([game.views().includes('ArenaMainView'), CityUtil.isFullWinShow, GlobalData.selfRoleVo.level]).toEqual([
    false,
    false,
    20,
  ]);

  // What was kept is drawn at once, and the server tells nothing new.
  App.ControllerManager.open('ArenaControl', 'ArenaHGView');
  await game.until(() => game.find('ArenaHGView.rankList[0]'), 'the standings again');
  arenas!.solo!.points = 1234;
  game.drop();
  await game.until(() => game.text('ArenaHGView.myScoreTxt') === '1234', 'the points after a broken line');
});

test('a match of three fights goes on after the line has broken between two of them', async () => {
  const three = Array.from({ length: 3 }, () => heroes).flat();
  game = await startGame({ start: { level: 60, vip: 1, stage: 150, heroes: three, rewards: { p: { 9: 4 } } } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  CityUtil.clickBuilding(3);
  await game.until(() => ArenaUtil.dianfengShowData, 'the season');
  const { proxy, battles } = App.ControllerManager.getController('ArenaControl')!;
  const team = Object.keys(App.HeroData.memberList).slice(-18).join('_');
  proxy.saveZhenrong(10, team);
  await game.until(() => ArenaUtil.dianfengShowData?.f, 'the defence');
  const rivals: unknown[] = [];
  App.MessageCenter.addListener(P.ARENACHAMPION_EXTRACTCHALLENGERARENA_DOWN, (reply) => void rivals.push(reply));
  proxy.reqShowDFChallenger();
  await game.until(() => rivals.length);
  ArenaUtil.attackUid = Object.values((rivals[0] as Rivals<TrioRival>).a)[0]!.c;
  ArenaUtil.attackIs_robot = 0;
  proxy.saveZhenrong(9, team);
  const seen: unknown[] = [];
  for (const left of [2, 1, 0]) {
    await game.until(() => game.find('BattleView'), 'a fight');
    seen.push(ArenaUtil.battleReports.length);
    if (left === 2) game.drop();
    App.ControllerManager.close('BattleController');
  }
  await game.until(() => !battles.isOn, 'the end');
  expect([seen, App.isBattle, game.views().includes('ArenaMainView')]).toEqual([[2, 1, 0], false, true]);
});
