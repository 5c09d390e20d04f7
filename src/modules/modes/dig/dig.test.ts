import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ViewConst } from '#data/ViewConst';
import type { Button } from '#engine/Button';
import type { List } from '#engine/List';
import { TouchEvent } from '#engine/touch';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import { DigBoard } from './DigBoard';
import type { TreasureMainView } from './TreasureMainView';

let game: Awaited<ReturnType<typeof startGame>> | undefined;
afterEach(async () => {
  await game?.end();
  game = undefined;
});

const KEY = 38;
const VIEW = 'TreasureMainView';
const EVENTS = [ActType.TreasureDig, ActType.TreasureMission, ActType.TreasureGift];

/** To the dig: by its icon in the town, or at once by the invitation that greets whoever hasn't been there. */
async function enter(keys: number, isInvited: boolean) {
  const one = (game = await startGame({ start: { level: 30, stage: 5, rewards: { p: { [KEY]: keys } } } }));
  const server = await one.server.game();
  server.switches.events = EVENTS;
  await one.login();
  await one.until(() => one.find('SeaTreasureAlertView.goBtn'));
  await one.pass(800);
  one.tap(`SeaTreasureAlertView.${isInvited ? 'goBtn' : 'closeBtn'}`);
  if (!isInvited) {
    await one.until(() => !one.find('SeaTreasureAlertView'));
    await one.pass(1500);
    one.tap('MainIconView.treasureBtn');
  }
  await one.until(() => one.text(`${VIEW}.keyNumTxt`) === String(keys));
  await one.pass(500);
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  const view = one.find(VIEW) as TreasureMainView;
  const dig = (place: number): void =>
    one.tap(`${VIEW}.cellG[${view.cellG.children.indexOf(view.treasureCellArr[place - 1]!)}]`);
  const closePrize = async (): Promise<void> => {
    await one.until(() => one.find('CommonPrizeView.confirmBtn'));
    await one.pass(800);
    one.tap('CommonPrizeView.confirmBtn');
    await one.until(() => !one.find('CommonPrizeView'));
  };
  return { ...one, switches: server.switches, player, view, dig, closePrize };
}

test('a layer from the choice of its grand prize to the way down', async () => {
  const { player, switches, view, dig, closePrize, tap, text, find, until, pass } = await enter(40, false);
  dig(1);
  await until(() => find('TreasureSetGrandPrizeView.list[0]'));
  await pass(500);
  tap('TreasureSetGrandPrizeView.list[0]');
  tap('TreasureSetGrandPrizeView.sureBtn');
  await until(() => player.data.dig?.grand === 1);
  await until(() => view.treasureCellArr[0]?.isSetGrandPrize);
  await until(() => view.canClick);
  await pass(1000);

  // Quick taps on one place cost one key; a refused dig costs none and can be tried again.
  switches.behave(P.NEWDGFLOP_USERFLOP_UP, { refuse: 30_001, times: 1 });
  dig(36);
  await pass(500);
  expect([player.count('p', KEY), text(`${VIEW}.keyNumTxt`)]).toEqual([40, '40']);
  // So does one that the server never heard of.
  switches.behave(P.NEWDGFLOP_USERFLOP_UP, { silent: true, times: 1 });
  dig(36);
  await pass(9000);
  for (const place of [36, 36, 35]) dig(place);
  await until(() => text(`${VIEW}.keyNumTxt`) === '38');
  await pass(3000);
  expect([player.count('p', KEY), Object.keys(player.data.dig!.dug)]).toEqual([38, ['35', '36']]);

  for (let place = 34; place && !player.data.dig!.found; place -= 1) {
    dig(place);
    // oxlint-disable-next-line no-await-in-loop -- one after the other
    await pass(300);
  }
  const [found] = Object.entries(player.data.dig!.dug).find(([, [, isGrand]]) => isGrand)!;
  await closePrize();
  await pass(1500);
  dig(Number(found));
  await until(() => find('YesOrNoAlert.yesBtn'));
  await pass(500);
  tap('YesOrNoAlert.yesBtn');
  await until(() => find('TreasureNextView.sureBtn'));
  await pass(500);
  tap('TreasureNextView.sureBtn');
  await until(() => text(`${VIEW}.title`) === 'Layer 2');
  expect(player.data.dig).toMatchObject({ layer: 2, grand: 0, found: false, dug: {}, won: { 1: 1 } });
  await pass(1000);
  tap(`${VIEW}.closeBtn`);
  await until(() => !find(VIEW));
});

test('tasks and packs bring keys, and what was dug is there after a broken line', async () => {
  const { player, switches, closePrize, tap, text, find, until, pass, drop } = await enter(2, true);
  const beside = (window: string): void => {
    find(`${window}.bgImg`)!.dispatchEventWith(TouchEvent.TAP);
  };
  tap(`${VIEW}.missionBtn`);
  await until(() => find('TreasureMissionView.list[0].getBtn'));
  await pass(500);
  tap('TreasureMissionView.list[0].getBtn');
  tap('TreasureMissionView.list[0].getBtn');
  await closePrize();
  await until(() => text(`${VIEW}.keyNumTxt`) === '6');
  const { list } = find('TreasureMissionView') as unknown as { list: List<{ b: number }> };
  expect(list.collection?.itemAt(0)?.b).toBe(2);
  // What has changed while the line was broken is shown when it is back.
  for (const { taken } of Object.values(player.data.claims ?? {})) taken.length = 0;
  drop();
  await until(() => list.collection?.itemAt(0)?.b === 1);
  await pass(500);
  beside('TreasureMissionView');
  await until(() => !find('TreasureMissionView'));

  tap(`${VIEW}.giftbtn`);
  await until(() => find('TreasureGiftView.list[0].buyBtn'));
  await pass(500);
  expect(text('TreasureGiftView.list[0].limitTxt')).toBe('Buy Limit: 1/1');
  tap('TreasureGiftView.list[0].buyBtn');
  await until(() => find('TestStoreView.payBtn'));
  await pass(500);
  tap('TestStoreView.payBtn');
  await until(() => text(`${VIEW}.keyNumTxt`) === '10');
  expect((find('TreasureGiftView.list[0].buyBtn') as Button).enabled).toBe(false);
  App.ViewManager.close(ViewConst.VipUpView);
  await pass(500);
  if (find('CommonPrizeView.confirmBtn')) await closePrize();
  beside('TreasureGiftView');
  await until(() => !find('TreasureGiftView'));

  // The answer is lost with the line; the place is dug all the same.
  Object.assign(player.data.dig!, { grand: 1 });
  tap(`${VIEW}.closeBtn`);
  await until(() => !find(VIEW));
  await pass(1500);
  tap('MainIconView.treasureBtn');
  const again = () => find(VIEW) as TreasureMainView;
  await until(() => again()?.treasureCellArr[0]?.isSetGrandPrize);
  await pass(500);
  switches.behave(P.NEWDGFLOP_USERFLOP_UP, { delay: 3000, times: 1 });
  tap(`${VIEW}.cellG[20]`);
  await until(() => player.data.dig!.dug[21]);
  drop();
  await until(() => again().treasureCellArr[20]!.isDig);
  expect([text(`${VIEW}.keyNumTxt`), player.count('p', KEY)]).toEqual(['9', 9]);
});

test('what a tap means', () => {
  const board = new DigBoard();
  const show = (more: object): void => board.show({ a: 3, b: 2, c: 4, d: 0, e: 0, ...more });
  const taps = (...places: number[]): string[] => places.map((place) => board.tap(place));
  show({ c: 0 });
  expect(taps(1, 2)).toEqual(['choose', 'nothing']);
  // Two keys open two places, however many are tapped before the answers come.
  show({});
  expect(taps(5, 5, 6, 7)).toEqual(['dig', 'nothing', 'dig', 'nothing']);
  expect([5, 6].map((b) => board.uncover({ a: 3, b, c: 4, d: Number(b === 6), e: 1 }))).toEqual([true, true]);
  expect([...taps(5, 6, 7), board.keys, board.isFound]).toEqual(['nothing', 'goDown', 'noKey', 0, true]);
  expect(board.uncover({ a: 2, b: 9, c: 4, d: 0, e: 1 })).toBe(false);
  show({ a: 18, d: '{"3":[4,1]}' });
  expect(taps(3, 4)).toEqual(['bottom', 'dig']);
  board.refused();
  expect(taps(4)).toEqual(['dig']);
});
