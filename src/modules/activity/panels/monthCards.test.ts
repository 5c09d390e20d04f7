import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import type { PrizeRow } from '#ui/cells/PrizeRow';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('a card is bought at once and renewed after a question, and its days add up', async () => {
  game = await startGame({ start: { level: 30, stage: 20, vip: 5 } });
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  await until(() => find('MainIconView.wonderBtn')?.stage);
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  const { diamonds } = player.data;
  App.ControllerManager.open('WonderfulActController', [0, ActType.BigMonthCard]);
  const BUY = 'BigMonthCardPanel.buyBtn0';
  const isPriced = () => /\d/.test(text(BUY));
  await until(() => find(BUY)?.stage && isPriced());
  expect(text('BigMonthCardPanel.remainTxt0')).toBe('Not active yet');
  // 30 times 100 and 250 at once, and the things that each day brings.
  expect((find('BigMonthCardPanel.prizeG1') as PrizeRow).rewards.map(({ num }) => num)).toEqual([3250, 30_000]);
  const pay = async (days: string) => {
    await until(() => find('TestStoreView.payBtn'));
    await pass(500);
    tap('TestStoreView.payBtn');
    await until(() => text('BigMonthCardPanel.remainTxt0') === days);
    await pass(3000);
  };
  await pass(500);
  tap(BUY);
  tap(BUY);
  await pay('Days left: 30');
  tap(BUY);
  await until(() => views().includes('MonthAlertView'));
  await pass(500);
  expect([views().includes('TestStoreView'), text('MonthAlertView.numTxt')]).toEqual([false, '+250 Diamonds']);
  tap('MonthAlertView.yesBtn');
  await pay('Days left: 60');
  expect([player.data.diamonds - diamonds, GlobalData.selfRoleVo.SMonthCardRestDay]).toEqual([500, 60]);
});
