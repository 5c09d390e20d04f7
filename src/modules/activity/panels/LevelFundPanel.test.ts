import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseVipMallList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('the fund pays for levels from when it is bought, each once', async () => {
  game = await startGame({ start: { level: 22, stage: 5 } });
  await game.login();
  const { until, pass, find } = game;
  const server = await game.server.game();
  server.switches.events = [ActType.LevelFund];
  await until(() => find('MainIconView.wonderBtn')?.stage);
  await pass(1500);
  App.ControllerManager.open('WonderfulActController', [0, ActType.LevelFund]);
  const row = (at: number) => `LevelFundPanel.cellList1[${at}][0]`;
  const state = (at: number) => (find(row(at)) as Node & { skinState: string }).skinState;
  await until(() => find('LevelFundPanel.buyBtn')?.visible);
  await pass(1000);
  expect([state(0), state(1), state(2)]).toEqual(['', '', '']);

  const player = server.player(GlobalData.selfRoleVo.uid)!;
  const product = Object.values(BaseVipMallList.list).find(({ act_id }) => act_id === ActType.LevelFund)!;
  App.Socket.send({ c: P.PAY_TRADE_UP, a: product.mall_id });
  await until(() => player.data.orders?.[product.mall_id]);
  server.paid(player.data.orders![product.mall_id]!, 'store');
  await until(() => state(1) === 'ready');
  expect([state(0), state(2), find('LevelFundPanel.buyBtn')?.visible]).toEqual(['ready', '', false]);

  // The payment has raised the VIP level, too.
  await until(() => game.views().includes('VipUpView'));
  App.ViewManager.close(ViewConst.VipUpView);
  await pass(500);
  const { diamonds } = player.data;
  // What else a payment opens may stand before it.
  const claim = find(`${row(1)}.getBtn`)!;
  for (let taps = 0; taps < 2; taps += 1) claim.dispatchEventWith(TouchEvent.TAP);
  await until(() => state(1) === 'done');
  expect([player.data.diamonds - diamonds, state(0)]).toEqual([500, 'ready']);
});
