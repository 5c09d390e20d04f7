import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(async () => {
  vi.restoreAllMocks();
  GlobalData.isPad = false;
  await game.end();
});

test('a tablet hides no button of the hero, the market, the tavern, the cave and the events behind another', async () => {
  game = await startGame({
    start: { level: 90, stage: 45, vip: 8, heroes: [{ role: 620, level: 120, tier: 6 }, 518] },
  });
  App.StageUtils.getStage().setScreen(768, 1024);
  vi.spyOn(App.DeviceUtils, 'IsMobile', 'get').mockReturnValue(true);
  await game.main.onAddToStage();
  expect(GlobalData.isPad).toBe(true);
  await game.login();
  await game.until(() => game.find('MainIconView.wonderBtn')?.stage);
  const touched = async (paths: string[]): Promise<void> => {
    await game.pass(1500);
    const { height } = App.StageUtils.getStage();
    for (const path of paths) expect([path, game.middle(path).y < height]).toEqual([path, true]);
  };

  App.ControllerManager.open('HeroSummonController');
  await game.until(() => game.find('HeroSummonNewView.zhaoHBtnFree')?.visible);
  const tavern = ['shopBtn1', 'helpBtn', 'shuomingBtn', 'settingBtn0', 'zhaoFTBtn', 'closeBtn'];
  await touched(tavern.map((name) => `HeroSummonNewView.${name}`));
  App.ControllerManager.close('HeroSummonController');

  App.ControllerManager.open('MarketController', 1);
  await game.until(() => game.find('MarketView.freeBtn')?.visible);
  await touched(
    ['freeBtn', 'closeBtn', 'superBtn', 'goodsC[4].buyBtn', 'goodsC[7].buyBtn'].map((name) => `MarketView.${name}`),
  );
  App.ControllerManager.close('MarketController');

  App.ControllerManager.open('WonderfulActController', [0]);
  await game.until(() => game.find('SignUpPanel.signBtn')?.stage);
  await touched(['WonderfulActMainView.win.closeBtn', 'WonderfulActMainView.cellList1[0]', 'SignUpPanel.signBtn']);
  App.ControllerManager.close('WonderfulActController');

  // Whoever can't choose a team for the cave can still leave it.
  App.ControllerManager.open('MokuController');
  await game.until(() => game.find('MokuLineupView.saveBtn')?.stage);
  await touched(['MokuLineupView.saveBtn', 'MokuView.closeBtn']);
  App.ControllerManager.close('MokuController');

  game.tap('MainView.heroBtn');
  await game.until(() => game.find('HerosMainView.cellList1[0]')?.stage);
  await game.pass(1000);
  game.tap('HerosMainView.cellList1[0]');
  await game.until(() => game.find('HeroInfoMainView.upBtn')?.stage);
  await touched(['closeBtn', 'proBtn2', 'upBtn'].map((name) => `HeroInfoMainView.${name}`));
  game.tap('HeroInfoMainView.tabC[2]');
  await touched(['HeroStarUpgradePanel.slots.cells.0', 'HeroStarUpgradePanel.starBtn']);
});

test('a window that gets lower takes along the buttons at its lower edge', async () => {
  game = await startGame({ start: { level: 60, stage: 8, heroes: [518, 502] } });
  const stage = App.StageUtils.getStage();
  await game.main.onAddToStage();
  stage.setScreen(360, 800);
  await game.login();
  App.GuideUtils.currGuideId = 100;
  await game.until(() => game.find('MainIconView.wonderBtn')?.stage);
  const check = async (paths: string[]): Promise<void> => {
    await game.until(() => game.find(paths[0] ?? '')?.stage);
    for (const height of [800, 640, 720]) {
      stage.setScreen(360, height);
      await game.pass(1000);
      for (const path of paths)
        expect([height, path, game.middle(path).y < stage.height]).toEqual([height, path, true]);
    }
    stage.setScreen(360, 800);
  };
  App.ControllerManager.open('HeroDecomposeController');
  await check(['HeroDecomposeView.closeBtn', 'HeroDecomposeView.putBtn']);
  App.ControllerManager.close('HeroDecomposeController');
  game.tap('MainView.zhanyiBtn');
  await game.until(() => game.find('ZhanYiView.bossBtn')?.stage);
  await game.pass(1000);
  game.tap('ZhanYiView.bossBtn');
  await check(['BattleLineupView2.saveBtn', 'BattleLineupView2.closeBtn']);
});
