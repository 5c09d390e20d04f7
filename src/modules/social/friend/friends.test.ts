/*
 * Plays the friends' feature from end to end: a real client is tapped like a player would, against
 * a game server whose state the tests read and change directly. The tests share one game and run
 * in order; the later ones start with the friends' window still open from the first. Changes made
 * behind the client's back are followed by a switch of tabs, or by a wait until the screen has
 * caught up.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { storage } from '#core/storage';
import { BattleTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import type { ProgressBar } from '#engine/ProgressBar';
import { ProtocolType as P } from '#net/ProtocolType';
import { BattleUtils } from '#modules/battle/api';
import { bossesOf, healthOf } from '#server/game/friendBosses';
import { ask, bondWith, friendsOf, giveHeart } from '#server/game/friends';
import type { Player } from '#server/game/Player';
import { evening } from '#tests/driver/evening';
import { startGame } from '#tests/driver/game';
import { tierOf } from './FriendListItem';
import type { FriendView } from './FriendView';

let game: Awaited<ReturnType<typeof startGame>>;
let player: Player;
let other: Player;
/**
 * Milliseconds added to the clock. The game's now reads it on every call, so raising it in the
 * middle of a test moves time on at once.
 */
let skipped = 0;
/**
 * Looked up anew on each call, so no test holds on to a window that has been closed and opened
 * again.
 */
const view = (): FriendView => game.find('FriendView') as FriendView;
const see = (name: string): Promise<void> => game.until(() => game.views().includes(name), name);
const gone = (name: string): Promise<void> => game.until(() => !game.views().includes(name), `no ${name}`);
const tap = async (path: string, ms = 700): Promise<void> => {
  game.tap(path);
  await game.pass(ms);
};
const show = (tab: number): Promise<void> => tap(`FriendView.tabGroup[${tab}]`);

beforeAll(async () => {
  const heroes = [502, 503, 504, 507].map((role) => ({ role, level: 100, tier: 5 }));
  game = await startGame({ now: () => evening() + skipped, start: { level: 60, stage: 40, heroes, vip: 3 } });
  await game.login();
  App.GuideUtils.currGuideId = 100;
  // Login alone isn't enough: the heroes have to be loaded and the button in the town has to exist
  // before the first tap.
  await game.until(() => App.HeroData.indexArr.length && game.find('MainIconView.friendBtn'));
  const server = await game.server.game();
  player = server.player(GlobalData.selfRoleVo.uid)!;
  other = server.create(77, player.data.world);
  for (const { data } of [player, other]) data.lineups[11] = data.lineups[1]!;
});
afterAll(() => game.end());

// Both ends of the middle steps are tried, so a shifted limit shows: 3 is still sign 1 and 4 is
// already 2, 6 is 2 and 7 is 3, 9 is 3 and 10 is 4.
test.each([
  [0, 1],
  [3, 1],
  [4, 2],
  [6, 2],
  [7, 3],
  [9, 3],
  [10, 4],
])('closeness %i shows sign %i', (closeness, sign) => expect(tierOf(closeness)).toBe(sign));

test('two players become friends, give hearts, and fight by taps from the town', async () => {
  // By the id that the player's own card shows.
  ask(other, Number(GlobalData.selfRoleVo.ucid));
  await tap('MainIconView.friendBtn', 1500);
  await see('FriendView');
  expect(game.text('FriendView.friendNumTxt')).toBe('Friends: 0/30');
  await show(2);
  await tap('FriendView.applyList[0].yesBtn');
  expect([game.text('FriendView.applyNumTxt'), view().applyEmpty.visible]).toEqual(['0', true]);
  giveHeart(other, player.data.id);
  await show(0);
  // Tapped without a wait, so the second tap comes close behind the first. The count must still
  // read 1, as a heart may be taken just once.
  game.tap('FriendView.friendList[0].getBtn');
  await tap('FriendView.friendList[0].getBtn');
  await tap('FriendView.friendList[0].giveBtn');
  expect([game.text('FriendView.heartTxt'), bondWith(player, 77).closeness]).toEqual(['1', 1]);

  // The friend's boss, and how the screen comes back from the fight.
  const boss = { id: 7_700_001, search: 1, hp: 900, since: player.now, hurts: {} };
  bossesOf(other).boss = boss;
  (await game.server.game()).save(other);
  // Leaving the tab and coming back makes the list show the boss that was just put on the server.
  await show(1);
  await show(0);
  await tap('FriendView.friendList[0].bossBtn');
  await see('FriendBossView');
  await tap('FriendBossView.sweepBtn');
  await see('ArenaBattleOverView');
  // While the result is up the window's content is hidden, and the sweep flag has already been
  // taken back, so that it can't reach into the next fight.
  expect([view().contentGroup.visible, BattleUtils.isSaodang]).toEqual([false, false]);
  await game.pass(3000);
  await tap('ArenaBattleOverView.okBtn');
  // The weak boss with 900 health falls in one sweep: the content is back, one stamina is spent,
  // and his owner has lost him.
  expect([view().contentGroup.visible, view().engryNum, bossesOf(other).boss]).toEqual([true, 9, undefined]);
  expect(other.data.mails?.[0]?.gifts).toBeDefined();

  // One who still stands can be fought again from the result.
  bossesOf(other).boss = { ...boss, id: 7_700_002, search: 20, hp: healthOf(20), hurts: {} };
  (await game.server.game()).save(other);
  await show(1);
  await show(0);
  await tap('FriendView.friendList[0].bossBtn');
  await see('FriendBossView');
  await tap('FriendBossView.sweepBtn');
  await see('ArenaBattleOverView');
  await game.pass(3000);
  await tap('ArenaBattleOverView.nextBtn');
  // The result window alone proves nothing, as the old one may still be there. Stamina does: 9
  // before, 8 after the sweep, 7 once the next fight has run.
  await game.until(() => bossesOf(player).stamina === 7, 'the next fight');
  await see('ArenaBattleOverView');
  await game.pass(3000);
  await tap('ArenaBattleOverView.exitBtn');
  expect([view().contentGroup.visible, view().engryNum]).toEqual([true, 7]);

  // A refused sweep doesn't hide the next fight.
  const server = await game.server.game();
  bossesOf(other).boss = boss;
  server.save(other);
  await show(1);
  await show(0);
  await tap('FriendView.friendList[0].bossBtn');
  await see('FriendBossView');
  // Refuses just one fight, so later ones go through again.
  server.switches.behave(P.SCENE_FIGHT_UP, { refuse: 30_001, times: 1 });
  await tap('FriendBossView.sweepBtn', 1500);
  expect([BattleUtils.isSaodang, view().contentGroup.visible]).toEqual([false, true]);
  expect(game.views()).toContain('FriendBossView');

  // Others strike him meanwhile, until he has fallen: then nothing offers him any more.
  boss.hp = 450;
  // The server still holds this same object since it was put back above, so the new health counts
  // there at once. No tap follows: the open window has to find out by itself.
  server.save(other);
  await game.until(() => (game.find('FriendBossView.hpPro') as ProgressBar | undefined)?.value === 450, 'his wounds');
  // An answer that is late doesn't bring back the window once it is closed.
  const { proxy } = App.ControllerManager.getController('FriendController')!;
  await tap('FriendBossView.closeBtn', 1000);
  proxy.lookAtFoe(77);
  await game.pass(1000);
  expect(game.views()).not.toContain('FriendBossView');
  await tap('FriendView.friendList[0].bossBtn');
  await see('FriendBossView');
  // With the boss gone, the open window must close on its own, and the row in the list must lose
  // its button.
  delete bossesOf(other).boss;
  server.save(other);
  await gone('FriendBossView');
  await game.until(() => game.find('FriendView.friendList[0].bossBtn')?.visible === false, 'the list without him');
});

test('a search finds somebody, who waits where he was seen', async () => {
  await show(3);
  game.tap('FriendView.searchBtn');
  // Second of two quick taps, which together may count as one search only.
  await tap('FriendView.searchBtn', 2000);
  expect([bossesOf(player).searches, view().bossPanel.visible, view().bossId > 0]).toEqual([1, true, true]);
  await tap('FriendView.hurtBtn', 1000);
  await see('BossHurtRankView');
  await tap('BossHurtRankView.closeBtn');

  // Once the boss is beaten a little monster is about, until the next search.
  const { boss: _boss, ...rest } = bossesOf(player);
  player.data.friendBosses = rest;
  // No valid spot, so the monster must choose a new one: Number gives NaN, no spot is found, and
  // an index from 0 to 4 is stored in its place.
  storage.setItem('friendMonsPos', 'nowhere');
  await show(4);
  await show(3);
  const spot = Number(storage.getItem('friendMonsPos'));
  expect([view().monsterG.visible, spot >= 0 && spot < 5]).toEqual([true, true]);
  await tap('FriendView.monsterG', 1000);
  await see('FriendSMonsterView');
  await tap('FriendSMonsterView.closeBtn');
  await gone('FriendSMonsterView');

  // Whoever waits for the next search and the next stamina sees them come.
  player.data.friendBosses = { ...rest, stamina: 8, staminaAt: player.now, searchAt: player.now + 7200 };
  await show(0);
  await show(3);
  expect([view().searchBtn.enabled, view().engryNum]).toEqual([false, 8]);
  // In milliseconds, while searchAt is in seconds: 7200 seconds are two hours, and this goes one
  // second beyond them. The button must come alive and stamina rise from 8 to 9 without another
  // tap.
  skipped = 7_201_000;
  await game.until(() => view().searchBtn.enabled && view().engryNum === 9, 'what has come');
});

test('blocked players can be heard again, and the way out leads to the town', async () => {
  friendsOf(player).blocked = [77];
  await show(4);
  await show(0);
  await show(4);
  // The list of blocked players also feeds the chat's cache, so both are checked together, here
  // and after the unblocking.
  expect([game.text('FriendView.blackNumTxt'), GlobalData.blockChatCacheData]).toEqual(['Blocked: 1', [77]]);
  await tap('FriendView.blackList[0].openBtn');
  expect([game.text('FriendView.blackNumTxt'), GlobalData.blockChatCacheData]).toEqual(['Blocked: 0', []]);
  // Fights of other features are none of this screen's.
  BattleUtils.battleType = BattleTypeCons.ARENA;
  // The window listens for results of any fight and has to sort them by battleType. If it took
  // this one for its own, the content wouldn't stay as it is.
  App.MessageCenter.dispatch(EventConst.RECEIVE_BATTLE_RESULT, { won: 1, frs: [], seq: [] });
  expect(view().contentGroup.visible).toBe(true);
  await tap('FriendView.closeBtn', 1000);
  expect([game.views().includes('FriendView'), game.views().includes('CityView')]).toEqual([false, true]);
});
