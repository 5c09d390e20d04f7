import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { ViewConst } from '#data/ViewConst';
import { advance } from '#engine/clock';
import { Stage } from '#engine/Stage';
import { FangChenMI } from './FangChenMI';

let watch: FangChenMI;
let sent: string[];
const answer = (data?: object) => App.MessageCenter.dispatch('GET_VERIFIED', data ? { code: 0, data } : null);
const played = () => sent.map((address) => new URL(address).searchParams.get('online_duration'));

beforeEach(() => {
  advance(0);
  App.StageUtils.setStage(new Stage());
  sent = [];
  vi.spyOn(App.HttpGet2, 'send').mockImplementation((_key, address) => void sent.push(address));
  settings.playTime = { ...settings.playTime, address: 'http://local', key: 'KEY', games: { default: '1' } };
  watch = new FangChenMI();
  watch.initEvent();
  watch.loopSend('a&b', 's');
});
afterEach(() => {
  watch.dispose();
  App.ViewManager.destroy(ViewConst.FangView);
  GlobalData.is_real_name = 1;
  vi.restoreAllMocks();
});

test('three minutes of play are told, and told again until the service accepts them', () => {
  answer({ is_open: 1, is_real_name: 1, is_adult: 1 });
  advance(181_000, 100);
  expect(played()).toEqual(['0', '180']);
  answer();
  advance(61_000, 100);
  expect([played()[2], watch.timegap]).toEqual(['180', 180]);
  answer({ is_open: 1, is_real_name: 1, is_adult: 1 });
  expect(watch.timegap).toBe(0);
  expect(new URL(sent[0] ?? '').searchParams.get('login_account')).toBe('a&b');
});

test.each([
  ['an unverified player with time left', { is_open: 1, is_real_name: 0, is_adult: 0, surplus_duration: 9 }, 1],
  ['an unverified player without', { is_open: 1, is_real_name: 0, is_adult: 0, surplus_duration: 0 }, 3],
  ['a minor without', { is_open: 1, is_real_name: 1, is_adult: 0, surplus_duration: 0 }, 2],
  ['a minor whose time is not watched', { is_open: 0, is_real_name: 1, is_adult: 0, surplus_duration: 0 }, 0],
  ['an adult', { is_open: 1, is_real_name: 1, is_adult: 1, surplus_duration: 0 }, 0],
])('%s', (_who, verdict, mode) => {
  answer(verdict);
  const view = App.ViewManager.getView(ViewConst.FangView) as unknown as { type: number };
  expect(App.ViewManager.isShow(ViewConst.FangView) ? view.type : 0).toBe(mode);
});
