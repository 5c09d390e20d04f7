/*
 * Plays the cup through its screens in a running game whose clock the tests can push forward.
 * `begin` starts the game, logs in, opens the cup from the town and hands back the function that
 * skips hours. After each skip the tests send `req17401`, since the open views change only once
 * the client has the new state. The tests share `game`: `begin` sets it anew, and it is ended
 * after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { startGame } from '#tests/driver/game';
import type { CrossServerPVPKnockoutItem } from './CrossServerPVPKnockoutItem';
import { cupState } from './CS_CrossInfoVo';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const HOUR = 3_600_000;
const heroes = [502, 504, 507, 511, 520, 515].map((role) => ({ role, level: 100, tier: 5 }));

/** From the town into the cup, on a day in May at some hour. `skip` passes to a later one. */
async function begin(day: number, hour: number) {
  const began = Date.now();
  let skipped = 0;
  // Real time keeps running from the moment of `begin`, and `skipped` is read at each call, so a
  // later skip also moves a game that has already started. An hour of 9.5 is 9:30 local time.
  const now = (): number => new Date(2026, 4, day).getTime() + hour * HOUR + skipped + Date.now() - began;
  game = await startGame({ now, start: { level: 70, stage: 280, heroes } });
  await game.login();
  await tap('MainIconView.crossServerBtn');
  await game.until(() => game.text('CrossServerPVPMainView.lab1'), 'the state');
  await game.pass(600);
  // Skips add up and may be fractions: after `begin(15, 11)`, 1.5 and then 4 hours lead to 12:30
  // and 16:30.
  return (hours: number) => void (skipped += hours * HOUR);
}
const tap = (path: string) => game.press(path);
/**
 * A view may still be listed right after the tap that closes it, so its end is awaited.
 */
const closed = (view: string) => game.until(() => !game.views().includes(view), `the end of ${view}`);

test('a player in the points round sees the next rival, and goes back to the town', async () => {
  await begin(13, 9.5);
  // The division, 1 or 2, is part of the button's name. Only the player's own division has an open
  // way to a match.
  const division = Number(cupState()?.s_joinType);
  await tap(`CrossServerPVPMainView.enterBtn${division}`);
  await game.until(() => game.text('CrossServerPVPMatchInfoView.stageLab') === 'Match 3 of 30', 'the match');
  expect(game.text('CrossServerPVPMatchInfoView.upCard.nameTxt')).toBe(GlobalData.selfRoleVo.nickname);
  expect(game.text('CrossServerPVPMatchInfoView.downCard.nameTxt')).not.toBe('');
  await tap('CrossServerPVPMatchInfoView.closeBtn');
  await tap('CrossServerPVPMainView.prizeBtn');
  await game.until(() => game.text('CrossServerPVPPrizeView.tabC[0]') === 'Rising Stars: Points Round', 'the prizes');
  await tap('CrossServerPVPPrizeView.win.closeBtn');
  await tap('CrossServerPVPMainView.closeBtn');
  await closed('CrossServerPVPMainView');
  // Leaving the main view must take the controller with it, not just the picture.
  expect(App.ControllerManager.getController('CrossServerPVPController')).toBeFalsy();
});

test('whoever waits for the next match is shown the champion when none follows', async () => {
  const skip = await begin(13, 9.5);
  await tap(`CrossServerPVPMainView.enterBtn${Number(cupState()?.s_joinType)}`);
  await game.until(() => game.text('CrossServerPVPMatchInfoView.stageLab') === 'Match 3 of 30', 'the match');
  // 96 hours lead from the 13th to the 17th at 9:30, when the whole cup is over and no match can
  // follow.
  skip(4 * 24);
  App.CrossData.req17401();
  await closed('CrossServerPVPMatchInfoView');
  await game.until(() => game.views().includes('CrossServerTournView'), 'the bracket');
  // `item1_0` is the single place of the last level. The pattern wants a name there: it refuses an
  // empty text as well as "To Be Decided".
  expect(game.text('CrossServerTournView.item1_0.nameTxt')).toMatch(/^(?!To Be)\w/);
  expect(game.find('CrossServerTournView.group4')).toHaveProperty('visible', true);
});

test('a player backs somebody in the knockout, finds them in the bracket, and watches the fight', async () => {
  const skip = await begin(15, 11);
  // Kept from before the stake, to compare with what is left after it.
  const { diamond } = GlobalData.selfRoleVo;
  // Looked up anew at each call, because the view is closed and opened several times and has no
  // row until its list is filled.
  const row = () =>
    game.find('CrossServerPVPKnockoutView.listC[0]') as unknown as CrossServerPVPKnockoutItem | undefined;
  // The other division's pairings are known from before.
  await tap('CrossServerPVPMainView.matchBtn2a');
  await game.until(() => row()?.cards?.upper.numYZ === 5, 'the Masters');
  await tap('CrossServerPVPKnockoutView.closeBtn');
  await tap('CrossServerPVPMainView.matchBtn1a');
  const card = 'CrossServerPVPKnockoutView.listC[0].upCard';
  await tap(`${card}.like`);
  await tap('CrossServerStakeTips.okBtn');
  await game.until(() => game.text(`${card}.guildTxt0`).includes('(1)'), 'the prediction');
  expect(GlobalData.selfRoleVo.diamond).toBe(diamond - 20);
  // Read while the card is still there; the bracket must show the same name later.
  const name = game.text(`${card}.nameTxt`);
  await tap('CrossServerPVPKnockoutView.closeBtn');
  await tap('CrossServerPVPMainView.matchBtn2a');
  // The stake was made in division 1, yet the count in division 2 falls from 5 to 4: predictions
  // are counted over both divisions together.
  await game.until(() => row()?.cards?.upper.numYZ === 4, 'one prediction less');
  await tap('CrossServerPVPKnockoutView.closeBtn');

  await tap('CrossServerPVPMainView.pvpBtn1');
  // Items are named by the size of their level and the place in it, so `item32_0` is the top of
  // the first round, where the upper card of the first pairing belongs.
  await game.until(() => game.text('CrossServerTournView.item32_0.nameTxt') === name, 'the bracket');
  expect(game.text('CrossServerTournView.timeLab')).toMatch(/^Starts in: /);
  await tap('CrossServerTournView.recod32_0');
  await game.until(() => game.views().includes('CrossServerMatchDetail2View'), 'the pairing');
  await tap('CrossServerMatchDetail2View.win.closeBtn');
  await closed('CrossServerMatchDetail2View');
  await tap('CrossServerTournView.closeBtn');

  // The round is fought while the player looks at it.
  await tap('CrossServerPVPMainView.matchBtn1a');
  await game.until(() => row()?.vsImg.visible, 'the pairings');
  // It is now 12:30 and the first round is over. The view stays open, so its row has to change
  // from the pairing to the result by itself.
  skip(1.5);
  App.CrossData.req17401();
  await game.until(() => row()?.recordBtn.visible, 'the result');
  expect(cupState()?.s_schedule).toBe(5);
  await tap('CrossServerPVPKnockoutView.closeBtn');
  await tap('CrossServerPVPMainView.pvpBtn1');
  // The first place of the third level. With one round decided only the levels of 32 and 16 have
  // names; this one needs a second round to be over.
  const third = () => game.text('CrossServerTournView.item8_0.nameTxt');
  await game.until(() => third() === 'To Be Decided', 'the bracket');
  skip(4);
  App.CrossData.req17401();
  await game.until(() => third() !== 'To Be Decided', 'the quarterfinals');
  // The same button opened `CrossServerMatchDetail2View` before the round was fought; now it leads
  // to the view with the fights to play.
  await tap('CrossServerTournView.recod32_0');
  await tap('CrossServerMatchDetailView.itemC[0].game1.playBtn');
  await game.until(() => game.views().includes('BattleView'), 'the fight');
  // Leaves the fight without waiting for its end.
  App.ControllerManager.close('BattleController');
});
