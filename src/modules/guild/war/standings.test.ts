/*
 * Plays through the guild war's standings in a running game with its own server, by pressing
 * buttons and reading what the views show. The clock is moved to a league day for the rankings and
 * the records, then on to a playoff day for the bracket. Each view is closed before the next part,
 * since the presses rely on the view below being there.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { EventConst } from '#data/EventConst';
import type { Group } from '#engine/Group';
import { seasonAt } from '#server/game/calendar/seasons';
import { evening } from '#tests/driver/evening';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
// The game is shared through `game`, so it is ended here even when a test fails halfway.
afterEach(() => game.end());

const DAY = 86_400_000;
/** Rounds begin after two days of sign-up. */
const [IN_LEAGUE, IN_PLAYOFFS] = [12, 26];

async function see(view: string): Promise<void> {
  // Being listed is not enough: the extra second lets the view finish opening before it is pressed
  // or read.
  await game.until(() => game.views().includes(view), view);
  await game.pass(1000);
}
const tap = (path: string) => game.press(path);
async function close(view: string): Promise<void> {
  await tap(`${view}.closeBtn`);
  await game.until(() => !game.views().includes(view), `${view} gone`);
}
async function toWar(): Promise<void> {
  await tap('GuildMenuView.zhanBtn');
  await see('GuildBattleNewMainView');
  // The clouds part.
  await game.pass(2000);
}

test('a player looks at the rankings, watches a fight of the last round, and later sees the playoffs', async () => {
  let ahead = 0;
  // `now` reads `ahead` at each call, so raising it later moves the running game's clock too.
  game = await startGame({ now: () => evening() + ahead, start: { level: 60, stage: 60 } });
  await game.main.onAddToStage();
  const server = await game.server.game();
  const day = (): number => seasonAt('fourWeeks', server.clock.today(server.now() / 1000)).day;
  // Goes on by whole days until the season's day is 12, whatever day the evening falls on. It
  // happens before the login, so the player first meets the war in the league.
  while (day() !== IN_LEAGUE) ahead += DAY;
  await game.login();
  await tap('MainView.guildBtn');
  await see('GuildJoinView');
  await tap('GuildJoinView.recommendList[0].applyBtn');
  await see('GuildMenuView');
  await toWar();

  await tap('GuildBattleNewMainView.rankBtn');
  await see('GuildBattleRankView');
  // Kept for the next tab: the best guild shown there must also appear in this list.
  const guilds = game.text('GuildBattleRankView.listC');
  await tap('GuildBattleRankView.tabBtn1');
  const best = game.text('GuildBattleRankView.guildNameTxt');
  expect(best).not.toBe('');
  expect(guilds).toContain(best);
  await tap('GuildBattleRankView.tabBtn2');
  expect(game.text('GuildBattleRankView.listC')).toMatch(/Lv\.\d+/);
  await close('GuildBattleRankView');

  await tap('GuildBattleNewMainView.uBtnLookRecord');
  await see('GuildBattleFightingView');
  await tap('GuildBattleFightingView.enemyList[0].uBtnRecord');
  await see('GuildBattleNoteView');
  expect(game.text('GuildBattleNoteView.listC')).toMatch(/Victory|Defeat/);
  await tap('GuildBattleNoteView.listC[0].recordBtn');
  await see('BattleView');
  // Ends the replay by its event instead of playing it to the end.
  App.MessageCenter.dispatch(EventConst.BATTLE_END);
  await game.until(() => !game.views().includes('BattleView'), 'the end of the fight');
  await close('GuildBattleNoteView');
  await close('GuildBattleFightingView');
  await close('GuildBattleNewMainView');

  // From day 12 this adds 14 days. The war view was closed before, so `toWar` opens it afresh from
  // the guild's menu.
  while (day() !== IN_PLAYOFFS) ahead += DAY;
  await toWar();
  await tap('GuildBattleNewMainView.uBtnPlayoffs');
  await see('GuildBattleTournView');
  // Unknown sides read ???, so their absence shows that the bracket has arrived.
  await game.until(() => !game.text('GuildBattleTournView.group1').includes('???'), 'sixteen guilds');
  await tap('GuildBattleTournView.tabC[1]');
  expect((game.find('GuildBattleTournView.group2') as Group).visible).toBe(true);
  await close('GuildBattleTournView');
  await close('GuildBattleNewMainView');
  expect(game.views()).toContain('GuildMenuView');
});
