import { expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import { TouchEvent } from '#engine/touch';
import { evening } from '#tests/driver/evening';
import { startGame } from '#tests/driver/game';
import { tapAt } from '#tests/stage';
import { ZhanYiUtils } from '#modules/campaign/api';
import { idleRates } from './popups/idleRates';

type Game = Awaited<ReturnType<typeof startGame>>;
const shownIn = (game: Game) => (path: string) => () => game.find(path)?.stage && game.find(path)?.visible;

/** From the start to the way on after a won fight. */
async function beatBoss(game: Game): Promise<number> {
  const isShown = shownIn(game);
  await game.login();
  await game.until(() => game.find('MainView.zhanyiBtn')?.stage);
  await game.pass(500);
  game.tap('MainView.zhanyiBtn');
  await game.until(isShown('ZhanYiView.bossBtn'));
  const stage = GlobalData.selfRoleVo.hook_scene_id;

  game.tap('ZhanYiView.bossBtn');
  await game.until(isShown('BattleLineupView2.saveBtn'));
  await game.pass(1000);
  game.tap('BattleLineupView2.saveBtn');
  await game.until(() => App.isBattle, 'the fight');
  await game.until(() => game.views().includes('BattleEndView'), 'its result');
  await game.pass(4000);
  game.tap('BattleEndView.okBtn');
  await game.until(isShown('ZhanYiView.nextBtn'));
  expect(ZhanYiUtils.pass_scene_id).toBe(stage);
  return stage;
}

test('a player beats a boss, moves on to the next stage and collects the loot', async () => {
  let ahead = 0;
  const game = await startGame({
    start: { level: 30, stage: 3, heroes: [{ role: 553, level: 100, tier: 4 }] },
    now: () => evening() + ahead,
  });
  const isShown = shownIn(game);
  try {
    const stage = await beatBoss(game);

    await game.pass(1000);
    game.tap('ZhanYiView.nextBtn');
    await game.until(isShown('GuajiView.moveBtn'));
    await game.pass(500);
    game.tap('GuajiView.moveBtn');
    await game.until(isShown('ZhanYiView.bossBtn'));
    expect([GlobalData.selfRoleVo.hook_scene_id, App.ViewManager.isShow(ViewConst.Guaji)]).toEqual([stage + 1, false]);

    // Ten minutes later
    ahead = 600_000;
    const { gold } = GlobalData.selfRoleVo;
    game.find('RewardsItem')?.dispatchEventWith(TouchEvent.TAP);
    await game.until(isShown('DiaoluoView.okBtn'));
    const found = GlobalData.selfRoleVo.gold - gold;
    expect(found).toBeGreaterThanOrEqual(120 * (idleRates(stage + 1).gold - 1));
    await game.pass(1000);
    game.tap('DiaoluoView.okBtn');
    await game.until(() => !game.views().includes('DiaoluoView'));
    expect(game.find('RewardsItem')).toBeNull();
  } finally {
    await game.end();
  }
});

test('after the last boss of a map the way leads over the world map to the next one', async () => {
  const game = await startGame({ start: { level: 30, stage: 9, heroes: [{ role: 1101, level: 200, tier: 11 }] } });
  try {
    const stage = await beatBoss(game);
    await game.pass(1600);
    game.tap('ZhanYiView.nextBtn');
    await game.until(() => game.views().includes('WorldMapView'));
    await game.pass(1000);
    const isle = game.find('WorldMapView.area2')!;
    const { x, y } = isle.localToStage(isle.width / 2, isle.height / 2);
    tapAt(isle.stage!, x, y);
    await game.until(() => GlobalData.selfRoleVo.hook_scene_id === stage + 1);
    await game.until(() => !game.views().includes('WorldMapView'));
    expect(game.text('ZhanYiView.stageTxt')).toMatch(/^2-1 /);
  } finally {
    await game.end();
  }
});

test('two hours of idling are had at once: free the first time, and once for two taps', async () => {
  const game = await startGame({ start: { level: 30, stage: 30, vip: 8, heroes: [553] } });
  try {
    await game.login();
    App.GuideUtils.currGuideId = 100;
    await game.until(() => game.find('MainView.zhanyiBtn')?.stage);
    await game.pass(500);
    // Today's gift, which would open by itself, was taken.
    GlobalData.isHasTenDayReward = false;
    game.tap('MainView.zhanyiBtn');
    await game.until(() => ZhanYiUtils.pass_scene_id >= 29 && game.find('ZhanYiView.hookBtn')?.stage);
    await game.pass(1000);
    game.tap('ZhanYiView.hookBtn');
    await game.until(() => game.find('QuickHookView.freeBtn')?.visible);
    await game.pass(500);
    const { gold, diamond } = GlobalData.selfRoleVo;
    game.tap('QuickHookView.freeBtn');
    game.tap('QuickHookView.freeBtn');
    await game.until(() => game.views().includes('CommonPrizeView'));
    await game.pass(300);
    expect(GlobalData.selfRoleVo.gold).toBeGreaterThan(gold);
    expect([GlobalData.selfRoleVo.diamond, App.BagData.buyTimes]).toEqual([diamond, 1]);
  } finally {
    await game.end();
  }
});
