/*
 * Plays the mail feature through its views against a game with a server of its own: letters are
 * put into the player's box on the server, parts are tapped, and the outcome is read both from the
 * screen and from the server's data. The first test is one long story of claiming, deleting,
 * answering and writing, in which each step builds on what the last one left, so steps can't be
 * reordered freely. The second opens a box twice that holds a single letter from a player. The
 * helpers share `game`, which a test must set before it uses them.
 */
import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import type { Input } from '#engine/Input';
import type { Label } from '#engine/Label';
import { ProtocolType as P } from '#net/ProtocolType';
import { tapOn } from '#tests/stage';
import { startGame } from '#tests/driver/game';
import type { EmailMainView } from './EmailMainView';
import { EmailSendVo } from './EmailSendVo';

let game: Awaited<ReturnType<typeof startGame>>;
// The `?.` covers a start that failed before `game` was ever set.
afterEach(() => game?.end());

const isOpen = (view: string): boolean => game.views().includes(view);
const box = () => game.find('EmailMainView') as EmailMainView;
const isSeen = (path: string): boolean => Boolean(game.find(path)?.visible);
/**
 * Waiting for the part to be visible lets a test tap a button that has yet to come back, as the
 * second tap on `getBtn` does.
 */
async function tap(path: string): Promise<void> {
  await game.until(() => isSeen(path), path);
  await game.pass(400);
  game.tap(path);
  await game.pass(400);
}
const closePrizes = async (): Promise<void> => {
  await game.until(() => isOpen('CommonPrizeView'));
  App.ViewManager.close(ViewConst.CommonPrizeView);
};
/**
 * The letter counts as open only when its time is filled in, so that what a test reads next isn't
 * an empty window.
 */
const openRow = async (at: number): Promise<void> => {
  await game.until(() => box()?.itemList.rowAt(at), `row ${at}`);
  await game.pass(500);
  tapOn(box().itemList.rowAt(at)!);
  await game.until(() => isOpen('EmailDetailView') && game.text('EmailDetailView.timeTxt'));
};

test('gifts are claimed once, whatever the line does, and what players write stays text', async () => {
  game = await startGame({ start: { level: 20, stage: 20 } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  const server = await game.server.game();
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  const other = server.neighbours.in(1)[3]!.data;
  const forged = '[link|red|40|https://example.org|<b>Free</b>]\n<font size=90>';
  player.mail({ from: other.id, text: forged });
  // The last one sent comes to stand at the top: row 0 is the letter with 10 diamonds, and 20 and
  // 30 stay for claiming all.
  for (const d of [30, 20, 10])
    player.mail({ title: 417101, text: `[green|${d}] [link|blue|20|https://a.b|x]`, gifts: { d } });
  server.settle();
  const before = player.data.diamonds;

  App.ControllerManager.open('EmailController');
  await openRow(0);
  const letter = game.find('EmailDetailView.contentTxt') as Label;
  // In a system letter the markup is read, so the link becomes a run of its own. Deleting isn't
  // offered while the gifts are still inside.
  expect([letter.runs?.map(({ link }) => link).filter(Boolean), isSeen('EmailDetailView.delBtn')]).toEqual([
    ['https://a.b'],
    false,
  ]);

  // The answer gets lost: the button comes back, and the second try brings nothing but the truth.
  server.switches.behave(P.MAIL_GETPRIZES_UP, { delay: 3000, times: 1 });
  await tap('EmailDetailView.getBtn');
  expect(isSeen('EmailDetailView.getBtn')).toBe(false);
  await tap('EmailDetailView.getBtn');
  await game.until(() => isSeen('EmailDetailView.gotGroup') && isSeen('EmailDetailView.delBtn'));
  // Two requests were sent, but the 10 diamonds may be credited only once.
  expect(player.data.diamonds).toBe(before + 10);
  await closePrizes();
  await tap('EmailDetailView.delBtn');
  await game.until(() => !isOpen('EmailDetailView') && box().cellList1AC.length === 2);
  await tap('EmailMainView.getAllBtn');
  await game.until(() => box().cellList1AC.source.every(({ r }) => r === 3));
  // 10 from the first letter and 20 + 30 from the other two make 60.
  expect(player.data.diamonds).toBe(before + 60);
  await closePrizes();
  await tap('EmailMainView.delAllBtn');
  // The player's letter is still there, but under the other kind, so the system list shows as
  // empty.
  await game.until(() => isSeen('EmailMainView.nothing'));

  // Now the box opens where something is unread.
  await tap('EmailMainView.closeBtn');
  await game.until(() => !App.ControllerManager.getController('EmailController'));
  App.ControllerManager.open('EmailController');

  // A player's letter is shown as it was written. It can be answered; a refused answer stays to be sent again.
  await openRow(0);
  expect(game.text('EmailDetailView.contentTxt')).toBe(forged);
  await tap('EmailDetailView.replyBtn');
  (game.find('EmailSendView.contentTxt') as Input).type('Tea?');
  server.switches.behave(P.MAIL_SENDMAIL_UP, { refuse: 30_001, times: 1 });
  await tap('EmailSendView.sendBtn');
  await tap('EmailSendView.closeBtn');
  await game.until(() => !isOpen('EmailSendView'));
  await tap('EmailDetailView.replyBtn');
  // The refused text outlives the closing of its window, and the name is that of the sender being
  // answered.
  expect([game.text('EmailSendView.nameTxt'), game.text('EmailSendView.contentTxt')]).toEqual([other.nickname, 'Tea?']);
  await tap('EmailSendView.sendBtn');
  await game.until(() => !isOpen('EmailSendView') && !isOpen('EmailDetailView') && isOpen('EmailMainView'));
  await tap('EmailMainView.closeBtn');
  await game.until(() => !isOpen('EmailMainView') && !App.ControllerManager.getController('EmailController'));

  // Opened for somebody, it is only the paper, and the feature ends with it.
  const write = async (): Promise<void> => {
    App.ControllerManager.open('EmailController', new EmailSendVo(1, other.id, other.nickname));
    await game.until(() => isOpen('EmailSendView'));
    await game.pass(800);
    // The empty paper also shows that "Tea?" was dropped once it had been sent.
    expect([isOpen('EmailMainView'), game.text('EmailSendView.contentTxt')]).toEqual([false, '']);
  };
  await write();
  // Whoever leaves before the answer doesn't find the letter again that has gone.
  (game.find('EmailSendView.contentTxt') as Input).type('Cake!');
  game.tap('EmailSendView.sendBtn');
  // Closed while the answer is still on its way: the draft must survive until the server confirms
  // it, and be gone after that.
  App.ControllerManager.close('EmailController');
  expect(GlobalData.chatContent).toBe('Cake!');
  await game.until(() => !GlobalData.chatContent);
  await write();
  await tap('EmailSendView.closeBtn');
  await game.until(() => !App.ControllerManager.getController('EmailController'));
});

test('a letter from a player is there at the second opening, too, when it is all there is', async () => {
  game = await startGame({ start: { level: 20, stage: 20 } });
  await game.login();
  const server = await game.server.game();
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  player.mail({ from: server.neighbours.in(1)[3]!.data.id, text: 'Hello' });
  server.settle();
  for (const visit of ['first', 'second']) {
    App.ControllerManager.open('EmailController');
    await game.until(() => isOpen('EmailMainView'), visit);
    await game.pass(1500);
    // The visit is part of the compared value, so a failure tells which opening went wrong.
    expect([visit, box().itemList.rowAt(0) !== null, isSeen('EmailMainView.nothing')]).toEqual([visit, true, false]);
    App.ControllerManager.close('EmailController');
    await game.pass(1000);
  }
});
