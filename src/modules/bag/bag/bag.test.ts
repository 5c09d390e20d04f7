import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { BagEntry } from '#data/BagData';
import { ResType } from '#data/enums';
import type { PrizeVo } from '#data/PrizeVo';
import { ViewConst } from '#data/ViewConst';
import type { List } from '#engine/List';
import { DAY } from '#server/days';
import { loadTables } from '#server/game/tables';
import { startGame } from '#tests/driver/game';
import { arrange } from './bagOrder';

let game: Awaited<ReturnType<typeof startGame>> | null = null;
afterEach(async () => {
  await game?.end();
  game = null;
});

test('each tab has its order, and a quality leaves out the others', () => {
  loadTables();
  const ids = (type: number, list: number[], quality = 0) =>
    arrange(
      list.map((id): BagEntry => [id, 1]),
      type,
      quality,
    ).shown.map(([id]) => id);
  // Skins, then what may become several heroes, then by quality.
  expect(ids(ResType.Fragment, [433, 502, 500_001, 20])).toEqual([500_001, 20, 502, 433]);
  expect(ids(ResType.Fragment, [433, 502, 20], 5)).toEqual([502]);
  expect(ids(ResType.Equipment, [1, 19, 18])).toEqual([19, 18, 1]);
});

test('fragments become a hero, and what is sold becomes gold', async () => {
  game = await startGame({ start: { level: 5, stage: 5, rewards: { c: { 433: 30 }, i: { 19: 4 } } } });
  await game.login();
  const { until, pass, tap, text, find } = game;
  await until(() => find('MainView.bagBtn'));
  await pass(1000);
  tap('MainView.bagBtn');
  await until(() => find('BagMainView'));
  await pass(1000);

  const show = async (tab: number, list: string) => {
    tap(`BagMainView.tabC[${tab}]`);
    await until(() => find(`BagMainView.${list}[0]`));
    await pass(500);
    tap(`BagMainView.${list}[0]`);
    await until(() => find('BagTipsView'));
    await pass(1000);
  };
  await show(1, 'cellList2');
  expect(text('BagTipsView.countTxt')).toBe('Owned: 30');
  const heroes = App.HeroData.indexArr.length;
  tap('BagTipsView.composeBtn');
  await until(() => App.HeroData.indexArr.length === heroes + 1);
  await until(() => find('CommonPrizeView.confirmBtn'));
  await pass(500);
  tap('CommonPrizeView.confirmBtn');
  await pass(1000);
  expect(App.BagData.checkFragment()).toBe(false);

  await show(2, 'cellList1');
  tap('BagTipsView.sellBtn');
  await until(() => find('BagSellView'));
  await pass(500);
  const { gold } = GlobalData.selfRoleVo;
  const price = Number(text('BagSellView.priceTxt'));
  tap('BagSellView.okBtn');
  await until(() => GlobalData.selfRoleVo.gold === gold + price);
  await pass(300);
  expect([price > 0, find('BagTipsView')?.stage ?? null, find('BagMainView.nothing')?.visible]).toEqual([
    true,
    null,
    true,
  ]);

  // Beside the artifacts lies the album of all of them, once each. It opens on every quality.
  const album = (): PrizeVo[] => [...(find('BagArtifactPreView.list') as List<PrizeVo>).collection!.source];
  const openAlbum = async (): Promise<number> => {
    tap('BagMainView.artifactBtn');
    await until(() => find('BagArtifactPreView.list[0]'));
    await pass(1000);
    return album().length;
  };
  tap('BagMainView.tabC[3]');
  await pass(500);
  const count = await openAlbum();
  expect(new Set(album().map((vo) => vo.res_no)).size).toBe(count);
  tap('BagArtifactPreView.qualityC[3]');
  expect(new Set(album().map((vo) => vo.quality))).toEqual(new Set([4]));
  tap('BagArtifactPreView.win.closeBtn');
  await until(() => !find('BagArtifactPreView'));
  expect(await openAlbum()).toBe(count);
});

test('of a pack the player takes as many as it allows, and a refusal leaves the choice open', async () => {
  game = await startGame({ start: { level: 5, stage: 5, rewards: { p: { 20_004: 2 } } } });
  await game.login();
  const { until, pass, tap, text, find, server } = game;
  await until(() => find('MainView.bagBtn'));
  await pass(1000);
  tap('MainView.bagBtn');
  await until(() => find('BagMainView.cellList1[0]'));
  await pass(1000);
  const pack = () => App.BagData.getNumsInBag(ResType.Prop, 20_004);
  const at = Object.values(App.BagData.props).length;
  for (let row = 0; row < at && !find('BagSelectView')?.stage; row += 1) {
    // oxlint-disable no-await-in-loop -- one after the other
    tap(`BagMainView.cellList1[${row}]`);
    await until(() => find('BagTipsView'));
    await pass(1000);
    if (find('BagTipsView.useBtn')?.visible) tap('BagTipsView.useBtn');
    else App.ViewManager.close(10_065);
    await pass(1000);
    // oxlint-enable no-await-in-loop
  }
  const choice = () => text('BagSelectView.okBtn').replace(/.*\(/, '(');
  const seen = [choice()];
  for (const offer of [0, 1, 2, 3, 1, 3]) {
    tap(`BagSelectView.list[${offer}]`);
    seen.push(choice());
  }
  // The fourth finds no place before the second has left.
  expect(seen).toEqual(['(0/3)', '(1/3)', '(2/3)', '(3/3)', '(3/3)', '(2/3)', '(3/3)']);

  (await server.game()).switches.behave(14_605, { refuse: 1, payload: {}, times: 1 });
  tap('BagSelectView.okBtn');
  await pass(1000);
  expect([find('BagSelectView')?.stage !== undefined, pack()]).toEqual([true, 2]);
  // The answer takes its time: a second tap opens no second pack.
  (await server.game()).switches.behave(14_605, { delay: 1000, times: 1 });
  tap('BagSelectView.okBtn');
  await pass(1000);
  tap('BagSelectView.okBtn');
  await until(() => !find('BagSelectView'));
  await pass(500);
  expect(pack()).toBe(1);
});

test('what an event takes tells how long that still runs, or when it begins', async () => {
  const [CRACKER, MAP] = [31, 115];
  game = await startGame({ start: { level: 30, stage: 40, rewards: { p: { [CRACKER]: 1, [MAP]: 1 } } } });
  await game.login();
  const { until, pass, find, text, server } = game;
  const player = (await server.game()).player(GlobalData.selfRoleVo.uid)!;
  const told = async (day: number, prop: number): Promise<string> => {
    player.data.created -= day * DAY;
    App.ActData.showActListReq();
    await pass(500);
    App.ViewManager.open(ViewConst.BagTipsView, [[prop, 1], ResType.Prop]);
    await until(() => text('BagTipsView.timeTxt'));
    return text('BagTipsView.timeTxt');
  };
  App.ControllerManager.open('BagController');
  await until(() => find('BagMainView.cellList1[0]'));
  // In the canyon's week, and in the one before the bosses'.
  expect(await told(22, MAP)).toMatch(/^Ends in \d d$/);
  expect(await told(7, CRACKER)).toMatch(/^Starts in \d d$/);
});
