import { afterEach, expect, test } from 'vitest';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { ActType } from '#data/ActType';
import { ProtocolType } from '#net/ProtocolType';
import { AppsFlyerEvent } from './AppsFlyerEvent';
import { packEvents, purchaseEvents } from './purchaseEvents';
import { QudaoCons } from './QudaoCons';
import { ThinkingEvent } from './ThinkingEvent';

afterEach(() => {
  settings.attribution = {};
  GlobalData.quDao = 1;
});

const groups = [
  'GuoNei',
  'HaiwaiAndroid',
  'HaiwaiIOS',
  'HaiwaiIOSKo',
  'GuoNeiIOS',
  'GooglePlay',
  'AndroidQudao',
] as const;
test.each([
  [1, ''],
  [1001, ''],
  [5500, ''],
  [13, 'GuoNei AndroidQudao'],
  [5604, 'HaiwaiAndroid GooglePlay AndroidQudao'],
  [5605, 'HaiwaiAndroid AndroidQudao'],
  [20036, 'HaiwaiIOS HaiwaiIOSKo'],
  [21000, 'HaiwaiIOS'],
  [22001, 'HaiwaiIOS HaiwaiIOSKo'],
  [22002, ''],
  [31000, 'GuoNei GuoNeiIOS'],
  [31001, ''],
])('channel %i belongs to: %s', (channel, names) => {
  expect(groups.filter((name) => QudaoCons[`is${name}`](channel)).join(' ')).toBe(names);
  expect(QudaoCons.isIosQudao(channel)).toBe(/IOS/.test(names));
});

test('tokens depend on the channel, and what has none stays silent', () => {
  settings.attribution = {
    android: { af_login: 'aaaaaa', Lv10: 'never1' },
    android5602: { Lv10: 'bbbbbb' },
    ios20033: { Lv10: 'cccccc' },
    gift5602: { g58_buy: '' },
  };
  const { getEvent, getEventIOS, adjustEvent_gift } = AppsFlyerEvent;
  const on = (channel: number) => {
    GlobalData.quDao = channel;
    return [getEvent('af_login'), getEvent('Lv10'), getEventIOS('Lv10'), adjustEvent_gift('g58_buy')];
  };
  expect(on(5601)).toEqual(['aaaaaa', '', '', '']);
  expect(on(5602)).toEqual(['aaaaaa', 'bbbbbb', '', '']);
  expect(on(20033)[2]).toBe('cccccc');
  expect([getEvent('battle_6_1'), getEvent('toString')]).toEqual(['', '']);
});

test('a purchase is reported by what was bought, and where', () => {
  const mall = { mall_type: 0, pf_order: 1 };
  const activity = ActType.GiftPack78SLevel;
  expect(purchaseEvents({ channel: 5603, mallId: 1, mall, activity, isFirst: true })).toEqual([
    ['adjustEvent', 'chongzhi'],
    ['adjustEvent', 'pay_mon_card'],
    ['adjustEvent', 'buy_gift_package_level_78'],
    ['adjustEvent_gift', 'g78_buy2'],
  ]);
  const first = { channel: 20038, mallId: 4001015, mall: { mall_type: 1, pf_order: 1 }, activity: 0, isFirst: true };
  expect(purchaseEvents(first).map(([, name]) => name)).toEqual(['chongzhi', 'gift648_3', 'first_pay', 'pobing_pay']);
  expect(Object.keys(packEvents)).toHaveLength(24);
});

test('every request has its answer next to it', () => {
  expect(Object.keys(ProtocolType)).toHaveLength(884);
  expect(ProtocolType.USER_LOGIN_UP).toBe(10201);
  expect(ProtocolType.PUSH_DOPUSHDISCONNECTREASON_DOWN).toBe(99020);
  expect(ThinkingEvent.levelup).toBe('levelup_correct');
});
