/*
 * Plays the Team Arena from end to end against a test server, tapping real windows while a second
 * player talks to the server directly. Both tests start through enter, which leaves the player at
 * the standings without a team. Steps build on one another, so a tap often depends on the window
 * or the state that the previous wait secured. Game and clock offset are shared at the top level,
 * and each test starts its own game.
 */
import { afterEach, expect, test } from 'vitest';
import { GlobalData } from '#core/GlobalData';
import type { ToggleButton } from '#engine/Button';
import type { Input } from '#engine/Input';
import { ArenaUtil } from '#modules/arena/api';
import { BattleUtils } from '#modules/battle/api';
import { CityUtil } from '#modules/main/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { TestPlayer } from '#server/game/testPlayer';
import { closeResult } from '#tests/driver/closeResult';
import { evening } from '#tests/driver/evening';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
/** How far the server's clock was moved on. */
let later = 0;
// Each test replaces the game, so the old one has to end first.
afterEach(() => game.end());

/**
 * Six heroes, enough to fill the six places of the line-up that the first visit demands.
 */
const heroes = [502, 504, 507, 512, 518, 526].map((role) => ({ role, level: 110, tier: 6 }));
const seen = (view: string): Promise<void> => game.until(() => game.views().includes(view), view);
/** Windows take taps once they stand. */
async function tap(path: string): Promise<void> {
  await game.until(() => game.find(path), path);
  // Finding the part isn't enough: the window may still be opening, and a tap then could be lost.
  await game.pass(1100);
  game.tap(path);
}

/** From the town into the Team Arena, whose first visit asks for a line-up. */
async function enter(): Promise<void> {
  // The offset outlives a test, so it goes back to 0 before the next game reads the clock.
  later = 0;
  // Computed at each call, so raising `later` in the middle of a test moves the running server's
  // clock.
  const now = (): number => evening() + later;
  game = await startGame({ now, start: { level: 62, vip: 1, stage: 240, heroes } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  CityUtil.clickBuilding(3);
  await game.until(() => ArenaUtil.zuduiShowData, 'the season');
  await tap('ArenaMainView.teamBtn');
  await game.until(() => game.find('BattleLineupView2.heroList[0]'), 'the first line-up');
  await game.pass(1500);
  await tap('BattleLineupView2.saveBtn0');
  await game.until(() => game.find('ArenaZDView.rankList[0]'), 'the standings');
}

/** Another player on the same server. */
async function friend(): Promise<TestPlayer> {
  const player = new TestPlayer(await game.server.game(), game.server.gateway.accounts).login();
  // Takes at most six heroes and joins their ids with underscores, the form in which the request
  // wants them.
  const urids = Object.keys(player.role.data.heroes).slice(0, 6).join('_');
  player.ask(P.HERO_EMBATTLE_UP, { ty: 15, urids });
  return player;
}

// Follows the captain's side: founding, settings, applications, removal, invitation, submission, a
// fight and its replay.
test('a player founds a team, others come and go, and together they fight another team', async () => {
  await enter();
  expect(game.text('ArenaZDView.nameTxt')).toBe('No team yet');
  await tap('ArenaZDView.fightBtn');
  await seen('TeamHallView');
  await tap('TeamHallView.createBtn');
  await seen('TeamCreateView');
  await game.pass(600);
  const name = game.find('TeamCreateView.nameTxt') as unknown as Input;
  // Three letters stay below the minimum of 4 in isTeamName, so the window has to remain open;
  // "Night Owls" with 10 passes.
  name.text = 'Owl';
  game.tap('TeamCreateView.createBtn');
  await game.pass(600);
  expect(game.views()).toContain('TeamCreateView');
  name.text = 'Night Owls';
  game.tap('TeamCreateView.createBtn');
  await game.until(() => game.text('ArenaZDView.nameTxt') === 'Night Owls', 'the new team');
  // Founding a team closes the hall as well, since there is nothing left to look for in it.
  expect(game.views()).not.toContain('TeamHallView');

  await tap('ArenaZDView.fightBtn');
  await game.until(() => game.text('MyTeamView.nameTxt') === 'Night Owls', 'the own team');
  // A setting that is refused goes back to what it was.
  const { switches } = await game.server.game();
  // Only the next settings request is refused, so later ones in this test work normally.
  switches.behave(P.ARENATEAM_SETTING_UP, { refuse: 1, times: 1 });
  await tap('MyTeamView.fightBtn');
  const fights = game.find('MyTeamView.fightBtn') as unknown as ToggleButton;
  // The button changes at once, before the server has answered; the refusal then turns it back on.
  expect(fights.selected).toBe(false);
  await game.until(() => fights.selected, 'the setting as it was');

  await tap('MyTeamView.joinBtn');
  await game.pass(500);

  // Somebody else asks to come, and both see it at once.
  const other = await friend();
  // Kept as a number for the request, and used again at the end to look the team up in the store.
  const team_id = Number(ArenaUtil.isInTeam);
  expect(other.ask(P.ARENATEAM_APPLYJOINTEAM_UP, { team_id })).toEqual({});
  await game.until(() => game.find('MyTeamView.redDot')?.visible, 'the dot');
  const { nickname } = other.role.data;
  // The window is opened twice, because the application has to be listed again after closing and
  // not just when it arrives.
  for (const _ of ['first', 'again']) {
    await tap('MyTeamView.applyBtn');
    await game.until(() => game.text('TeamApplyView.list[0].nameTxt') === nickname, 'the application');
    // Index 5 is the sixth head, matching the six heroes that friend() put into the line-up.
    expect(game.find('TeamApplyView.list[0].headC[5]')).toBeTruthy();
    await tap('TeamApplyView.win.closeBtn');
  }
  await tap('MyTeamView.applyBtn');
  // Emptied first, so that the notice found below can only have come after the acceptance.
  other.frames.length = 0;
  await tap('TeamApplyView.list[0].yesBtn');
  await game.until(() => game.text('MyTeamView.listC[1].nameTxt') === nickname, 'the new member');
  expect(other.last(P.PUSH_DOPUSHUPDATANOTICETEAM_DOWN)).toEqual({});
  await tap('TeamApplyView.win.closeBtn');

  // The neighbour has to leave, and is asked to come back.
  await tap('MyTeamView.listC[1].infoBtn');
  await tap('TeamMemberView.removeBtn');
  await tap('YesOrNoAlert.yesBtn');
  await game.until(() => game.find('MyTeamView.listC[1].wenhaoC')?.visible, 'the free place');
  // `f` is the id of the player's team; 0 means that the removed member has none.
  expect(other.ask(P.ARENATEAM_SHOWARENATEAM_UP).f).toBe(0);
  await tap('MyTeamView.listC[1].inviteBtn');
  await game.until(() => game.text('TeamInviteView.list[0].nameTxt')?.includes(nickname), 'players to invite');
  await tap('TeamInviteView.list[0].inviteBtn');
  await game.until(() => game.text('TeamInviteView.list[0].inviteBtn') === 'Invited', 'the invitation');
  await game.until(() => other.last(P.ARENATEAM_REQUESTFRIENDSTEAM_DOWN), 'the invitation');
  // The invited player answers by naming who invited them, here the captain.
  const uid = GlobalData.selfRoleVo.uid;
  expect(other.ask(P.ARENATEAM_REQUESTOPERATIONTEAM_UP, { type: 1, uid })).toMatchObject({ a: 1 });
  await game.until(() => game.text('MyTeamView.listC[1].nameTxt') === nickname, 'his return');
  await tap('TeamInviteView.win.closeBtn');

  // A neighbour applies without being asked.
  later += 15 * 60_000;
  await tap('MyTeamView.applyBtn');
  await tap('TeamApplyView.list[0].yesBtn');
  // Two members and the neighbour make three, and only then is the team submitted.
  await game.until(() => ArenaUtil.teamMemberNum === 3, 'a full team');
  await tap('TeamApplyView.win.closeBtn');
  await tap('MyTeamView.submitBtn');
  await game.until(() => game.find('ArenaZDView.fightBtn0')?.visible, 'the season');

  await tap('ArenaZDView.fightBtn0');
  await tap('ZDChallengerView.roleList[2].battleBtn');
  // The rows stand before the reply does. Waiting for the third name makes sure that all members
  // are known, as saving would otherwise only ask again.
  await game.until(() => game.text('ZDLineupView.listC[2].nameTxt'), 'the members');
  // Moves the first member down, so the fight is sent with a changed order.
  await tap('ZDLineupView.listC[0].downBtn');
  await tap('ZDLineupView.skipBtn');
  await tap('ZDLineupView.saveBtn');
  await closeResult(game);
  await game.until(() => game.text('ArenaZDView.strengthNum') === '11', 'the state after the fight');
  // The skip flag is global, so it must be false again or it would reach the next battle.
  expect([game.views().includes('ZDLineupView'), BattleUtils.isSaodang]).toEqual([false, false]);
  // Looks into the server's store: the team must still hold the player after the match.
  const { members } = (await game.server.game()).store.get(`arenaTeams/${team_id}`)!;
  expect(members).toContain(GlobalData.selfRoleVo.uid);
  await tap('ArenaZDView.recordBtn');
  await tap('ZDRecordsView.recordList[0].recordImg');
  await seen('BattleView');
});

// Follows a newcomer's side: joining by number, receiving the captaincy and ending the team for
// both members.
test('a player comes into a team by its number, is made its captain and disbands it', async () => {
  await enter();
  const other = await friend();
  // With auto_join at 1 and a required power of 1, the player can come in without waiting for the
  // captain.
  const found = { team_name: 'Early Birds', need_power: 1, auto_join: 1, is_member_fight: 2 };
  await tap('ArenaZDView.fightBtn');
  await game.until(() => game.find('TeamHallView.teamList[0]'), 'the teams');
  expect(other.ask(P.ARENATEAM_FOUNDTEAM_UP, found)).toEqual({ ok: 1 });
  const team_id = other.ask(P.ARENATEAM_SHOWARENATEAM_UP).f;
  // The hall was already open when the team was founded, so the list has to be fetched again.
  await tap('TeamHallView.refreshBtn');
  await game.until(() => game.text('TeamHallView.teamList').includes('Early Birds'), 'the new team');
  const number = game.find('TeamHallView.searchTxt') as unknown as Input;
  // A name in the number field must not lead into the team; the founder is still its only member
  // afterwards.
  number.text = 'Early Birds';
  await tap('TeamHallView.searchBtn');
  expect(other.ask(P.ARENATEAM_MYTEAMARENA_UP).g).toHaveLength(1);
  number.text = String(team_id);
  await tap('TeamHallView.searchBtn');
  await game.until(() => game.text('ArenaZDView.nameTxt') === 'Early Birds', 'the team');

  await tap('ArenaZDView.fightBtn');
  await game.until(() => game.text('MyTeamView.nameTxt') === 'Early Birds', 'the own team');
  // An ordinary member sees neither button. Both values are read before the captaincy changes
  // hands.
  expect(['dissolveBtn', 'submitBtn'].map((part) => game.find(`MyTeamView.${part}`)?.visible)).toEqual([false, false]);
  other.ask(P.ARENATEAM_ABALIENATECAPTAINTEAM_UP, { uid: GlobalData.selfRoleVo.uid });
  // The captaincy comes from the other player's request, so the client has to learn of it before
  // the next taps.
  await game.until(() => ArenaUtil.isCaptain, 'the captaincy');
  await tap('ArenaZDView.fightBtn');
  await tap('MyTeamView.dissolveBtn');
  await tap('YesOrNoAlert.yesBtn');
  await game.until(() => game.text('ArenaZDView.nameTxt') === 'No team yet', 'the end');
  // The former captain is without a team too, and the team's window has closed by itself.
  expect([other.ask(P.ARENATEAM_SHOWARENATEAM_UP).f, game.views().includes('MyTeamView')]).toEqual([0, false]);
});
