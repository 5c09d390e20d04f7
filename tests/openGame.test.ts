import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { clock } from '#engine/clock';
import { setPaused } from '#engine/page';
import { lines } from '#net/Socket';
import { startGame } from '#tests/driver/game';

const HOUR = 3_600_000;

let game: Awaited<ReturnType<typeof startGame>>;
let slept = 0;
beforeEach(async () => {
  const { now } = Date;
  slept = 0;
  vi.spyOn(Date, 'now').mockImplementation(() => now() + slept);
  game = await startGame({ start: { level: 60, stage: 80, heroes: [601, 602, 603], rewards: { d: 5000 } } });
  await game.login();
});
afterEach(async () => {
  await game.end();
  vi.restoreAllMocks();
});

/** The device sleeps. Its line may die meanwhile without a word. */
async function sleep(ms: number, isLineDead: boolean): Promise<void> {
  setPaused(true);
  slept += ms;
  const line = game.sockets.at(-1)!;
  if (isLineDead) Object.assign(line, { onmessage: null, send: () => {} });
  setPaused(false);
  await game.pass(250);
}

test.each([
  ['lives', false],
  ['has died without a word', true],
])('after a night the first tap on the loot counts within two seconds, though the line %s', async (_, isLineDead) => {
  await game.press('MainView.zhanyiBtn');
  slept += 60_000;
  await game.until(() => game.find('RewardsItem'));
  const { gold } = GlobalData.selfRoleVo;
  await sleep(8 * HOUR, isLineDead);
  const woken = clock.now();
  game.find('RewardsItem')?.dispatchEventWith('touchTap');
  await game.until(() => GlobalData.selfRoleVo.gold > gold);
  expect(clock.now() - woken).toBeLessThan(2000);
  await game.pass(500);
  expect([game.sockets.length, game.isWaiting(), App.EasyLoading.stage]).toEqual([isLineDead ? 2 : 1, false, null]);
});

test('a claim on a line that dies without a word shows the wheel, then asks the player to look', async () => {
  await game.press('MainView.zhanyiBtn');
  slept += 60_000;
  await game.until(() => game.find('RewardsItem'));
  const { gold } = GlobalData.selfRoleVo;
  Object.assign(game.sockets.at(-1)!, { onmessage: null, send: () => {} });
  game.find('RewardsItem')?.dispatchEventWith('touchTap');
  await game.pass(1500);
  while (GlobalData.canSendHeart) {
    expect(App.AnswerLoading.stage).not.toBeNull();
    // oxlint-disable-next-line no-await-in-loop
    await game.pass(250);
  }
  await game.until(() => game.text('AlertItem').includes('check whether that worked'));
  expect([GlobalData.selfRoleVo.gold, App.AnswerLoading.stage, game.isWaiting()]).toEqual([gold, null, false]);
});

test('a line that is back after minutes brings the game back by itself', async () => {
  const open = vi.spyOn(lines, 'open').mockImplementation(() => {
    throw new Error('No line');
  });
  game.drop();
  await game.until(() => game.find('YesOrNoAlert'));
  await game.pass(5 * 60_000);
  const attempts = open.mock.calls.length;
  await game.pass(5 * 60_000);
  expect(open.mock.calls.length - attempts).toBeLessThan(12);
  open.mockRestore();
  // Whoever comes back to the game needn't wait for the next attempt.
  await sleep(1000, false);
  await game.until(() => !game.find('YesOrNoAlert'));
  await game.pass(500);
  expect([GlobalData.isGameOver, GlobalData.canSendHeart, game.isWaiting()]).toEqual([false, true, false]);
  expect(App.TimerManager.isExists(App.GlobalTimer.run, App.GlobalTimer)).toBe(true);
});
