import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { dayAt, midnightOf } from '#server/days';
import { evening } from '#tests/driver/evening';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(async () => {
  await game.end();
  ahead = 0;
});

let ahead = 0;
const now = (): number => evening() + ahead;
const today = dayAt(now() / 1000);
/** How many seconds before or after a later day begins. */
async function goTo(day: number, seconds: number): Promise<void> {
  ahead = (midnightOf(today + day) + seconds) * 1000 - evening();
  // The next heartbeat brings the server's time along.
  await game.pass(3500);
}

test('past midnight open windows show the new day: free attempts are back, and events that are over are gone', async () => {
  game = await startGame({ now, start: { level: 60, stage: 80 } });
  const { main, login, until, pass, tap, text } = game;
  await main.onAddToStage();
  await login();
  await goTo(1, -30);
  App.ControllerManager.open('DianjinController');
  await until(() => text('DianjinView.getBtn1') === 'Free(2/2)');
  await pass(500);
  tap('DianjinView.getBtn1');
  await until(() => text('DianjinView.getBtn1') === 'Free(1/2)');
  await goTo(1, 1);
  await until(() => text('DianjinView.getBtn1') === 'Free(2/2)');
  App.ControllerManager.closeAll();

  // The first weeks end with the fourteenth day, and the seasons begin.
  await goTo(14, -30);
  const tabs = (): string => text('TimeLimitActMainView.cellList1');
  App.ControllerManager.open('WonderfulActController', [1]);
  await until(() => tabs().includes('Level Gifts'));
  await goTo(14, 1);
  await until(() => tabs().includes('Summon Event'));
  expect(tabs()).not.toContain('Level Gifts');
  App.ControllerManager.closeAll();

  // What counts whole days goes on while somebody looks at it.
  const days = (): string => text('PrivilegeActPanel.desc2');
  await goTo(15, -7200);
  App.ControllerManager.open('WonderfulActController', [0, ActType.PrivilegeAct]);
  await until(() => days() === 'Ends in 7d');
  await goTo(15, 1);
  await until(() => days() === 'Ends in 6d');
  App.ControllerManager.closeAll();

  // The month's events begin anew, also the one that is shown.
  const beginMonth = async (day: number, ...event: number[]): Promise<void> => {
    await goTo(day, -30);
    App.ControllerManager.open('WonderfulActController', [6, ...event]);
    const panel = (): string => text('MonthActMainView.childGroup');
    await until(() => panel().includes('00:00:'));
    await goTo(day, 1);
    await until(() => panel().includes('27d '));
    App.ControllerManager.closeAll();
  };
  await beginMonth(28);
  await beginMonth(56, ActType.MonthActBoss);
});

test('a town that stays open shows what a new login would: no offers that are over, and loot that has piled up', async () => {
  game = await startGame({ now, start: { level: 90, stage: 85 } });
  await game.login();
  const isShown = (part: string): boolean => Boolean(game.find(part)?.stage && game.find(part)?.visible);
  expect(isShown('MainIconView.rewardsC')).toBe(false);
  await goTo(1, 4 * 3600);
  await game.until(() => isShown('MainIconView.rewardsC'));
  await goTo(13, 1);
  await game.until(() => isShown('MainIconView.advanceBtn'));
  await goTo(14, 1);
  await game.until(() => !isShown('MainIconView.advanceBtn'));
});

test('the daily tasks and dungeons count down to the end of the day where the server stands, however long it is', async () => {
  game = await startGame({ now, start: { level: 60 }, calendar: { daysAhead: 0, dayLength: 3600, events: [] } });
  await game.login();
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid)!;
  const left = (): string => App.DateUtils.getFormatBySecond(player.tomorrow - App.getServerTime());
  App.ControllerManager.open('MissionController', 0);
  await game.until(() => game.text('MissionView.timeTxt') === left());
  App.ControllerManager.close('MissionController');

  player.countToday('dungeon1', 2, 2);
  App.ControllerManager.open('ActiveCopyController');
  await game.press('ActiveCopyView.btn1');
  const count = (): string => game.text('ActiveCopyListView.numTxt');
  const isRight = () => game.until(() => game.text('ActiveCopyListView.timeTxt') === left());
  expect(count()).toBe('0/2');
  await isRight();
  ahead += 3_600_000;
  await game.until(() => count() === '2/2');
  await isRight();
});
