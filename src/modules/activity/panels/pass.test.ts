import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import type { PrizeRow } from '#ui/cells/PrizeRow';
import { startGame } from '#tests/driver/game';

const MONTH = 6;

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('the pass tells each of its rewards once, however often one looks, and is bought there', async () => {
  game = await startGame({ start: { level: 40, stage: 60 } });
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  await until(() => find('MainIconView.monthBtn')?.stage);
  await pass(1500);
  App.ControllerManager.open('WonderfulActController', [MONTH, ActType.MonthActPermit]);
  const UNLOCK = 'MonthActPermitPanel.unlockBtn';
  await until(() => find(UNLOCK)?.visible);
  await pass(600);
  const count = () => [1, 2].map((at) => (find(`BuyPermitMainView.cellList${at}`) as PrizeRow).rewards.length);
  const look = async (): Promise<number[]> => {
    tap(UNLOCK);
    await until(() => views().includes('BuyPermitMainView'));
    // Before the server has told the price nothing can be bought.
    expect([find('TestStoreView'), count()]).toEqual([null, [0, 0]]);
    await until(() => /\d/.test(text('BuyPermitMainView.buyBtn')));
    await pass(600);
    return count();
  };
  const first = await look();
  expect([first[0], (first[1] ?? 0) > 2]).toEqual([1, true]);
  tap('BuyPermitMainView.closeBtn');
  await until(() => !views().includes('BuyPermitMainView'));
  await pass(300);
  expect(await look()).toEqual(first);
  tap('BuyPermitMainView.buyBtn');
  expect(views()).not.toContain('BuyPermitMainView');
  await until(() => find('TestStoreView.payBtn'));
  await pass(500);
  tap('TestStoreView.payBtn');
  await until(() => find(UNLOCK)?.visible === false);
  expect(player.data.packs?.[ActType.MonthActPermit]?.bought).toEqual({ 90081: 1 });
});
