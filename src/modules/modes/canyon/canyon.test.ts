import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import type { ActVo } from '#data/ActVo';
import { ViewConst } from '#data/ViewConst';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import { CanyonBoard } from './CanyonBoard';
import type { CanyonExplorePanel } from './CanyonExplorePanel';
import type { CanyonTenPrizeView } from './CanyonTenPrizeView';

let game: Awaited<ReturnType<typeof startGame>> | undefined;
afterEach(async () => {
  await game?.end();
  game = undefined;
});

const [MAP, COIN, PIECE] = [115, 116, 120];
const PANEL = 'CanyonExplorePanel';

/** From the town to the canyon's tab, on the first day on which it runs. */
async function enter(things: Record<number, number>) {
  const one = (game = await startGame({ start: { level: 30, stage: 40, rewards: { p: things } } }));
  await one.login();
  const server = await one.server.game();
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  player.data.created -= 21 * 86_400;
  App.ActData.showActListReq();
  await one.until(() => one.find('MainIconView.timeBtn')?.stage);
  await one.pass(1500);
  one.tap('MainIconView.timeBtn');
  await one.pass(1000);
  const tabs = (one.find('TimeLimitActMainView.cellList1') as Group).children as (Node & { vo?: ActVo })[];
  one.tap(`TimeLimitActMainView.cellList1[${tabs.findIndex(({ vo }) => vo?.m_act_id === ActType.CanyonExplore)}]`);
  await one.until(() => one.find(`${PANEL}.oneBtn`));
  await one.pass(1000);
  const panel = () => one.find(PANEL) as CanyonExplorePanel;
  const rub = (...covers: (1 | 2 | 3 | 4 | 5 | 6)[]): void => {
    const send = (type: string, x = 0, y = 0) => panel().dispatchEvent(new TouchEvent(type, 1, x, y));
    send(TouchEvent.BEGIN);
    for (const cover of covers) {
      const { x, y } = panel()[`step${cover}`].localToStage(20, 20);
      send(TouchEvent.MOVE, x, y);
    }
    send(TouchEvent.END);
  };
  const closePrize = async (): Promise<void> => {
    await one.until(() => one.find('CommonPrizeView.confirmBtn'));
    await one.pass(800);
    one.tap('CommonPrizeView.confirmBtn');
    await one.until(() => !one.find('CommonPrizeView'));
  };
  return { ...one, switches: server.switches, player, panel, rub, closePrize };
}

test('a map leads over the board and pays once, also when the window was closed on the way', async () => {
  const { player, switches, panel, rub, closePrize, tap, text, find, until, pass } = await enter({ [MAP]: 12 });
  switches.behave(P.ACTIVITY_LOTTERY_UP, { refuse: 30_001, times: 1 });
  tap(`${PANEL}.oneBtn`);
  await pass(500);
  rub(1, 2, 3);
  for (const button of ['oneBtn', 'oneBtn', 'tenBtn']) tap(`${PANEL}.${button}`);
  await until(() => panel().stepGroup.visible);
  expect([player.count('p', MAP), text(`${PANEL}.treasureMap`), panel().maks1.visible]).toEqual([11, '11', true]);
  expect(find('CanyonTenPrizeView')).toBeFalsy();

  App.ControllerManager.close('WonderfulActController');
  App.ControllerManager.open('WonderfulActController', [1, ActType.CanyonExplore]);
  await until(() => find(PANEL) && panel().stepGroup.visible);
  rub(2, 4);
  rub(1, 3);
  await until(() => panel().prizeGroup.visible);
  switches.behave(P.ACTIVITY_GOTPRIZES_UP, { refuse: 30_001, times: 1 });
  rub(4, 5, 6);
  await pass(1500);
  expect(player.data.treks).toHaveLength(1);
  // Nobody needs to touch anything for the next try.
  await closePrize();
  expect([player.data.treks, panel().btnGroup.visible]).toEqual([[], true]);
  expect(player.count('p', COIN)).toBeGreaterThan(5);
});

test('ten maps at once, and a wheel for pieces of maps', async () => {
  const { player, switches, closePrize, tap, text, find, until, pass } = await enter({ [MAP]: 20, [PIECE]: 20 });
  const goal = text(`${PANEL}.desTxt`);
  tap(`${PANEL}.tenBtn`);
  const view = () => find('CanyonTenPrizeView') as CanyonTenPrizeView | null;
  await until(() => view()?.isClose);
  expect([view()!.listG.numChildren, player.count('p', MAP), player.data.treks]).toEqual([11, 10, []]);
  tap('CanyonTenPrizeView.confirmBtn');
  await until(() => !view());
  await until(() => text(`${PANEL}.desTxt`) !== goal);

  // Ten that were paid for before the game was closed are told, too.
  player.data.treks = Array.from({ length: 10 }, () => ({ walk: 1, bonus: [1, 1, 1], prizes: [] }));
  App.ControllerManager.close('WonderfulActController');
  App.ControllerManager.open('WonderfulActController', [1, ActType.CanyonExplore]);
  await until(() => find('CommonPrizeView'));
  expect([player.data.treks, text('CommonPrizeView')]).toEqual([[], expect.stringContaining('30')]);
  await closePrize();

  const before = player.count('p', PIECE);
  App.ViewManager.open(ViewConst.CanyonWheelView);
  await pass(1500);
  tap('CanyonWheelView.oneBtn');
  await closePrize();
  expect(player.count('p', PIECE)).toBe(before - 10);
  await until(() => text('CanyonWheelView.mapFragments') === `${before - 10}/10`);
  // Whoever leaves before the answer comes still reads what was won.
  await pass(3000);
  switches.behave(P.ACTIVITYBOSS_SHOWSCRATCHDIALDRAW_UP, { delay: 500, times: 1 });
  tap('CanyonWheelView.oneBtn');
  App.ViewManager.close(ViewConst.CanyonWheelView);
  await closePrize();
});

test('steps are walked in their order, one walk at a time, and no further than the last point', () => {
  const board = new CanyonBoard();
  expect([board.rub([1]), board.nextWalk()]).toEqual([[], null]);
  board.draw([3, 7, 5]);
  expect([board.rub([3, 4]), board.nextWalk()]).toEqual([[3], null]);
  board.rub([1]);
  expect(board.nextWalk()).toEqual({ from: 0, to: 3 });
  board.rub([2]);
  expect(board.nextWalk()).toBeNull();
  board.walkEnded();
  expect([board.nextWalk(), board.isScratch1]).toEqual([{ from: 3, to: 15 }, false]);
  board.walkEnded();
  expect([board.rub(new Set([4, 5, 6])), board.isDone]).toEqual([[4, 5, 6], true]);
  board.draw([9, 9, 9]);
  board.rub([1, 2, 3]);
  expect([board.isDone, board.nextWalk()]).toEqual([false, { from: 0, to: 20 }]);
});
