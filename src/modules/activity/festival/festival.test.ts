import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseActivityItemsList } from '#data/tables';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import { barAt } from './FestivalFigures';
import { EXCHANGE, FIGURES, PACKS, SHOP } from './replies';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game?.end());

const VIEW = 'FestivalMainView';

/** The festival, entered from the town by a player with this many snowballs. */
async function enter(rewards: object) {
  game = await startGame({ start: { level: 30, stage: 5, rewards } });
  const server = await game.server.game();
  server.switches.events = [FIGURES, EXCHANGE, SHOP, PACKS];
  await game.login();
  await game.until(() => game.find('MainIconView.fesBtn')?.stage);
  await game.pass(1500);
  game.tap('MainIconView.fesBtn');
  await game.until(() => game.text(`${VIEW}.nanGua0`) === '0/20');
  await game.pass(500);
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  const figure = (at: number) => game.find(`${VIEW}.nangua${at}`) as Node & { children: { effG: Node }[] };
  const touch = (type: string, at = 0) => figure(at).children.at(-1)!.effG.dispatchEventWith(type, true);
  /** Taps as fast as the figure takes them. */
  const hit = async (times: number, at = 0): Promise<void> => {
    for (let one = 0; one < times; one += 1) {
      touch(TouchEvent.BEGIN, at);
      touch(TouchEvent.END, at);
      touch(TouchEvent.TAP, at);
      // oxlint-disable-next-line no-await-in-loop -- one after the other
      await game.pass(340);
    }
  };
  return { ...game, switches: server.switches, player, touch, hit };
}

test('each snowball is thrown once, whatever becomes of its report', async () => {
  const { player, switches, hit, touch, until, pass, text, tap } = await enter({ p: { 290: 30 } });
  const hits = () => Object.values(player.data.festival?.hits ?? {}).reduce((sum, one) => sum + one, 0);

  // Its answer takes long: the other figure must not have it reported again.
  switches.behave(P.ACTIVITYBOSS_ATTACKEASTEREGG_UP, { delay: 100, times: 1 });
  await hit(3);
  expect([text(`${VIEW}.nanGua0`), text(`${VIEW}.prop1`)]).toEqual(['3/20', '27']);
  await hit(1, 1);
  await hit(1, 1);
  await until(() => hits() >= 3 && player.count('p', 290) <= 27);
  await pass(2500);
  expect(30 - player.count('p', 290)).toBe(hits());
  expect(text(`${VIEW}.nanGua0`)).toBe('3/20');

  // A refusal leaves the figures as they are, ready for more.
  const before = hits();
  switches.behave(P.ACTIVITYBOSS_ATTACKEASTEREGG_UP, { refuse: 30_001, times: 1 });
  await hit(2);
  await until(() => text(`${VIEW}.nanGua0`) === '3/20');
  await until(() => text(`${VIEW}.prop1`) === String(player.count('p', 290)));

  // What was thrown while the line was down is told once it is back.
  await hit(2);
  game.drop();
  await pass(500);
  expect(hits()).toBe(before);
  await until(() => hits() === before + 2);
  await until(() => text(`${VIEW}.nanGua0`) === '5/20');

  // A finger that stays down goes on throwing until the figure is full, and out comes a prize.
  touch(TouchEvent.BEGIN);
  await until(() => game.find('CommonPrizeView.confirmBtn'));
  touch(TouchEvent.END);
  expect([hits() - before, player.count('p', 290)]).toEqual([17, 30 - hits()]);
  await until(() => text(`${VIEW}.nanGua0`) === '0/20');
  await pass(600);
  tap('CommonPrizeView.confirmBtn');
  await pass(1500);

  // A snowball that wasn't reported yet goes out on leaving: none is lost.
  await hit(1);
  tap(`${VIEW}.closeBtn`);
  await until(() => !game.views().includes(VIEW));
  await pass(500);
  expect([hits() - before, player.count('p', 290)]).toEqual([18, 30 - hits()]);
});

test('a chest opens at its score, and the stalls take sweets and diamonds', async () => {
  const { player, switches, until, pass, text, tap, find } = await enter({ d: 20_000, p: { 291: 30 } });
  const [figure] = Object.values(BaseActivityItemsList.list).filter((row) => Number(row.act_id) === FIGURES);
  player.data.festival!.hits = { [figure!.act_item_id]: 100 };

  // Snowballs are bought where they are missing; a refusal leaves the button alive.
  tap(`${VIEW}.addBtn`);
  await pass(800);
  tap('FestivalBuyView.add10Btn');
  switches.behave(P.MAIN_MALLBUY_UP, { refuse: 30_001, times: 1 });
  tap('FestivalBuyView.buyBtn');
  await pass(500);
  tap('FestivalBuyView.buyBtn');
  await until(() => text(`${VIEW}.prop1`) === '11');
  expect(player.count('p', 290)).toBe(11);

  game.drop();
  await game.untilBack();
  await until(() => text(`${VIEW}.scoreTxt`) === '100');
  await pass(500);
  const { diamonds } = player.data;
  tap(`${VIEW}.awardList[0]`);
  await until(() => player.data.festival!.chests.length === 1);
  expect(player.data.diamonds - diamonds).toBe(200);
  await until(() => find('CommonPrizeView.confirmBtn'));
  await pass(800);
  tap('CommonPrizeView.confirmBtn');
  await pass(1500);

  const buy = async (row: string): Promise<void> => {
    await until(() => find(row));
    await pass(500);
    tap(row);
    await until(() => find('YesOrNoAlert.yesBtn'));
    await pass(500);
    tap('YesOrNoAlert.yesBtn');
    await until(() => find('CommonPrizeView.confirmBtn'));
    await pass(800);
    tap('CommonPrizeView.confirmBtn');
    await pass(1500);
  };
  tap(`${VIEW}.tab1`);
  await buy(`${VIEW}.actList1[0].exchangeBtn`);
  expect([player.count('p', 291), text(`${VIEW}.prop2`), text(`${VIEW}.actList1[0].limitLab`)]).toEqual([
    18,
    '18',
    '19 left',
  ]);
  tap(`${VIEW}.tab2`);
  await buy(`${VIEW}.actList2[0].buyBtn`);
  expect([player.count('p', 290), text(`${VIEW}.actList2[0].limitLab`)]).toEqual([21, '9 left']);

  // It ends while the player is shopping: the exchange stays.
  switches.events = [];
  App.ActData.showActListReq();
  await until(() => !find(`${VIEW}.tab2`)?.visible);
  expect([find(`${VIEW}.act1`)?.visible, find(`${VIEW}.act2`)?.visible]).toEqual([true, false]);
});

test('the bar stands at the chest whose score is reached', () => {
  expect([0, 50, 450, 550, 1000, 4000].map((score) => Math.round(barAt(score)))).toEqual([0, 83, 667, 750, 1000, 1000]);
});
