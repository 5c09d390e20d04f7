import { afterEach, expect, test } from 'vitest';
import { GlobalData } from '#core/GlobalData';
import { mailsOf } from '#server/game/world/mailbox';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('the goals of the month show how far one is, and send their rewards once', async () => {
  game = await startGame({ start: { level: 40, stage: 60 } });
  await game.main.onAddToStage();
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  const before = mailsOf(player).length;
  player.did('arenaWin', 4);
  expect(mailsOf(player)).toHaveLength(before);
  player.did('arenaWin', 12);
  player.did('arenaWin');
  // Five and fifteen.
  expect(mailsOf(player)).toHaveLength(before + 2);

  await until(() => find('MainIconView.monthBtn')?.stage);
  await pass(2000);
  tap('MainIconView.monthBtn');
  await until(() => find('MonthActArenaPanel.cellList1[3]'));
  const bar = (at: number) => text(`MonthActArenaPanel.cellList1[${at}][0].expBar`);
  expect([bar(0), bar(2)]).toEqual(['5/5', '17/30']);
  await pass(1000);
  tap('MonthActMainView.shopBtn');
  await until(() => views().includes('MonthActShopMainView'));
});
