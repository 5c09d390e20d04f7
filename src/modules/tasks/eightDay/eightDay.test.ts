import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ViewConst } from '#data/ViewConst';
import { DAY } from '#server/days';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const WINDOW = 'EightDayMainView';

test('packs are claimed and bought in the window that the town leads to', async () => {
  game = await startGame({ start: { level: 30, stage: 40, vip: 5 } });
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  const own = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  own.data.created -= 7 * DAY;
  App.ActData.showActListReq();
  await until(() => find('MainIconView.day8Btn')?.stage, 'its icon');
  await pass(1000);
  tap('MainIconView.day8Btn');
  const label = (pack: number) => text(`${WINDOW}.slot${pack}[0].getBtn`);
  await until(() => find(`${WINDOW}.slot3[0].getBtn`)?.stage && label(0) === 'Claim');
  await pass(1000);
  tap(`${WINDOW}.slot0[0].getBtn`);
  tap(`${WINDOW}.slot0[0].getBtn`);
  await until(() => label(0) === 'Claimed');
  await until(() => views().includes('CommonPrizeView'));
  await pass(3000);
  App.ViewManager.close(ViewConst.CommonPrizeView);
  await pass(600);
  // The small monthly card brings the third pack.
  tap(`${WINDOW}.slot2[0].getBtn`);
  await until(() => find('TestStoreView.payBtn'));
  await pass(500);
  tap('TestStoreView.payBtn');
  await until(() => label(2) === 'Claim', 'the pack');
  expect([label(1), label(3)]).toEqual(['Claim', 'Buy']);
  await until(() => !views().includes('TestStoreView'));
  await pass(600);
  // The packs end while they are looked at, and the week of top-ups begins.
  const tabs = () => ['giftGroup', 'rechargeGroup'].map((name) => find(`${WINDOW}.${name}`)?.visible);
  const list = (...lst: object[]) => App.ActData.showActListBack({ rh: 0, lst } as never);
  expect(tabs()).toEqual([true, false]);
  list({ a: ActType.QishiSummon, d: App.getServerTime() + DAY });
  expect(tabs()).toEqual([false, true]);
  list({ a: ActType.EightDay, d: App.getServerTime() + DAY });
  expect(tabs()).toEqual([true, false]);
  tap(`${WINDOW}.closeBtn`);
  await until(() => !views().includes(WINDOW));
});
