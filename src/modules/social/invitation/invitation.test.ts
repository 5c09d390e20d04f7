import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { PlatformCons } from '#data/enums';
import { ProtocolType } from '#net/ProtocolType';
import { TestPlayer } from '#server/game/testPlayer';
import { startGame } from '#tests/driver/game';
import type { InvitationMainView } from './InvitationMainView';

let game: Awaited<ReturnType<typeof startGame>>;
const { platform } = CommonConfig;
afterEach(async () => {
  CommonConfig.platform = platform;
  await game.end();
});

test("a new player enters a friend's code, and both have something of it", async () => {
  game = await startGame({ start: { level: 20, stage: 20 } });
  await game.login();
  const server = await game.server.game();
  const friend = new TestPlayer(server, server.accounts as never).login();
  const { a: code } = friend.ask(ProtocolType.SHAREINVITE_SHOWMYINVITE_UP);
  CommonConfig.platform = PlatformCons.WEI_XIN;
  App.ControllerManager.open('InvitationController');
  await game.until(() => game.text('InvitationMainView.countTxt') === 'Invited: 0', 'the own code');
  await game.pass(600);
  const view = game.find('InvitationMainView') as InvitationMainView;
  const tap = async (path: string): Promise<void> => {
    game.tap(`InvitationMainView.${path}`);
    await game.pass(600);
  };

  view.inputTxt.text = view.inviteCode;
  await tap('okBtn');
  expect(view.okBtn.visible).toBe(true);
  view.inputTxt.text = code;
  await tap('okBtn');
  expect([view.okBtn.visible, view.usedImg.visible, view.inputTxt.text]).toEqual([false, true, code]);

  await tap('tabGroup[2]');
  expect([view.beInvitationGp.visible, view.listGp.visible]).toEqual([true, false]);
  await tap('invitationList0[0].getBtn');
  // What was taken goes to the end.
  await game.until(() => game.find('InvitationMainView.invitationList[2].gotBtn')?.visible, 'the reward');
  expect(friend.ask(ProtocolType.SHAREINVITE_SHOWMYINVITE_UP).b).toHaveLength(1);
});
