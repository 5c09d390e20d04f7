/*
 * Follows one player through a war in a running game: joining a guild, attacking a fort, passing
 * into the next round and choosing the fighters as a deputy. The steps build on each other, as the
 * attack needs the round that was entered and the choice needs the place given on the server. What
 * the client shows is mostly awaited with `until`, because replies arrive later than the press
 * that caused them.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import type { GuildBattleUnit } from './GuildBattleUnit';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const tap = (path: string) => game.press(path);
const shows = (view: string) => game.until(() => game.views().includes(view), view);
/**
 * Looked up at each call, since the fort's `vo` changes when a new round is drawn.
 */
const fort = () => game.find('GuildBattleNewMainView.itemGroup1[3]') as unknown as GuildBattleUnit;
const swords = () => (game.find('GuildBattleNewMainView.attSwordC') as unknown as { children: unknown[] }).children;

test('a player goes to war with the guild, attacks a fort, sees how it ended, and what is left to do', async () => {
  // A morning in the league.
  const began = Date.now();
  let ahead = 0;
  // A fixed morning plus the real time passed since the start, so the clock keeps running; `ahead`
  // adds the jump to the next day.
  const now = () => new Date(2026, 4, 5, 7).getTime() + Date.now() - began + ahead;
  const heroes = [502, 504, 507, 512, 518, 526].map((role) => ({ role, level: 180, tier: 9 }));
  game = await startGame({ now, start: { level: 60, stage: 240, heroes } });
  await game.login();
  await tap('MainView.guildBtn');
  await tap('GuildJoinView.recommendList[0].applyBtn');
  await shows('GuildMenuView');
  await game.pass(1500);
  // Fighters are called to the war once a season.
  if (game.views().includes('GuildOneSignView')) await tap('GuildOneSignView.signBtn');
  else await tap('GuildMenuView.zhanBtn');
  await shows('GuildBattleNewMainView');
  await game.pass(2500);
  // Five swords stand for five attacks still to make.
  expect([game.text('GuildBattleNewMainView.uTxtRound'), swords().length]).toEqual(['League Round 21', 5]);

  // Two fingers come closer.
  const { touches } = App.StageUtils.getStage();
  // The fingers go from 200 apart to 20, while the map is expected to stop at about 0.91. Letting
  // go over the map must not count as a tap on a fort, hence the check that no info view opened.
  touches.begin(1, 220, 600);
  touches.begin(2, 420, 600);
  touches.move(2, 240, 600);
  for (const finger of [1, 2]) touches.end(finger, 220, 600);
  expect(game.find('GuildBattleNewMainView.contentGroup1')?.scaleX).toBeCloseTo(0.91);
  expect(game.views()).not.toContain('GuildBattleInfoView');
  // Taken before the attack, so that the fort's count can be compared with exactly one more.
  const defended = fort().vo?.mDefTime ?? 0;

  await tap('GuildBattleNewMainView.itemGroup1[3]');
  await tap('GuildBattleInfoView.uBtnBattle');
  await shows('BattleLineupView2');
  await game.pass(1000);
  for (const hero of [0, 1, 2]) await tap(`BattleLineupView2.heroList[${hero}]`);
  await tap('BattleLineupView2.saveBtn');
  await shows('BattleView');
  // Leaving the battle early still uses up the attack: four swords remain and the fort counts one
  // more defence.
  App.ControllerManager.close('BattleController');
  await game.until(() => swords().length === 4, 'the attack to count');
  expect(fort().vo?.mDefTime).toBe(defended + 1);

  // The next round has come: others stand there, and may be attacked.
  const rival = fort().vo?.mGuildID;
  // Opened before the clock jumps, to see that the window of a rival who is no longer there closes
  // by itself.
  await tap('GuildBattleNewMainView.itemGroup1[3]');
  await shows('GuildBattleInfoView');
  // One day later is one round later, 21 to 22, and all five attacks are back.
  ahead = 24 * 3600_000;
  await game.until(() => game.text('GuildBattleNewMainView.uTxtRound') === 'League Round 22', 'the next round');
  await game.until(() => fort().vo?.mGuildID !== rival, 'the next rivals');
  expect(swords()).toHaveLength(5);
  await game.until(() => !game.views().includes('GuildBattleInfoView'), 'the last rival to go');

  await tap('GuildBattleNewMainView.uBtnLookRecord');
  await shows('GuildBattleFightingView');
  await game.until(() => game.text('GuildBattleFightingView.enemyList').includes('Lv.'), 'the last round');
  await tap('GuildBattleFightingView.closeBtn');
  const told = () => App.ControllerManager.getController('GuildController')?.proxy.cacheShowData;
  // Compared by identity below: the base must put a new object in the cache after the war view
  // closes, even if its values are equal.
  const before = told();
  await tap('GuildBattleNewMainView.closeBtn');
  expect(game.views()).toContain('GuildMenuView');
  await game.until(() => told() !== before, 'the base to ask how many attacks are left');

  // A deputy chooses who fights.
  const server = await game.server.game();
  const guild = server.guilds.get(GlobalData.selfRoleVo.guild_id)!;
  // Changed on the server directly; the client only learns of it through news, so the test waits
  // for its own copy to say 2 before it opens the war.
  server.guilds.setPlace(guild, GlobalData.selfRoleVo.uid, 2);
  server.settle();
  await game.until(() => GlobalData.selfRoleVo.guild_position === 2, 'his new place');
  await tap('GuildMenuView.zhanBtn');
  await game.pass(2500);
  await tap('GuildBattleNewMainView.uBtnChangeMember');
  // Reads the number the text begins with and ignores the rest. Without one it gives NaN, which
  // keeps the waits for `count() > 0` going.
  const count = () => Number.parseInt(game.text('GuildBattleSignView.numTxt'), 10);
  await game.until(() => count() > 0, 'the members');
  const all = count();
  await tap('GuildBattleSignView.listC[1].yesBtn');
  // Everyone in the guild starts out marked, so one press takes exactly one away.
  expect([all, count()]).toEqual([guild.memberIds.length, all - 1]);
  await tap('GuildBattleSignView.okBtn');
  await game.until(() => !game.views().includes('GuildBattleSignView'), 'the list to be taken');

  // A call leads there at once, but news of the war takes nothing away that was marked since.
  await tap('GuildBattleNewMainView.closeBtn');
  App.ControllerManager.open('GuildBattleController', { showSignView: 1 });
  await game.pass(2500);
  // Sent inside the client as if the server had spoken, with `a` at 1 for the sign-up phase.
  const news = () =>
    App.MessageCenter.dispatch(P.GUILD_WARSHOW_DOWN, { a: 1, b: 0, c: 0, d: 0, e: 0, f: 0, h: 0, i: 1 });
  news();
  await game.until(() => count() > 0, 'the members');
  const marked = count();
  await tap('GuildBattleSignView.listC[2].yesBtn');
  // The same news again, now with an unsaved change in the list. The second that follows gives a
  // redraw time to happen, and the count must stay at one less.
  news();
  await game.pass(1000);
  expect(count()).toBe(marked - 1);
});
