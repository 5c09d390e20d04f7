import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import { startGame } from './driver/game';
import { nextTap } from './driver/guided';
import { tapAt } from './stage';

// A new player does what the tutorial says, whatever happens to them meanwhile.

type Game = Awaited<ReturnType<typeof startGame>>;
let game: Game;
afterEach(() => game.end());

async function begin(start: object = {}): Promise<void> {
  game = await startGame({ start: { guide: 0, ...start } });
  await game.login();
}
async function reload(): Promise<void> {
  App.SendEvent.dispatchEventWith('ACCOUNT_SWITCH');
  await game.pass(500);
  await game.login();
}
async function role() {
  const player = (await game.server.game()).player(GlobalData.selfRoleVo.uid);
  if (!player) throw new Error('The server does not know the player');
  return player.data;
}

/** Follows the hand to the end. `after` hears of each tap that is made for the first time. */
async function follow(after?: (what: string) => Promise<void>): Promise<void> {
  const known = new Set<string>();
  const way: string[] = [];
  let last = '';
  for (let quiet = 0; App.GuideUtils.currGuideId < 100; quiet += 1) {
    if (quiet > 200)
      throw new Error(`Nothing leads on after ${way.slice(-5).join(', ')}; open are: ${game.views().join(', ')}`);
    await game.pass(250);
    const next = nextTap(game);
    const key = next ? `${next.step} ${next.what}` : '';
    // Another tap at the same thing comes only after a while.
    if (!next || (key === last && quiet % 8)) continue;
    if (key !== last) quiet = 0;
    last = key;
    way.push(key);
    // Without art nobody can hit the chest.
    if (next.what === 'getPrizeBtn') game.find('RewardsItem')?.dispatchEventWith('touchTap');
    else tapAt(App.StageUtils.getStage(), next.x, next.y);
    if (known.has(key)) continue;
    known.add(key);
    await after?.(next.what);
  }
}

test('the tutorial gives a team of five, its first levels and gear, and ends', async () => {
  await begin();
  await follow();
  await game.pass(1000);
  const { guide, heroes, lineups } = await role();
  expect(guide).toBe(100);
  expect(Object.values(heroes).some(({ level, items }) => level > 1 && Object.keys(items).length === 4)).toBe(true);
  expect(lineups[1]?.heroes.filter(Boolean)).toHaveLength(5);
});

test('who starts the game anew after each step comes to the end, too', async () => {
  await begin();
  await follow(async () => {
    await game.pass(400);
    if (App.GuideUtils.currGuideId < 100) await reload();
  });
  expect(App.GuideUtils.currGuideId).toBe(100);
});

test('an answer that is lost with the line does not hold the player up', async () => {
  const asking = ['composeBtn', 'moveBtn', 'getPrizeBtn', 'getBtn', 'yesBtn', 'zhaoHBtnFree', 'saveBtn', 'upBtn'];
  await begin();
  await follow(async (what) => {
    if (!asking.includes(what) || App.GuideUtils.currGuideId >= 100) return;
    game.drop();
    await game.untilBack();
  });
  expect(App.GuideUtils.currGuideId).toBe(100);
});

test('lost fights are no end', async () => {
  await begin({ level: 20, stage: 60 });
  await follow();
  expect((await role()).campaign.passed).toBe(60);
});

test('every step can be skipped, and leaves the town usable', async () => {
  await begin();
  for (const step of [4, 7, 9, 16, 21, 29, 31, 39, 40, 41, 43, 44, 45]) {
    (await role()).guide = step;
    await reload();
    await game.until(() => game.find('GuideView.skipBtn')?.visible && nextTap(game));
    game.tap('GuideView.skipBtn');
    await game.pass(3500);
    expect([step, App.ViewManager.isShow(ViewConst.GuideView), (await role()).guide]).toEqual([step, false, 100]);
    if (game.views().includes('CommonPrizeView')) game.tap('CommonPrizeView.confirmBtn');
    await game.pass(1000);
    game.tap('MainView.bagBtn');
    await game.until(() => game.views().includes('BagMainView'));
  }
});
