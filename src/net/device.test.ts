import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { Stage } from '#engine/Stage';
import { chooseScale } from './device';

afterEach(() => {
  vi.restoreAllMocks();
  GlobalData.isPad = false;
});

test.each([
  ['a phone', true, 360, 800, 1422, false],
  ['a phone on its side', true, 800, 360, 1422, false],
  ['a short phone', true, 360, 600, 1136, false],
  ['a tablet', true, 768, 1024, 853, true],
  ['a tablet on its side', true, 1024, 768, 853, true],
  ['a computer', false, 1920, 1080, 1136, false],
  ['a narrow window', false, 500, 1000, 1280, false],
])('%s', (_name, isMobile, width, height, stageHeight, isPad) => {
  vi.spyOn(App.DeviceUtils, 'IsMobile', 'get').mockReturnValue(isMobile);
  const stage = new Stage();
  App.StageUtils.setStage(stage);
  stage.setScreen(width, height);
  chooseScale();
  expect([stage.height, GlobalData.isPad]).toEqual([stageHeight, isPad]);
});

test('screens that stand keep their kind of layout when a phone is unfolded', () => {
  vi.spyOn(App.DeviceUtils, 'IsMobile', 'get').mockReturnValue(true);
  const stage = new Stage();
  App.StageUtils.setStage(stage);
  stage.setScreen(360, 800);
  chooseScale();
  stage.setScreen(700, 800);
  chooseScale(true);
  expect([stage.height, GlobalData.isPad]).toEqual([1136, false]);
});
