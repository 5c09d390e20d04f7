import { afterEach, expect, test, vi } from 'vitest';
import { advance, driveByHand } from '#engine/clock';
import { Group } from '#engine/Group';
import { App } from './App';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';
import { CommonConfig } from './CommonConfig';
import { GlobalData } from './GlobalData';
import { ObjectPool } from './ObjectPool';
import { settings } from './settings';
import { storage } from './storage';

const start = { ...settings };
afterEach(() => {
  storage.clear();
  vi.restoreAllMocks();
  Object.assign(settings, start);
  GlobalData.quDao = 1;
});

test.each([
  [5601, 'S5 M1 M39 D1 D34 K1 K3 D35 D48 N1', [5, 6, 44, 45, 78, 79, 81, 82, 95, 96]],
  [20036, 'M1', [6]],
  [5506, 'S10 M1', [10, 11]],
  [30000, 'S10 M1', [10, 11]],
  [1, 'S150', [150]],
])('servers of channel %i are called %s', (channel, names, ids) => {
  expect(ids.map((id) => GlobalData.getServerName(id, channel)).join(' ')).toBe(names);
});

test('settings come back as they were stored, or with their first values', () => {
  const restore = (stored: Record<string, string>) => {
    storage.clear();
    for (const [key, value] of Object.entries(stored)) GlobalData.setLocalItem(key, value);
    GlobalData.restoreSettings();
    const { bgSound, effSound, autoCompose, showBullet, autoZhenrong, topOffset, LANGUAGE } = GlobalData;
    return [bgSound, effSound, autoCompose, showBullet, autoZhenrong, topOffset, LANGUAGE];
  };
  expect(restore({})).toEqual([0.2, 0.42, 0, 1, 1, 0, 'zh_CN']);
  const stored = {
    bgSound: '0',
    effSound: '0.7',
    autoCompose: 'x',
    showBullet: 'x',
    autoZhenrong: '0',
    topOffset: '60',
  };
  expect(restore({ ...stored, LANGUAGE: 'ko' })).toEqual([0, 0.7, 1, 0, 0, 60, 'ko']);
  expect(restore({ bgSound: 'broken', autoCompose: '0', showBullet: '0' }).slice(0, 4)).toEqual([0.2, 0.42, 0, 0]);
});

test('the test channel is closed to builds for players', () => {
  expect(GlobalData.quDao).toBe(1);
  settings.isTest = false;
  expect(GlobalData.quDao).toBe(0);
  GlobalData.quDao = 5601;
  expect(GlobalData.quDao).toBe(5601);
});

test('a switch of the account clears what belonged to the player, and only that', () => {
  class TestState extends BaseClass {
    gold = 5;
    reset(): void {
      this.gold = 0;
    }
  }
  defineClass('TestState', TestState);
  const state = TestState.getInstance();
  const other = vi.fn<() => void>(() => {
    throw new Error('no');
  });
  const forget = GlobalData.onDispose(other);
  vi.spyOn(console, 'error').mockReturnValue();
  GlobalData.setLocalItem('autoCompose', 1);
  Object.assign(GlobalData, {
    rankCacheData: { 1: [] },
    emailCacheData: [1],
    serverData: {},
    isLogined: true,
    dist_id: 4,
    newHeroIsShow: 1,
  });
  const shared = GlobalData.chatCacheData;
  GlobalData.dispose();
  expect(GlobalData).toMatchObject({
    rankCacheData: {},
    isLogined: false,
    dist_id: 4,
    newHeroIsShow: 1,
    autoCompose: 1,
  });
  expect(GlobalData.emailCacheData ?? GlobalData.serverData).toBeUndefined();
  expect(GlobalData.chatCacheData).not.toBe(shared);
  expect(GlobalData.notEnoughCount).toBe(0);
  expect(GlobalData.qqBlockHeroArr).toHaveLength(38);
  expect(other).toHaveBeenCalledOnce();
  expect(state.gold).toBe(0);
  forget();
});

test('emptied containers give their cells back to the pool', () => {
  class TestCell extends Group {
    dispose = vi.fn<() => void>(() => void this.parent?.removeChild(this));
  }
  defineClass('TestCell', TestCell);
  const group = new Group();
  const cells = [new TestCell(), new TestCell()];
  for (const cell of [...cells, new Group()]) group.addChild(cell);
  GlobalData.cacheGroupChildren(group);
  expect(group.numChildren).toBe(0);
  expect([ObjectPool.pop('TestCell'), ObjectPool.pop('TestCell')]).toEqual(expect.arrayContaining(cells));
  GlobalData.removeGroupChildren(null);
});

test.each([
  [1.25, 1, 1.3],
  [-1.25, 1, -1.2],
  [7.6, -2, 8],
])('%f to %i digits is %f', (value, digits, rounded) => expect(GlobalData.math_round(value, digits)).toBe(rounded));

test('the pool is emptied after twenty minutes in the town', () => {
  const clean = vi.spyOn(ObjectPool, 'clear');
  const time = vi.spyOn(App, 'getServerTime').mockReturnValue(5000);
  GlobalData.lastCleanTime = 0;
  GlobalData.checkClean();
  GlobalData.lastCleanTime = 3800;
  GlobalData.checkClean();
  expect(clean).not.toHaveBeenCalled();
  time.mockReturnValue(5001);
  GlobalData.checkClean();
  GlobalData.checkClean();
  expect(clean).toHaveBeenCalledOnce();
});

test('a tutorial step without an answer may be skipped', () => {
  driveByHand();
  const guide = { currGuideId: 5, showSkipBtn: vi.fn<() => void>() };
  vi.spyOn(App, 'GuideUtils', 'get').mockReturnValue(guide as never);
  GlobalData.guideSetTimeout();
  advance(4000);
  GlobalData.guideSetTimeout();
  advance(5000);
  GlobalData.clearSetTimeout();
  advance(5000);
  expect(guide.showSkipBtn).not.toHaveBeenCalled();
  GlobalData.guideSetTimeout();
  advance(6100);
  expect(guide.showSkipBtn).toHaveBeenCalledOnce();
  guide.currGuideId = 100;
  GlobalData.guideSetTimeout();
  advance(7000);
  expect(guide.showSkipBtn).toHaveBeenCalledOnce();
});

test('the build settings name the platform and the gateway', () => {
  Object.assign(settings, { platform: 2, gateWay: 'https://gate' });
  expect(CommonConfig.isWeb(CommonConfig.platform)).toBe(false);
  expect(CommonConfig.isWeb(5)).toBe(true);
  expect(GlobalData.GATE_WAY).toBe('https://gate');
});
