import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import type { List } from '#engine/List';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const CAMP = 'BootCampMainView';

test('a newcomer claims goals, bounties, boxes and packs, and finds the way back', async () => {
  game = await startGame({ start: { level: 20, stage: 12, rewards: { d: 5000 } } });
  const { until, pass, tap, text, find, views } = game;
  await game.login();
  const own = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  // The fourth day.
  own.data.created -= 3 * DAY;
  own.did('summon', 6);
  const tab = async (at: number) => {
    await pass(500);
    tap(`${CAMP}.tabGroup[${at}]`);
    await pass(500);
  };
  const dot = (part: string) => (find(`${CAMP}.${part}`) as { icon?: unknown } | undefined)?.icon;
  const closePrizes = async () => {
    await until(() => views().includes('CommonPrizeView'));
    await pass(3000);
    App.ViewManager.close(ViewConst.CommonPrizeView);
    await pass(300);
  };

  await until(() => find('MainIconView.bootCampBtn')?.visible, 'the way to the camp');
  App.Socket.send({ c: 10_203 });
  await until(() => GlobalData.bootCampIconData?.[0]?.days === 4, 'the news of the day');
  tap('MainIconView.bootCampBtn');
  await until(() => find(`${CAMP}.challengeList[0]`));
  await pass(500);
  expect([text(`${CAMP}.dayTxt`), text(`${CAMP}.progressTxt`), dot('tabGroup[0]')]).toEqual([
    'Days left in camp: 6',
    'Level: 20',
    GlobalData.dian,
  ]);
  // Two quick taps are one claim: of the goals 10, 14 and 18.
  tap(`${CAMP}.oneKeyGetBtn`);
  tap(`${CAMP}.oneKeyGetBtn`);
  await closePrizes();
  expect([own.data.camp, (find(`${CAMP}.oneKeyGetBtn`) as { enabled?: boolean }).enabled]).toEqual([
    [20_101, 20_102, 20_103],
    false,
  ]);

  // A deal asks before it takes diamonds.
  tap(`${CAMP}.challengeTabC[6]`);
  const left = () => text(`${CAMP}.challengeList[1].leftTxt`);
  await until(() => left() === '3 left');
  const buy = async () => {
    tap(`${CAMP}.challengeList[1].buyBtn`);
    await pass(500);
    tap('YesOrNoAlert.yesBtn');
  };
  await buy();
  await closePrizes();
  expect(left()).toBe('2 left');
  // An answer that gets lost is made up for.
  (await game.server.game()).switches.behave(P.ACTIVITY_DIAMONDBUY_UP, { delay: 60_000, times: 1 });
  await buy();
  await until(() => left() === '1 left');

  await tab(1);
  tap(`${CAMP}.bountyTabC[1]`);
  await until(() => text(`${CAMP}.scoreTxt`) === 'Points to next chest: 9');
  tap(`${CAMP}.chest2C[0]`);
  await closePrizes();
  expect([own.data.camp?.includes(30_801), dot('tabGroup[1]')]).toEqual([true, '']);

  await tab(2);
  await until(() => text(`${CAMP}.levelList[0].getBtn`) === 'Claim');
  tap(`${CAMP}.levelList[0].getBtn`);
  await closePrizes();
  // The list may have gone on to the next box.
  (find(`${CAMP}.levelList`) as List).scrollY = 0;
  expect([own.data.chests, text(`${CAMP}.levelList[0].getBtn`)]).toEqual([[2], 'Claimed']);

  await tab(3);
  await until(() => text(`${CAMP}.noviceList[0].buyBtn`) === 'Free');
  // Tomorrow's packs wait.
  tap(`${CAMP}.dayC[1]`);
  await pass(300);
  tap(`${CAMP}.noviceList[0].buyBtn`);
  await closePrizes();
  expect([text(`${CAMP}.noviceList[0].buyBtn`), dot('tabGroup[3]')]).toEqual(['Claimed', '']);

  tap(`${CAMP}.backBtn`);
  await until(() => !views().includes(CAMP));
  expect(find('MainIconView.bootCampBtn')?.visible).toBe(true);
});
