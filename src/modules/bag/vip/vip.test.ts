import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import type { Purchase } from '#data/BagData';
import type { Node } from '#engine/Node';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import { storeProducts } from './products';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

type Button = Node & { enabled: boolean };
const role = async () => (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;

async function enter(start: object): Promise<void> {
  game = await startGame({ start: { level: 30, stage: 20, ...start } });
  await game.login();
  await game.until(() => game.find('MainIconView.currVipBtn')?.stage);
  await game.pass(1500);
}
/** The window of what was received comes over everything. */
async function readPrizes(): Promise<void> {
  await game.until(() => game.find('CommonPrizeView.confirmBtn'));
  await game.pass(500);
  game.tap('CommonPrizeView.confirmBtn');
  await game.pass(500);
}

test('diamonds are paid for, refused, or come with the next login, each once', async () => {
  await enter({ vip: 3 });
  const { until, pass, tap } = game;
  const { data } = await role();
  const before = data.diamonds;
  tap('TopHeadPanel.diamondAddBtn');
  const PACK = 'VipMainView.cellList1[2]';
  await until(() => game.find(PACK));
  await pass(500);
  const offered: string[] = [];
  const order = async (answer: string) => {
    await pass(1100);
    tap(`${PACK}.icon`);
    tap(`${PACK}.icon`);
    await until(() => game.find(`TestStoreView.${answer}`));
    await pass(500);
    offered.push(game.text('TestStoreView.prizeC'));
    tap(`TestStoreView.${answer}`);
    await until(() => !game.views().includes('TestStoreView'));
    await pass(1000);
    return data.diamonds - before;
  };
  expect(await order('win.closeBtn')).toBe(0);
  expect(await order('payBtn')).toBe(120);
  await until(() => (game.find(`${PACK}.doubleImg`) as Node | undefined)?.visible === false);
  expect(await order('loseBtn')).toBe(120);
  expect(offered).toEqual(['120', '120', '60']);
  App.SendEvent.dispatchEventWith('ACCOUNT_SWITCH');
  await pass(500);
  await game.login();
  await until(() => data.diamonds - before === 180);

  // What one account has bought once stays marked for its login, and not for the next account.
  const first = { mall_id: 3, double: 0 } as Purchase;
  const isDouble = (double: number) => {
    App.BagData.vipHistory = { 'margin.product.3': { ...first, double } };
    return storeProducts().offered[0]?.is_first_double;
  };
  expect([isDouble(1), isDouble(0), isDouble(1)]).toEqual([1, 0, 0]);
  GlobalData.dispose();
  expect(isDouble(1)).toBe(1);
});

test('the free gift of the own level is claimed once, and a payment opens its pack', async () => {
  await enter({ vip: 2 });
  const { until, untilFree, pass, tap, text, find } = game;
  tap('MainIconView.currVipBtn');
  await until(() => text('VipMainView.getBtn') === 'Claim');
  await untilFree('VipMainView.getBtn');
  tap('VipMainView.getBtn');
  tap('VipMainView.getBtn');
  await readPrizes();
  await until(() => text('VipMainView.getBtn') === 'Claimed' && text('VipMainView.getFreeTimeTxt').startsWith('6d'));
  tap('VipMainView.rightBtn');
  expect([
    text('VipMainView.getBtn'),
    text('VipMainView.buynBtn'),
    (find('VipMainView.buynBtn') as Button).enabled,
  ]).toEqual(['VIP3 Claim', 'VIP3 Unlock', false]);
  tap('VipMainView.leftBtn');
  tap('VipMainView.getFreeBtn0');
  await pass(500);
  tap('VipBuyView.buyBtn');
  await until(() => find('TestStoreView.payBtn'));
  await pass(500);
  tap('TestStoreView.payBtn');
  await until(() => text('VipMainView.buynBtn') === 'Sold Out' && !game.views().includes('VipBuyView'));
  await readPrizes();
  tap('VipMainView.closeBtn');
  await until(() => !game.views().includes('VipMainView'));
  expect(App.ControllerManager.getController('VipController')).toBeNull();
  // Other windows lead here without saying more.
  App.ControllerManager.open('VipController');
  await until(() => text('VipMainView.getBtn') === 'Claimed');
});

test("the prize that was claimed is marked, whichever stage is shown, and no other event's", async () => {
  await enter({ vip: 1 });
  const { until, pass, tap, find } = game;
  const player = await role();
  Object.assign(player.data, { achievements: [21], vipGifts: { 1: player.day }, products: { 4308: 1 } });
  App.ControllerManager.open('VipController', { viptime: 2 });
  const view = () =>
    find('VipMissionView') as unknown as { detailData: { status: number }[]; shown: number; currIndexState: number };
  await until(() => view()?.detailData.length === 5);
  await pass(500);
  const states = () => view().detailData.map(({ status }) => status);
  expect([view().shown, states()]).toEqual([2, [1, 0, 0, 0, 0]]);
  App.MessageCenter.dispatch(P.ACTIVITY_GOTPRIZES_DOWN, { aid: ActType.Sign, aiid: 91_101 });
  expect(states()[0]).toBe(1);
  App.MessageCenter.dispatch(P.ACTIVITY_GOTPRIZES_DOWN, { aid: ActType.VipMission, aiid: 91_101 });
  expect([states()[0], view().currIndexState]).toEqual([2, 0]);
  // To the perks and back.
  tap('VipMissionView.missionVip1.getBtn');
  await until(() => find('VipMainView.getBtn'));
  await pass(1000);
  tap('VipMainView.closeBtn');
  await until(() => game.views().includes('VipMissionView'));
});
