import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ViewConst } from '#data/ViewConst';
import type { MaterialSlots } from '#modules/heroes/api';
import { startGame } from '#tests/driver/game';

const LIMITED = 1;
const VIEW = 'ActShelterOperView';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('heroes go in for somebody who is wanted, nobody twice, and their essence comes back', async () => {
  // Four of four stars and six of three, all of wind, and one who is too good.
  const heroes = [502, 487, 421, { role: 487, level: 20 }, 487, 319, 362, 319, 362, 319, 319];
  game = await startGame({ start: { level: 40, stage: 40, heroes, rewards: { p: { 2: 100 } } } });
  await game.login();
  const { until, pass, tap, find, text, views } = game;
  const server = await game.server.game();
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  server.switches.events = [ActType.Shelter];
  // Nobody is needed elsewhere.
  player.data.lineups = {};
  await pass(1500);
  App.ControllerManager.open('WonderfulActController', [LIMITED, ActType.Shelter]);
  const ROW = 'FridayActShelterPanel.cellList1[0][0]';
  await until(() => find(`${ROW}.getBtn`)?.stage);
  await pass(500);
  // The second page isn't new any more once it was seen.
  expect(find('FridayActShelterPanel.iconImg')?.visible).toBe(true);
  tap('FridayActShelterPanel.rigthBtn');
  await pass(300);
  tap('FridayActShelterPanel.leftBtn');
  await pass(300);
  expect(find('FridayActShelterPanel.iconImg')?.visible).toBe(false);

  tap(`${ROW}.getBtn`);
  await until(() => views().includes(VIEW));
  await pass(600);
  const { slots } = find(VIEW) as unknown as { slots: MaterialSlots };
  expect(slots.cells.map(({ canNum, needNum, dianImg }) => [canNum, needNum, dianImg.visible]).slice(0, 2)).toEqual([
    [4, 2, true],
    [6, 3, true],
  ]);
  const choose = async (slot: number, rows: number[]): Promise<void> => {
    tap(`${VIEW}.slotC[${slot}]`);
    await until(() => find('HeroStarUpSelectView.heroList.[0]'));
    await pass(600);
    expect(() => tap(`${VIEW}.win.closeBtn`)).toThrow('covered');
    for (const row of rows) tap(`HeroStarUpSelectView.heroList.[${row}]`);
    await pass(200);
    tap('HeroStarUpSelectView.okBtn');
    await pass(600);
  };
  await choose(0, [0, 1]);
  tap(`${VIEW}.callBtn`);
  await pass(400);
  expect(find('YesOrNoAlert')).toBeNull();
  await choose(1, [0, 1, 2]);
  expect([text(`${VIEW}.slotC[0].conditionTxt`), text(`${VIEW}.slotC[1].conditionTxt`)]).toEqual(['2/2', '3/3']);
  tap(`${VIEW}.callBtn`);
  await until(() => find('YesOrNoAlert.yesBtn')?.stage);
  await pass(600);
  tap('YesOrNoAlert.yesBtn');
  await until(() => find('CommonPrizeView.confirmBtn'));
  await pass(700);
  expect([views().includes(VIEW), views().includes('HeroComposeAwardView')]).toEqual([false, false]);
  tap('CommonPrizeView.confirmBtn');
  // What was spent on the one of level 20.
  await until(() => views().includes('HeroComposeAwardView'));
  App.ViewManager.close(ViewConst.HeroComposeAwardView);
  await until(() => find(`${ROW}.doneBtn`)?.visible);
  expect([Object.keys(player.data.heroes).length, player.count('c', 507), player.count('p', 2)]).toEqual([
    heroes.length - 5,
    50,
    0,
  ]);
});
