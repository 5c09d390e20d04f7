/*
 * Plays whole stretches of the game against a test server: arriving and switching accounts, being
 * thrown out or moved to another server, and changing tabs while windows close. Each test starts
 * its own game and waits for a state to be reached before it acts, because logins, guides and
 * windows take time.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { formOf } from '#net/http';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
// Runs after failed tests too, so no game is left running into the next one.
afterEach(() => game.end());

test('a player arrives in the town, is led through the first days, and finds everything again after a switch', async () => {
  game = await startGame({ start: { level: 12, stage: 2, vip: 1 } });
  await game.main.onAddToStage();
  // The second life logs in after the switch. It taps nothing, yet must reach guide step 1031 as
  // well, which shows that the progress made in the first was kept.
  for (let life = 0; life < 2; life += 1) {
    await game.login();
    await game.until(() => game.find('MainIconView.wonderBtn')?.stage);
    expect([game.text('TopHeadPanel.levelTxt'), game.text('TopHeadPanel.jinbiTxt')]).toEqual(['12', '500']);
    // A feature to look at, then a stage to clear.
    if (life === 0) {
      await game.until(() => GlobalData.guideId3days === 1021);
      game.tap('MainIconView.txtC');
    }
    await game.until(() => game.text('MainIconView.txtC') && GlobalData.guideId3days === 1031);
    await game.pass(200);
    App.SendEvent.dispatchEventWith('ACCOUNT_SWITCH');
    expect(game.find('MainIconView')).toBeNull();
  }
});

test("another device, the server's own end and a move to another server: the player always has a way on", async () => {
  game = await startGame();
  await game.main.onAddToStage();
  const server = await game.server.game();
  // Both ways for the server to end a session must lead to the same window, and its button back to
  // the login view.
  for (const status of [1, 2] as const) {
    await game.login();
    await game.until(() => game.find('TopHeadPanel'));
    server.sessionOf(GlobalData.selfRoleVo.uid)?.end(status);
    await game.until(() => game.find('YesOrNoAlert.yesBtn'));
    // It stays so: nothing reconnects behind the window.
    await game.pass(20_000);
    expect([GlobalData.isGameOver, App.Socket.isConnecting()]).toEqual([true, false]);
    game.tap('YesOrNoAlert.yesBtn');
    await game.until(() => game.views().includes('LoginView'));
  }
  await game.login();
  for (const sid of [102, 103]) {
    // Remembered before the move, since the change of uid is the sign that the other server's
    // player has been loaded.
    const { uid } = GlobalData.selfRoleVo;
    const asked = await fetch(GlobalData.GATE_WAY + GlobalData.CHANGE_DIST + GlobalData.LANGUAGE, {
      method: 'POST',
      body: formOf({ login_token: CommonConfig.login_token, sid }),
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
    });
    App.chgServer(await asked.json());
    await game.until(() => GlobalData.selfRoleVo.uid !== uid && GlobalData.canSendHeart, 'the other server');
    // The old connection must be closed by now: two open sockets would mean that the move had left
    // one behind.
    expect(game.sockets.filter((socket) => socket.readyState === socket.OPEN)).toHaveLength(1);
  }
});

test('behind another tab the town stays hidden, whatever window closes there', async () => {
  game = await startGame({ start: { level: 40, stage: 60 } });
  await game.login();
  const { press, pass, find } = game;
  const isTownSeen = (): boolean | undefined => find('MainIconView')?.visible;
  // Opens a window over the current tab and closes it again, then waits 500 ms so that whatever
  // the closing sets off has happened before the town is looked at.
  const lookAtEvents = async (): Promise<void> => {
    App.ControllerManager.open('WonderfulActController', [0]);
    await press('WonderfulActMainView.win.closeBtn');
    await pass(500);
  };
  await press('MainView.zhanyiBtn');
  await lookAtEvents();
  expect(isTownSeen()).toBe(false);
  // Nothing is left of the heroes' screen: then the town is better than nothing.
  await press('MainView.heroBtn');
  await lookAtEvents();
  expect(isTownSeen()).toBe(false);
  // Closed directly, not by changing tabs, so no other screen takes its place and the town has to
  // come back by itself.
  App.ControllerManager.close('HerosController');
  expect(isTownSeen()).toBe(true);
  await press('MainView.cityBtn');
  await lookAtEvents();
  expect(isTownSeen()).toBe(true);
});
