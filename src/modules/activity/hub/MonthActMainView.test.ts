import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import { mailsOf } from '#server/game/world/mailbox';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('the goals of the month show how far one is, and send their rewards once', async () => {
  game = await startGame({ start: { level: 40, stage: 60 } });
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  const before = mailsOf(player).length;
  player.did('arenaWin', 4);
  expect(mailsOf(player)).toHaveLength(before);
  player.did('arenaWin', 12);
  player.did('arenaWin');
  // Five and fifteen.
  expect(mailsOf(player)).toHaveLength(before + 2);

  await until(() => find('MainIconView.monthBtn')?.stage);
  await pass(2000);
  // The list of events is asked for as the line breaks: it comes once that is back.
  game.drop();
  tap('MainIconView.monthBtn');
  await until(() => find('MonthActArenaPanel.cellList1[3]'));
  const bar = (at: number) => text(`MonthActArenaPanel.cellList1[${at}][0].expBar`);
  expect([bar(0), bar(2)]).toEqual(['5/5', '17/30']);
  await pass(1000);
  tap('MonthActMainView.shopBtn');
  await until(() => views().includes('MonthActShopMainView'));
  App.ControllerManager.close('CommonShopController');
  // Where somebody was headed back from another event isn't where the month leads.
  GlobalData.last_act_id = ActType.MonthActArena;
  tap('MonthActMainView.win.closeBtn');
  await pass(1000);
  expect(views().filter((name) => name.endsWith('ActMainView'))).toEqual([]);
});

test('a boss of the month is swept and fought from his window', async () => {
  game = await startGame({ start: { level: 40, stage: 60 } });
  await game.login();
  const { until, pass, tap, text, find, views } = game;
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  await until(() => find('MainIconView.monthBtn')?.stage);
  await pass(1500);
  App.ControllerManager.open('WonderfulActController', [6, ActType.MonthActBoss]);
  const row = 'MonthActBossPanel.cellList1[0][0].fightBtn';
  await until(() => find(row));
  await pass(1000);
  tap(row);
  await pass(500);
  expect(views()).not.toContain('MonthActBossFightView');
  player.give({ p: { 22: 7 } });
  // Another list leaves the tabs alone while the bosses are shown.
  const bosses = () => (find('MonthActMainView.cellList1') as Group).children[3];
  const before = bosses();
  App.ActData.mMonthActVo.pop();
  App.SendEvent.dispatchEventWith(GameEvent.ACTIVITY_DATA_UPDATE);
  App.ActData.showActListReq();
  await until(() => text('MonthActBossPanel.ownerResNumtxt') === '7');
  expect(bosses()).toBe(before);
  tap(row);
  const fightBtn = 'MonthActBossFightView.fightBtn';
  await until(() => (find(fightBtn) as Button | undefined)?.enabled);
  await pass(500);

  // A sweep begins when the line-up is saved, and shows what it has won.
  tap('MonthActBossFightView.sweepBtn');
  await pass(100);
  find('MonthActBossFightView.sweepBg')!.dispatchEventWith('touchTap');
  await pass(400);
  tap('MonthActBossFightView.numBox.addBtn');
  tap('MonthActBossFightView.sureBtn');
  await until(() => views().includes('BattleLineupView2'));
  await pass(1500);
  tap('BattleLineupView2.heroList[0]');
  await pass(500);
  tap('BattleLineupView2.saveBtn');
  await until(() => views().includes('CommonPrizeView'));
  expect([player.count('p', 22), views().includes('BattleLineupView2')]).toEqual([5, false]);
  await until(() => text('MonthActBossFightView.numTxt') === '5');
  App.ViewManager.close(ViewConst.CommonPrizeView);

  // The windows make room for the fight and are there again after it.
  tap(fightBtn);
  await until(() => views().includes('BattleLineupView2'));
  await pass(1500);
  tap('BattleLineupView2.saveBtn');
  await until(() => find('MonthActBossFightView')?.visible === false);
  App.MessageCenter.dispatch(EventConst.BATTLE_END);
  await until(() => text('MonthActBossFightView.numTxt') === '4');
  expect([find('MonthActMainView')?.visible, find('MonthActBossFightView')?.visible]).toEqual([true, true]);
});
