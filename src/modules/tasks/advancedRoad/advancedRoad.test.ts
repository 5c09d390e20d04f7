import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

const WINDOW = 'AdvancedRoadMainView';

test('whoever buys a hero in the town is led along the road, and back', async () => {
  game = await startGame({ start: { level: 40, stage: 60, isBack: false } });
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  const own = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  own.data.created -= 10 * 86_400;
  own.give({ d: 2000 });
  App.ActData.showActListReq();
  await until(() => find('MainIconView.advanceBtn')?.stage, 'its icon');
  own.game.settle();
  await until(() => GlobalData.selfRoleVo.diamond >= 2000);
  const enter = async () => {
    await pass(1000);
    tap('MainIconView.advanceBtn');
    await until(() => views().includes(WINDOW));
    await pass(1000);
  };
  await enter();
  await until(() => find(`${WINDOW}.chooseG`)?.visible);
  tap(`${WINDOW}.heroC[2].buyBtn`);
  await pass(1000);
  // Looking costs nothing, and the way back leads to the choice.
  tap(`${WINDOW}.closeBtn`);
  await pass(1000);
  expect([views().includes(WINDOW), find(`${WINDOW}.chooseG`)?.visible]).toEqual([true, true]);
  tap(`${WINDOW}.heroC[2].buyBtn`);
  await pass(1000);
  // The answer gets lost, but the hero is there.
  (await game.server.game()).switches.behave(P.ADVANCEDROAD_BUYHERO_UP, { delay: 60_000, times: 1 });
  tap(`${WINDOW}.btnBuy`);
  await pass(500);
  tap('YesOrNoAlert.yesBtn');
  await until(() => find(`${WINDOW}.btnMission`)?.visible, 'the way on');
  tap(`${WINDOW}.btnMission`);
  await until(() => find(`${WINDOW}.missionG`)?.visible, 'the missions');
  expect([own.data.growthRoad?.type, text(`${WINDOW}.missionC[0].getBtn`)]).toEqual([3, 'Go']);
  own.did('dungeonFight', 20);
  App.ViewManager.close(ViewConst.CommonPrizeView);
  await pass(500);
  tap(`${WINDOW}.closeBtn`);
  await until(() => !views().includes(WINDOW));

  await enter();
  await until(() => text(`${WINDOW}.missionC[0].getBtn`) === 'Claim');
  tap(`${WINDOW}.missionC[0].getBtn`);
  tap(`${WINDOW}.missionC[0].getBtn`);
  await until(() => text(`${WINDOW}.missionC[0].getBtn`) === 'Claimed');
  expect(own.data.growthRoad?.taken).toEqual([1]);
  App.ViewManager.close(ViewConst.CommonPrizeView);
  await pass(500);
  tap(`${WINDOW}.missionC[1].getBtn`);
  await until(() => views().includes('WillPoolView'), 'the wish pool');
});
