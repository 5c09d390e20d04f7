import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { DAY } from '#server/days';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const WINDOW = 'HeroRoadMainView';

test('the road leads from the town to its tasks, and pays for them one after the other', async () => {
  game = await startGame({ start: { level: 40, stage: 60 } });
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  const own = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  own.data.created -= 14 * DAY;
  App.ActData.showActListReq();
  await until(() => find('MainIconView.heroRoadBtn')?.stage, 'its icon');
  own.did('market', 4);
  const redPoint = () => App.ActData.findActId(913) && (find('MainIconView.heroRoadBtn') as { icon?: unknown }).icon;
  await until(redPoint, 'its red point');
  const enter = async () => {
    await pass(1000);
    tap('MainIconView.heroRoadBtn');
    await until(() => find(`${WINDOW}.cellList[0].getBtn`)?.stage);
    await pass(500);
  };
  await enter();
  tap(`${WINDOW}.tabGroup[1]`);
  await until(() => text(`${WINDOW}.cellList[0].numTxt`) === '3/3');
  await pass(300);
  tap(`${WINDOW}.cellList[0].getBtn`);
  tap(`${WINDOW}.oneKeyBtn`);
  await until(() => views().includes('CommonPrizeView'));
  await pass(3000);
  tap('CommonPrizeView.confirmBtn');
  // The next task has come with its own count.
  await until(() => text(`${WINDOW}.cellList[0].numTxt`) === '4/10', 'the next task');
  expect([own.data.claims?.[913]?.taken, redPoint()]).toEqual([[2011], '']);
  await pass(600);
  tap(`${WINDOW}.cellList[0].getBtn`);
  await until(() => views().includes('MarketView') && !views().includes(WINDOW), 'the market');
  App.ControllerManager.close('MarketController');
  await enter();
  tap(`${WINDOW}.closeBtn`);
  await until(() => !views().includes(WINDOW));
  expect(find('MainIconView')?.visible).toBe(true);
});
