/*
 * Plays the arena of three teams against a test server, from the first visit to a revenge, and
 * then from two other entrances. What the windows do is checked against the line-ups stored on the
 * server, read through stored(). A stored line-up is one flat list with six places a team, so
 * slices at 6 and 12 tell the teams apart. Fixed pauses between taps let windows and sliding rows
 * settle.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import { CityUtil } from '#modules/main/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { closeResult } from '#tests/driver/closeResult';
import { startGame } from '#tests/driver/game';
import { ArenaUtil } from './ArenaUtil';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const DEFENCE = 10;
/**
 * Six roles repeated three times make 18 heroes, whose levels fall from 60 to 43, so that heroes
 * of the same role still differ.
 */
const heroes = Array.from({ length: 3 }, () => [502, 504, 507, 511, 520, 515])
  .flat()
  .map((role, at) => ({ role, level: 60 - at, tier: 3 }));

async function begin(): Promise<void> {
  game = await startGame({ start: { level: 70, vip: 1, stage: 150, heroes, rewards: { p: { 9: 20 } } } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
}
/**
 * Reads the server's data instead of the client's; a line-up that was never saved gives an empty
 * list.
 */
const stored = async (kind = DEFENCE): Promise<number[]> =>
  (await game.server.game()).player(GlobalData.selfRoleVo.uid)!.data.lineups[kind]?.heroes ?? [];

/** Through the hub to the teams that the arena asks for at the first visit. */
async function openFirst(): Promise<void> {
  CityUtil.clickBuilding(3);
  // The button is tapped only once the season's state has arrived.
  await game.until(() => ArenaUtil.dianfengShowData, 'the season');
  await game.pass(1000);
  game.tap('ArenaMainView.dianfengBtn');
  await game.until(() => game.text('DFLineupView.combatTxt'), 'the stored teams');
  await game.pass(600);
}

/** Saves the three teams that are proposed. */
async function choose(): Promise<void> {
  await game.until(() => game.text('DFLineupView.combatTxt'), 'the stored teams');
  await game.pass(600);
  game.tap('DFLineupView.listC[0].setBtn');
  await game.until(() => game.find('BattleLineupView2.heroList[0]'), 'the editor');
  // One editor serves all three teams: each save leads on to the next, and the third closes it.
  for (let team = 0; team < 3; team += 1) {
    await game.pass(1500);
    game.tap('BattleLineupView2.saveBtn0');
  }
  await game.until(() => !game.views().includes('BattleLineupView2'), 'the saving');
}

// Covers a cancelled first visit, a slow reply, reordering, a fight with its replay, and a revenge
// on a robot.
test('a player sets up three teams, changes their order, fights a rival and looks at it again', async () => {
  await begin();
  await openFirst();
  // The player may think better of it.
  game.tap('DFLineupView.closeBtn');
  // Closing the window on the first visit asks for confirmation, and agreeing leads out of the
  // arena altogether.
  await game.until(() => game.find('YesOrNoAlert.yesBtn'), 'the question');
  await game.pass(500);
  game.tap('YesOrNoAlert.yesBtn');
  await game.until(() => !game.views().includes('ArenaMainView'), 'the town');
  await openFirst();
  game.tap('DFLineupView.saveBtn');
  await game.until(() => game.find('DFRandView.rankList[0]'), 'the standings');
  expect(game.views()).not.toContain('DFLineupView');
  const teams = await stored();
  // Empty places are dropped before counting, so all 18 heroes must have found a place.
  expect(teams.filter(Boolean)).toHaveLength(heroes.length);

  // Nothing moves before the stored teams are there, or it would take their place.
  const { switches } = await game.server.game();
  // The first request for the stored teams is refused, so the tap below meets a window without
  // teams.
  switches.behave(P.HERO_SHOWEMBATTLE_UP, { refuse: 1, times: 1 });
  game.tap('DFRandView.zhenBtn');
  await game.pass(1500);
  game.tap('DFLineupView.listC[0].downBtn');
  await game.until(() => game.text('DFLineupView.combatTxt'), 'the teams at the second try');
  // The first row still has number 1: the early tap moved nothing.
  expect(game.text('DFLineupView.listC[0].numTxt')).toBe('1');
  await game.pass(1500);
  game.tap('DFLineupView.listC[0].downBtn');
  // The second tap falls into the slide of the first and must not count, or the order would change
  // twice.
  game.tap('DFLineupView.listC[0].downBtn');
  await game.pass(1000);
  game.tap('DFLineupView.closeBtn');
  await game.pass(1000);
  // Teams A, B, C have become B, A, C: places 6 to 11 come first, then 0 to 5, and the last six
  // stay.
  expect(await stored()).toEqual([...teams.slice(6, 12), ...teams.slice(0, 6), ...teams.slice(12)]);

  // Noted before the fight, because the match is expected to cost three tickets.
  const tickets = Number(game.text('DFRandView.myNumTxt'));
  game.tap('DFRandView.fightBtn');
  await game.until(() => game.find('DFChallengerView.roleList[0]'), 'the rivals');
  await game.pass(600);
  game.tap('DFChallengerView.roleList[0].battleBtn');
  // Those who defend attack, too, until others are chosen.
  await game.until(() => Number(game.text('DFLineupView.combatTxt')), 'the stored teams');
  await game.pass(5000);
  game.tap('DFLineupView.skipBtn');
  game.tap('DFLineupView.okBtn');
  await closeResult(game);
  expect(game.views()).not.toContain('DFLineupView');
  await game.until(() => game.text('DFRandView.myNumTxt') === String(tickets - 3), 'the tickets');
  // Attacking must leave the stored defence complete.
  expect((await stored()).filter(Boolean)).toHaveLength(heroes.length);

  game.tap('DFRandView.recordBtn');
  await game.until(() => game.find('DFRecordsView.recordList[0]'), 'the match');
  await game.pass(600);
  game.tap('DFRecordsView.recordList[0].recordImg');
  const { battles } = App.ControllerManager.getController('ArenaControl')!;
  const seen: number[] = [];
  // Closing one battle brings up the next, until the series switches itself off.
  while (battles.isOn) {
    // oxlint-disable-next-line no-await-in-loop -- one fight after the other
    await game.until(() => !battles.isOn || game.find('BattleView'), 'a fight');
    // The wait also ends when the series is over, so a battle is counted only while it is still
    // on.
    if (battles.isOn) seen.push(ArenaUtil.battleReports.length);
    App.ControllerManager.close('BattleController');
  }
  // Three fights were shown, with 2, 1 and 0 reports still waiting behind them.
  expect(seen).toEqual([2, 1, 0]);

  // Whoever strikes back at one whom the tables hold says so.
  const robot = { a: 'Otto', b: 3, c: 444, d: 60, e: 9, f: 0, g: 0, h: [], i: 1 };
  App.ViewManager.open(ViewConst.DFRecordsView, [robot]);
  await game.pass(600);
  game.tap('DFRecordsView.recordList[0].battleBtn');
  await game.until(() => game.text('DFLineupView.combatTxt'), 'the teams');
  // The record's `b` and `i`, 3 and 1, must arrive as the rival's id and the robot mark.
  expect([ArenaUtil.attackUid, ArenaUtil.attackIs_robot]).toEqual([3, 1]);
  await game.pass(600);
  // The windows lie on top of one another, so they are closed from the uppermost down.
  for (const button of [
    'DFLineupView.closeBtn',
    'DFRecordsView.closeBtn',
    'DFRandView.backBtn',
    'ArenaMainView.backBtn',
  ]) {
    game.tap(button);
    // oxlint-disable-next-line no-await-in-loop
    await game.pass(600);
  }
  // With the last one closed, the town must no longer count as covered by a full window.
  expect([game.views().includes('ArenaMainView'), CityUtil.isFullWinShow]).toEqual([false, false]);
});

// Here the arena's controller is opened only for the teams, so it has to disappear once they are
// done with.
test('from the formation screen the three teams open directly, and nothing of the arena stays', async () => {
  await begin();
  App.ControllerManager.open('ZhenRongController');
  await game.until(() => game.views().includes('ZhenRongMainView'), 'the formations');
  await game.pass(1000);
  game.tap('ZhenRongMainView.typeGroup[1]');
  await game.pass(1500);
  game.tap('ZhenRongMainView.settingBtn');
  await choose();
  await game.pass(1500);
  const teams = await stored();
  game.tap('DFLineupView.listC[2].upBtn');
  await game.pass(1000);
  game.tap('DFLineupView.closeBtn');
  await game.until(() => !App.ControllerManager.getController('ArenaControl'), 'the end of the arena');
  // The third team moved up: A, B, C have become A, C, B.
  expect(await stored()).toEqual([...teams.slice(0, 6), ...teams.slice(12), ...teams.slice(6, 12)]);
  expect(game.views()).toContain('ZhenRongMainView');

  // The cup of all worlds leads here, too, and is seen again when its teams are saved.
  App.ControllerManager.close('ZhenRongController');
  App.ControllerManager.open('ArenaControl', 'CrossServerPvp');
  await choose();
  await game.until(() => !App.ControllerManager.getController('ArenaControl'), 'the end of the arena');
  // The cup keeps its teams under kind 26, apart from the defence that stored() reads by default.
  expect((await stored(26)).filter(Boolean)).toHaveLength(heroes.length);
});
