import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType as A } from '#data/ActType';
import { ViewConst } from '#data/ViewConst';
import type { Button } from '#engine/Button';
import { startGame } from '#tests/driver/game';

const DAY = 86_400;
let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

/** Into the town on one of the player's days, and by its icon to the limited events. */
async function visit(day: number, start = {}) {
  game = await startGame({ start: { level: 40, stage: 60, ...start } });
  await game.login();
  const { until, pass, tap, find } = game;
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  player.data.created -= (day - 1) * DAY;
  App.ActData.showActListReq();
  await until(() => find('MainIconView.timeBtn')?.stage);
  await pass(1500);
  tap('MainIconView.timeBtn');
  await until(() => find('TimeLimitActMainView.cellList1[0]'));
  await pass(1000);
  return player;
}
const button = (path: string) => game.find(path) as Button;
/** Through the tabs to an event. */
async function choose(event: number): Promise<void> {
  App.ControllerManager.close('WonderfulActController');
  App.ControllerManager.open('WonderfulActController', [1, event]);
  await game.pass(1000);
}

test('gifts for levels come first, are taken once, and stay where they were', async () => {
  const player = await visit(5);
  const { until, tap, text, pass } = game;
  const row = (at: number) => `LevelGiftPackPanel.cellList1[${at}][0]`;
  await until(() => button(`${row(0)}.getBtn`)?.enabled);
  const { gold } = player.data;
  const scrolls = player.count('p', 5);
  for (let time = 0; time < 2; time += 1) tap(`${row(0)}.getBtn`);
  await until(() => game.views().includes('CommonPrizeView'));
  await pass(1000);
  tap('CommonPrizeView.confirmBtn');
  await until(() => !game.views().includes('CommonPrizeView'));
  expect([player.count('p', 5) - scrolls, player.data.gold - gold]).toEqual([1, 0]);
  expect([text(`${row(0)}.titleTxt`), button(`${row(0)}.getBtn`).enabled]).toEqual(['Reach level 10', false]);
  // The next visit shows it below those that are left.
  await choose(A.LevelGiftPack);
  await until(() => text(`${row(0)}.titleTxt`) === 'Reach level 20');
});

test('goals show how far one is, and a box costs its diamonds once', async () => {
  const player = await visit(22, { rewards: { d: 1000 } });
  const { until, tap, text, pass, find } = game;
  await choose(A.GiftBox);
  const row = 'GiftBoxPanel.cellList1[0][0]';
  await until(() => find(`${row}.operBtn`));
  const { diamonds } = player.data;
  tap(`${row}.operBtn`);
  await until(() => find('YesOrNoAlert.yesBtn'));
  await pass(500);
  tap('YesOrNoAlert.yesBtn');
  await until(() => game.views().includes('CommonPrizeView'));
  App.ViewManager.close(ViewConst.CommonPrizeView);
  await until(() => text(`${row}.titleTxt`) === 'Buy Limit: 1/3');
  expect(diamonds - player.data.diamonds).toBe(240);

  player.data.created -= 3 * DAY;
  player.did('arenaFight', 4);
  App.ActData.showActListReq();
  await choose(A.FridayActArena);
  const bar = (at: number) => text(`FridayActArenaPanel.cellList1[${at}][0].expBar`);
  await until(() => bar(1));
  expect([bar(0), bar(1)]).toEqual(['3/3', '4/8']);
});

test('the pack beside the wishes is sold once, and the hero of the days leads to the tavern', async () => {
  // The eighth week's last days, then the first day of the next season.
  const player = await visit(14 + 7 * 7 + 4);
  const { until, tap, text, pass, find, views } = game;
  await choose(A.FridayActCasino);
  const buy = 'FridayActCasinoPanel.buyBtn';
  await until(() => button(buy)?.enabled);
  expect([text('FridayActCasinoPanel.tipsTxt1'), text(`${buy}.labelDisplay`)]).toEqual(['0/1', '$9.99']);
  tap(buy);
  await until(() => find('TestStoreView.payBtn'));
  await pass(500);
  tap('TestStoreView.payBtn');
  await until(() => !button(buy).enabled);
  expect([text('FridayActCasinoPanel.tipsTxt1'), player.count('p', 7) > 0]).toEqual(['1/1', true]);

  await until(() => views().includes('VipUpView') && find('CommonPrizeView.confirmBtn'));
  for (const news of [ViewConst.VipUpView, ViewConst.CommonPrizeView]) App.ViewManager.close(news);
  player.data.created -= 4 * DAY;
  App.ActData.showActListReq();
  await pass(500);
  await choose(A.HeroSummon);
  await until(() => find('HeroSummonPanel.goBtn'));
  await pass(500);
  tap('HeroSummonPanel.goBtn');
  await until(() => views().includes('HeroSummonNewView'));
  expect(views()).not.toContain('TimeLimitActMainView');
});
