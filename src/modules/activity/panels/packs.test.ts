import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ViewConst } from '#data/ViewConst';
import type { Button } from '#engine/Button';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

/** Into the town, mostly in the second week of a season, and there to an event's tab in one of the windows. */
async function visit(event: number, { days = 21, window = 0 } = {}) {
  game = await startGame({ start: { level: 30, stage: 40 } });
  await game.login();
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  player.data.created -= days * 86_400;
  App.ActData.showActListReq();
  await game.until(() => game.find('MainIconView.wonderBtn')?.stage);
  await game.pass(1500);
  App.ControllerManager.open('WonderfulActController', [window, event]);
  await game.pass(1000);
  return player;
}
const button = (path: string) => game.find(path) as Button;
async function pay(path: string): Promise<void> {
  game.tap(path);
  await game.until(() => game.find('TestStoreView.payBtn'));
  await game.pass(500);
  game.tap('TestStoreView.payBtn');
  await game.until(() => game.views().includes('VipUpView'));
  App.ViewManager.close(ViewConst.VipUpView);
  await closePrize();
}

async function closePrize(): Promise<void> {
  await game.until(() => game.find('CommonPrizeView.confirmBtn'));
  await game.pass(500);
  game.tap('CommonPrizeView.confirmBtn');
  await game.until(() => !game.find('CommonPrizeView'));
}

test('a free pack of the week is taken once and goes below the others', async () => {
  const player = await visit(ActType.WeeklyBonus);
  const { tap, until } = game;
  const row = 'WeeklyBonusPanel.cellList1[0][0].buyBtn';
  await until(() => button(row)?.label === 'Free');
  const { diamonds } = player.data;
  tap(row);
  tap(row);
  await closePrize();
  expect([button(row).label, player.data.diamonds - diamonds]).toEqual(['$0.99', 50]);
});

test('the lucky pack is sold once, and first perks lead to their letter', async () => {
  await visit(ActType.OneYuanBuy);
  const { until, tap, pass } = game;
  await until(() => button('OneYuanActPanel.buyBtn')?.enabled);
  await pay('OneYuanActPanel.buyBtn');
  await until(() => !button('OneYuanActPanel.buyBtn').enabled);
  expect([button('OneYuanActPanel.buyBtn').label, game.text('OneYuanActPanel.tipsTxt')]).toEqual([
    'Sold Out',
    'Limit: 1/1',
  ]);
  tap('WonderfulActMainView.win.closeBtn');
  await until(() => !game.views().includes('WonderfulActMainView'));
  App.ControllerManager.open('WonderfulActController', [0, ActType.PrivilegeAct]);
  await until(() => button('PrivilegeActPanel.buyBtn')?.label);
  await pass(1000);
  await pay('PrivilegeActPanel.buyBtn');
  await until(() => game.find('YesOrNoAlert.yesBtn'));
  expect(game.text('PrivilegeActPanel.desc1')).toBe('Perk days left: 7');
  tap('YesOrNoAlert.yesBtn');
  await until(() => game.views().includes('EmailMainView'));
});

test('on tall phones the cards of perks are large, also when they are seen again', async () => {
  await visit(ActType.PrivilegeAct);
  App.ControllerManager.closeAll();
  App.StageUtils.getStage().setScreen(360, 800);
  App.ControllerManager.open('WonderfulActController', [0, ActType.PrivilegeAct]);
  await game.pass(1000);
  expect(game.find('PrivilegeActPanel.prizeList[0]')!.height).toBeGreaterThan(200);
});

test('a card is sold once, and its button says so at once', async () => {
  const player = await visit(ActType.NewYearCard, { days: 14, window: 1 });
  await game.until(() => button('BlackFridayCardPanel.buyBtn')?.enabled);
  const essence = player.count('p', 1);
  await pay('BlackFridayCardPanel.buyBtn');
  await game.until(() => !button('BlackFridayCardPanel.buyBtn').enabled);
  expect([button('BlackFridayCardPanel.buyBtn').label, player.count('p', 1) - essence]).toEqual(['Sold Out', 88_000]);
});

test('the top-up ladder leads to the store, which leads back to it', async () => {
  await visit(ActType.TimeRecharge, { window: 1 });
  const { until, tap, pass, text, views } = game;
  const row = 'TimeActRechargePanel.cellList1[0][0]';
  await until(() => button(`${row}.goBtn`)?.visible);
  expect([text(`${row}.titleTxt`), text(`${row}.progressTxt`)]).toEqual(['Top up $1', '0/1']);
  tap(`${row}.goBtn`);
  await until(() => game.find('VipMainView.closeBtn')?.stage);
  expect(views()).not.toContain('TimeLimitActMainView');
  await pass(1000);
  tap('VipMainView.closeBtn');
  await until(() => game.find('TimeActRechargePanel')?.stage);
});

test('a great pack is bought among the limited events, once in a run', async () => {
  const player = await visit(ActType.GreatBonus, { window: 1 });
  const row = 'GreatBonusPanel.cellList1[0][0].buyBtn';
  await game.until(() => button(row)?.enabled);
  const { diamonds } = player.data;
  await pay(row);
  await game.until(() => !button(row).enabled);
  expect([player.data.diamonds - diamonds, button('GreatBonusPanel.cellList1[1][0].buyBtn').enabled]).toEqual([
    60,
    true,
  ]);
});
