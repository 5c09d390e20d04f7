import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseVipMallList } from '#data/tables';
import type { Button } from '#engine/Button';
import { QudaoCons } from '#platform/QudaoCons';
import { DAY } from '#server/days';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const WINDOW = 'FirstChargeMainView';

/** Into the town on the third day, on which the first top-up is offered. */
async function visit() {
  game = await startGame({ start: { level: 30, stage: 40 } });
  await game.login();
  const { data } = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  data.created -= 2 * DAY;
  App.ActData.showActListReq();
  await game.until(() => game.find('MainIconView.noviceBtn')?.stage, 'its icon');
  await game.pass(1000);
  return data;
}
const button = (name: string) => game.find(`${WINDOW}.${name}`) as Button;

async function topUp(product: number): Promise<void> {
  App.PurchaseManager.PayForItem(BaseVipMallList.getInfo(product)!);
  await game.until(() => game.find('TestStoreView.payBtn'));
  await game.pass(500);
  game.tap('TestStoreView.payBtn');
  await game.until(() => !game.views().includes('TestStoreView'));
}

/** The window of what was received comes over everything. */
async function readPrizes(): Promise<void> {
  await game.until(() => game.find('CommonPrizeView.confirmBtn'));
  await game.pass(500);
  game.tap('CommonPrizeView.confirmBtn');
  await game.pass(500);
}

test('a first top-up brings its hero, and enough of them a gift a day', async () => {
  const data = await visit();
  const { tap, until, pass, views, text } = game;
  const heroes = () => Object.values(data.heroes).filter(({ role }) => role === 532).length;
  tap('MainIconView.noviceBtn');
  await until(() => button('getAwardBtn')?.label === 'Top Up');
  expect([text(`${WINDOW}.titleTxt`), heroes()]).toEqual(['First Top-Up', 0]);
  await pass(1000);
  // On to the store, and back.
  tap(`${WINDOW}.getAwardBtn`);
  tap(`${WINDOW}.getAwardBtn`);
  await until(() => views().includes('VipMainView'));
  await topUp(5);
  await until(() => heroes() === 1 && views().includes('VipUpView'));
  App.ControllerManager.close('VipUpController');
  await readPrizes();
  tap('VipMainView.closeBtn');
  await until(() => views().includes(WINDOW) && text(`${WINDOW}.titleTxt`) === 'Top-Up Gifts');
  await until(() => text(`${WINDOW}.desc0`) === 'Topped up: 68/98');
  expect([button('tab0').enabled, button('getAwardBtn3').enabled]).toEqual([false, true]);
  // The bar counts the same where prices are in dollars.
  const { quDao } = GlobalData;
  GlobalData.quDao = QudaoCons.TARNEL_OVERSEAS_CARN_2;
  App.ActData.showActListReq();
  await pass(500);
  expect(button('getAwardBtn3').enabled).toBe(true);
  GlobalData.quDao = quDao;

  // The bar is full, and the first day's gift there.
  await topUp(4);
  await until(() => !button('getAwardBtn3').enabled);
  await until(() => button('cellList[0].getAwardBtn')?.visible);
  await pass(1000);
  const { diamonds } = data;
  expect(heroes()).toBe(1);
  tap(`${WINDOW}.cellList[0].getAwardBtn`);
  tap(`${WINDOW}.cellList[0].getAwardBtn`);
  await readPrizes();
  expect([text(`${WINDOW}.cellList[0].getLab`), data.diamonds - diamonds]).toEqual(['Claimed', 0]);
  expect(Object.values(data.claims ?? {}).flatMap(({ taken }) => taken)).toEqual([20101]);
  tap(`${WINDOW}.closeBtn`);
  await until(() => !views().includes(WINDOW));
  // Whoever has no monthly card hears of it, once.
  await until(() => views().includes('BigMonthCardView'));
}, 60_000);
