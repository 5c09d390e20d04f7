import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { FunctionType } from '#data/FunctionType';
import type { List } from '#engine/List';
import { BattleUtils } from '#modules/battle/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import { tapOn } from '#tests/stage';
import type { ActiveCopyItem } from './ActiveCopyItem';
import { stagesOf } from './dungeons';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('a dungeon is fought, swept and bought into until nothing is left to do today', async () => {
  const heroes = [502, 503, 504, 507].map((role) => ({ role, level: 60, tier: 4 }));
  game = await startGame({ start: { level: 30, stage: 20, heroes, vip: 3 } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  const server = await game.server.game();
  const gone = (view: string) => game.until(() => !game.views().includes(view), `no ${view}`);
  const tap = async (path: string): Promise<void> => {
    await game.until(() => game.find(path)?.stage, path);
    await game.pass(900);
    game.tap(path);
  };
  const row = (at: number) => (game.find('ActiveCopyListView.list') as List | null)?.rowAt(at) as ActiveCopyItem | null;
  const attempts = () => game.text('ActiveCopyListView.numTxt');
  const isDue = () => App.FunctionData.getFuncIdStatus(FunctionType.EVENTRAID);
  const press = async (at: number): Promise<void> => {
    await game.pass(600);
    tapOn(row(at)!.battleBtn);
  };
  const choose = async (): Promise<void> => {
    await press(0);
    await game.until(() => game.find('BattleLineupView2.heroList[0]'), 'the line-up');
    await game.pass(1500);
  };
  await game.until(isDue);
  App.ControllerManager.open('ActiveCopyController');
  await tap('ActiveCopyView.btn1');
  await game.until(() => attempts() === '2/2', 'the stages');
  expect([0, 2, 3].map((at) => [row(at)!.battleBtn.label, row(at)!.battleBtn.enabled])).toEqual([
    ['Challenge', true],
    ['Challenge', true],
    ['Lv.40', false],
  ]);

  // It is won, fought for again from its result, refused there, and the player is back among the stages.
  await choose();
  // The campaign's heroes stand there already.
  BattleUtils.isSaodang = true;
  const { gold } = GlobalData.selfRoleVo;
  await tap('BattleLineupView2.saveBtn');
  await game.until(() => game.find('BattleEndView.nextBtn'), 'the result');
  expect(GlobalData.selfRoleVo.gold - gold).toBe(11_000);
  server.switches.behave(P.SCENE_FIGHT_UP, { refuse: 30_001, times: 1 });
  await game.pass(1500);
  game.tap('BattleEndView.nextBtn');
  await game.until(() => game.find('ActiveCopyView.group')?.visible && attempts() === '1/2', 'the way back');

  // The stage can be swept now; two quick taps cost one attempt, and with the last one the list goes.
  await game.until(() => row(0)?.battleBtn.label === 'Sweep');
  await game.pass(600);
  for (const _ of [1, 2]) tapOn(row(0)!.battleBtn);
  await gone('ActiveCopyListView');
  await tap('CommonPrizeView.confirmBtn');
  expect(GlobalData.selfRoleVo.gold - gold).toBe(22_000);

  // Whoever is refused in another dungeon stays there, although the one before has nothing left.
  await tap('ActiveCopyView.btn2');
  await game.until(() => attempts() === '2/2');
  await choose();
  server.switches.behave(P.SCENE_FIGHT_UP, { refuse: 30_001, times: 1 });
  await tap('BattleLineupView2.saveBtn');
  await gone('BattleLineupView2');
  await game.pass(1500);
  expect(game.views()).toContain('ActiveCopyListView');
  await tap('ActiveCopyListView.closeBtn');
  await gone('ActiveCopyListView');

  // Two more are for sale.
  await tap('ActiveCopyView.btn1');
  await game.until(() => attempts() === '0/2');
  await press(0);
  await tap('ActiveCopyListView.addBtn');
  await tap('ActiveCopyBuyView.maxBtn');
  for (const _ of [1, 2]) {
    await game.pass(300);
    game.tap('ActiveCopyBuyView.plusBtn');
  }
  expect(game.text('ActiveCopyBuyView.diamondTxt')).toBe('100/100');
  await tap('ActiveCopyBuyView.buyBtn');
  await gone('ActiveCopyBuyView');
  expect([attempts(), GlobalData.selfRoleVo.diamond]).toEqual(['2/4', 0]);
  await tap('ActiveCopyListView.closeBtn');
  await gone('ActiveCopyListView');

  // With all three done the town's icon rests.
  const { today } = server.player(GlobalData.selfRoleVo.uid)!;
  Object.assign(today, { dungeon1: 4, dungeon2: 2, dungeon3: 2 });
  await tap('ActiveCopyView.closeBtn');
  await gone('ActiveCopyView');
  App.ControllerManager.open('ActiveCopyController');
  await game.until(() => !isDue());

  // The list begins where the player has got to.
  const { data } = server.player(GlobalData.selfRoleVo.uid)!;
  data.dungeons = stagesOf(2)
    .slice(0, 6)
    .map(({ scene_id }) => scene_id);
  await tap('ActiveCopyView.btn2');
  await game.until(() => attempts() === '0/2');
  await game.pass(600);
  const seen = (at: number): boolean => {
    const { y } = row(at)!.localToStage(0, 0);
    const top = game.find('ActiveCopyListView.listSco')!.localToStage(0, 0).y;
    return y >= top && y < top + 656;
  };
  expect([5, 6, 7].map(seen)).toEqual([true, true, true]);
});
