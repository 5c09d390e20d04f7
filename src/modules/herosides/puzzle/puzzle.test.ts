import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { advance } from '#engine/clock';
import type { Stage } from '#engine/Stage';
import { loadTables } from '#server/game/tables';
import { gameStage } from '#tests/gameStage';
import { count } from '#tests/leftovers';
import { drag, tapOn } from '#tests/stage';
import type { HeroGameBaseView } from './HeroGameBaseView';
import { GameState as S } from './HeroGameConst';

let stage: Stage;

beforeEach(() => {
  loadTables();
  // How the balls lie at first is left to chance, but not from one run to the next.
  let seed = 1;
  vi.spyOn(Math, 'random').mockImplementation(() => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647);
  vi.spyOn(App.ResourceUtils, 'loadResource').mockImplementation((_names, _keys, done) => void done?.());
  vi.spyOn(App.GuideUtils, 'show').mockReturnValue();
  App.GuideUtils.currGuideId = 100;
});
afterEach(() => {
  App.ControllerManager.close('HeroGameController');
  for (const layer of LayerManager.all) layer.removeChildren();
  GlobalData.isPad = false;
  vi.restoreAllMocks();
});

async function begin(level: number, height = 1136): Promise<HeroGameBaseView> {
  stage = gameStage();
  stage.scaleMode = 'fixedWidth';
  stage.setScreen(640, height);
  GlobalData.isPad = height < 900;
  App.StageUtils.setLayerHeight(App.StageUtils.getMaxHeight());
  App.ControllerManager.open('HeroGameController', [level, false]);
  return playing(level);
}
async function playing(level: number): Promise<HeroGameBaseView> {
  await vi.dynamicImportSettled();
  const view = App.ViewManager.getView(ViewConst.HeroGameNodeView1 + level - 1) as HeroGameBaseView;
  await vi.waitFor(() => expect(view.isShow()).toBe(true));
  advance(1000);
  return view;
}

/** Draws a pin out by its ring, so far. */
function pull(view: HeroGameBaseView, pin: number, far = 40): void {
  const { x, y, width, rotation } = view.part(`pull${pin}a`);
  const [cos, sin] = [Math.cos((rotation * Math.PI) / 180), Math.sin((rotation * Math.PI) / 180)];
  const at = (out: number): [number, number] => [
    x - cos * (width / 2 - 22 + out),
    view.group.y + y - sin * (width / 2 - 22 + out),
  ];
  drag(stage, at(0), at(far));
}

describe.each([853, 1136, 1400])('on a stage %i high', (height) => {
  test.each([
    [1, 'won', [1, 3, 2], S.WON],
    [1, 'lost', [4], S.BURNED],
    [2, 'won', [3, 4, 1], S.WON],
    [2, 'lost', [4, 1], S.BURNED],
    [3, 'won', [2, 3, 1], S.WON],
    [3, 'lost', [5], S.BURNED],
    [4, 'won', [5, 2, 3, 1], S.WON],
    [4, 'lost', [2, 5, 3, 1], S.CAUGHT],
  ])('level %i can be %s', async (level, _end, pins, state) => {
    const view = await begin(level, height);
    for (const pin of pins) {
      pull(view, pin);
      advance(2200);
    }
    advance(6000);
    expect(view.gameState).toBe(state);
    const result = state === S.WON ? ViewConst.HeroGameWinView : ViewConst.HeroGameFailView;
    expect(App.ViewManager.isShow(result)).toBe(true);
  });
});

test('gold burns in fire, and stones crush', async () => {
  const view = await begin(1);
  pull(view, 2);
  advance(1500);
  expect(view.gameState).toBe(S.GOLD_BURNED);
  App.ControllerManager.close('HeroGameController');
  const next = await begin(1);
  pull(next, 1);
  advance(2500);
  pull(next, 4);
  advance(1500);
  expect(next.gameState).toBe(S.CRUSHED);
});

test('a pin leaves only when the finger ends on it, and a level can always be left or begun anew', async () => {
  const view = await begin(1);
  const pins = () => view.hTools.world.bodies.filter((body) => (body as { tag?: string }).tag === 'pull').length;
  const all = pins();
  pull(view, 4, 300);
  const [{ x, y }, { x: x2, y: y2 }] = [view.part('pull1a'), view.part('pull2a')];
  advance(300);
  drag(stage, [x, y + view.group.y], [x2, y2 + view.group.y]);
  advance(2000);
  expect([pins(), view.gameState]).toEqual([all, S.PLAY]);

  tapOn(view.resetBtn);
  const again = await playing(1);
  expect(again).not.toBe(view);
  tapOn(again.closeBtn);
  advance(100);
  expect(App.ControllerManager.getController('HeroGameController')).toBeNull();
  // Nor does a level that doesn't exist hold anybody.
  App.ControllerManager.open('HeroGameController', [7, false]);
  expect(App.ControllerManager.getController('HeroGameController')).toBeNull();
});

test('nothing goes on when a level is closed in the midst of it', async () => {
  const once = async () => {
    const view = await begin(1);
    pull(view, 4);
    advance(700);
    App.ControllerManager.close('HeroGameController');
    advance(12_000);
    expect(App.ViewManager.openNames).toEqual([]);
    return count();
  };
  await once();
  expect(await once()).toEqual(await once());
});
