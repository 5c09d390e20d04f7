import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseActivityItemsList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import type { BlackNewMarketItem } from './BlackNewMarketItem';

const DAY = 86_400;
const WINDOW = 'NewYearsDayView';
const [MARKET, SCROLL] = [ActType.BlackNewMarketAct, 5];

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

/** Into the town on one of the player's days, and from there to the fair. */
async function visit(ownDay: number) {
  game = await startGame({ start: { level: 30, stage: 40 } });
  await game.login();
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  player.data.created -= (ownDay - 1) * DAY;
  player.did('dailyTask', 20);
  player.did('arenaFight', 15);
  App.ActData.showActListReq();
  await game.until(() => game.find('MainIconView.newYearBtn')?.stage);
  await game.pass(1500);
  game.tap('MainIconView.newYearBtn');
  await game.until(() => game.find(`${WINDOW}.childGroup[0].cellList1[0]`));
  return player;
}
const button = (path: string) => game.find(path) as Button;
const tabs = () => (game.find(`${WINDOW}.cellList1`) as Group).children.map((tab) => (tab as Button).label);
const rowsOf = (panel: string) =>
  (game.find(`${panel}.cellList1`) as Group).children.map((holder) => (holder as Group).children[0] as never);
const titles = () => rowsOf('BlackFridayMissonPanel').map((row: { titleTxt: { text: string } }) => row.titleTxt.text);
async function closePrize(): Promise<void> {
  await game.until(() => game.find('CommonPrizeView.confirmBtn'));
  await game.pass(500);
  game.tap('CommonPrizeView.confirmBtn');
  await game.until(() => !game.find('CommonPrizeView'));
}

test('a visit to the fair: two tasks are claimed, a scroll and the pack are bought', async () => {
  const player = await visit(15);
  const { until, pass, tap, text } = game;
  expect(tabs()).toEqual(['Tasks', 'New Year Pack', 'Market']);
  const dot = () => button(`${WINDOW}.btn1`).part('dianImg')!.visible;
  const first = titles().slice(0, 2);
  expect([first, dot()]).toEqual([['Finish 20 daily tasks', 'Fight 15 times in the arena'], true]);

  const scrolls = player.count('p', SCROLL);
  for (const left of [true, false]) {
    tap('BlackFridayMissonPanel.cellList1[0][0].getBtn');
    tap('BlackFridayMissonPanel.cellList1[0][0].getBtn');
    await closePrize();
    expect(dot()).toBe(left);
  }
  // What was claimed last stands last.
  expect([titles().slice(-2), player.count('p', SCROLL) - scrolls]).toEqual([first, 1]);

  tap(`${WINDOW}.btn3`);
  const scroll = 'BlackNewFridayMarketPanel.cellList1[2][0]';
  await until(() => text(`${scroll}.titleTxt`) === 'Buy Limit: 5');
  player.give({ d: 1000 });
  App.BagData.req10207();
  await pass(1000);
  const { diamonds } = player.data;
  tap(`${scroll}.buyBtn`);
  await until(() => game.find('YesOrNoAlert.yesBtn'));
  await pass(500);
  tap('YesOrNoAlert.yesBtn');
  await closePrize();
  expect([text(`${scroll}.titleTxt`), button(`${scroll}.buyBtn`).enabled]).toEqual(['Buy Limit: 4', false]);
  expect([diamonds - player.data.diamonds, player.count('p', SCROLL) - scrolls]).toEqual([200, 2]);
  // What was sold out on another device is refused, and then stands last.
  const wareAt = (at: number) => (rowsOf('BlackNewFridayMarketPanel').at(at) as unknown as BlackNewMarketItem).vo!.mID;
  const ware = wareAt(0);
  player.data.packs![MARKET]!.bought[ware] = 5;
  tap('BlackNewFridayMarketPanel.cellList1[0][0].buyBtn');
  await until(() => game.find('YesOrNoAlert.yesBtn'));
  await pass(500);
  tap('YesOrNoAlert.yesBtn');
  await until(() => wareAt(-1) === ware);

  tap(`${WINDOW}.btn2`);
  await until(() => button('BlackFridayActPanel.buyBtn')?.enabled);
  await pass(500);
  tap('BlackFridayActPanel.buyBtn');
  await until(() => game.find('TestStoreView.payBtn'));
  await pass(500);
  tap('TestStoreView.payBtn');
  await until(() => button('BlackFridayActPanel.buyBtn').label === 'Sold Out');
  // The payment has raised the VIP level, too.
  await until(() => game.views().includes('VipUpView'));
  App.ViewManager.close(ViewConst.VipUpView);
  await closePrize();
  tap(`${WINDOW}.backBtn`);
  await until(() => !game.views().includes(WINDOW));
});

test('for two days more the tasks alone stay, and the server sells nothing that it should not', async () => {
  const player = await visit(22);
  expect(tabs()).toEqual(['Tasks']);
  player.data.created += DAY;
  player.give({ d: 10_000 });
  const goods = Object.values(BaseActivityItemsList.list).filter(({ act_id }) => Number(act_id) === MARKET);
  const forVips = goods.find((row) => row.act_item_condition_min > 0)!;
  const few = goods.find((row) => row.act_item_condition_min === 0)!;
  const { diamonds } = player.data;
  for (const { act_item_id: aiid } of [forVips, ...Array.from({ length: 7 }, () => few)])
    App.Socket.send({ c: P.ACTIVITY_DIAMONDBUY_UP, aid: MARKET, aiid });
  await game.until(() => player.data.diamonds <= diamonds - 5 * 120);
  await game.pass(1000);
  expect(diamonds - player.data.diamonds).toBe(5 * 120);
});
