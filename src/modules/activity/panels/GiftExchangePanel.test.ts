import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import type { Input } from '#engine/Input';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('a gift code is taken as typed, once, and stays in the field where it is refused', async () => {
  game = await startGame({ start: { level: 22, stage: 5 } });
  await game.login();
  const { until, pass, tap, find } = game;
  await until(() => find('MainIconView.wonderBtn')?.stage);
  await pass(1500);
  App.ControllerManager.open('WonderfulActController', [0, ActType.GiftExchange]);
  await until(() => find('GiftExchangePanel.exchangeBtn')?.stage);
  await pass(1000);
  const field = find('GiftExchangePanel.exchangeTxt') as Input;
  const { data } = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  const { diamonds } = data;

  field.text = ' GIFT2024';
  tap('GiftExchangePanel.exchangeBtn');
  await pass(2000);
  expect([field.text, data.codes]).toEqual([' GIFT2024', undefined]);

  field.text = 'GIFT2024';
  tap('GiftExchangePanel.exchangeBtn');
  await until(() => field.text === '');
  expect(data.diamonds - diamonds).toBe(100);
  await until(() => find('CommonPrizeView.confirmBtn'));
  await pass(500);
  tap('CommonPrizeView.confirmBtn');
  await pass(1500);

  field.text = 'GIFT2024';
  tap('GiftExchangePanel.exchangeBtn');
  await pass(2000);
  expect([field.text, data.diamonds - diamonds]).toEqual(['GIFT2024', 100]);
});
