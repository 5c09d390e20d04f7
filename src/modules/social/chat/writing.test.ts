import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseSceneList } from '#data/tables';
import { loadTables } from '#server/game/tables';
import { obey } from './commands';
import { refusalToWrite } from './sendGate';

const [TEST, ABROAD, AT_HOME, MINI_GAME] = [1, 5601, 13, 101];
const { quDao } = GlobalData;
afterEach(() => {
  GlobalData.quDao = quDao;
  vi.restoreAllMocks();
});

test.each([
  [TEST, 24, 0, 'Stage 25'],
  [TEST, 25, 0, ''],
  [AT_HOME, 24, 1, ''],
  [ABROAD, 19, 0, 'Stage 20'],
  [ABROAD, 20, 0, ''],
  [MINI_GAME, 0, 0, ''],
])('in channel %i, after stage %i and with VIP %i, the refusal names "%s"', (channel, last_scene_id, vip, refusal) => {
  loadTables();
  const names = new Map([20, 25].map((stage) => [BaseSceneList.getInfo(stage)?.scene_name, `Stage ${stage}`]));
  vi.spyOn(BaseMessagesList, 'getMessage').mockImplementation((id) => names.get(Number(id)) ?? '{rep1}');
  GlobalData.quDao = channel;
  Object.assign(GlobalData.selfRoleVo, { last_scene_id, vip });
  expect(refusalToWrite()).toBe(refusal);
});

test('support commands are obeyed and not sent, but for thrown dice', () => {
  loadTables();
  const open = vi.spyOn(App.ControllerManager, 'open').mockReturnValue();
  const desk = { clear: vi.fn<() => void>(), close: vi.fn<() => void>() };
  GlobalData.selfRoleVo.nickname = 'Ann';
  const sent = [
    'Hi #1',
    '#herogame7',
    '#testopenlevel2_30',
    '#openFunc_1_1',
    '#rep_1_2',
    '#showmap*12',
    '#showuieffect',
  ];
  expect(sent.map((text) => obey(text, desk))).toEqual(['Hi #1', null, null, null, null, null, null]);
  expect(open.mock.calls).toEqual([
    ['HeroGameController', [7, false]],
    ['LevelupController', [1, 30, 29]],
  ]);
  expect([GlobalData.testMapid, GlobalData.PLAY_UI_Effect]).toEqual(['12', false]);
  expect([desk.close.mock.calls.length, desk.clear.mock.calls.length]).toEqual([1, 1]);
  GlobalData.PLAY_UI_Effect = true;
  GlobalData.testMapid = '';
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  vi.spyOn(BaseMessagesList, 'getMessage').mockReturnValue('{rep1}: {rep2}');
  expect(obey('Now: #roll', desk)).toBe('Ann: 50');
});
