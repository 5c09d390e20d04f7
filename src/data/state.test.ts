/*
 * Drives the real data singletons with messages in the server's numbered format, then checks the
 * state they keep and the events they raise. Before each test the edges of the program (socket,
 * windows, toasts, alerts, native shell, server time) are replaced by doubles that write into
 * shared arrays, and one player record is read in. A test then fills the tables it needs, pushes
 * messages and compares the arrays and fields with what it expects. The singletons live on from
 * one test to the next, so disposal after each test is what separates them.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { advance } from '#engine/clock';
import { onFailure } from '#engine/events';
import { GlobalData } from '#core/GlobalData';
import { offerGift, openGift } from './giftOffers';
import { ActType } from './ActType';
import { ResType } from './enums';
import { GameEvent } from './GameEvent';
import { PrizeParser } from './PrizeParser';
import { PrizeVo } from './PrizeVo';
import * as notices from '#core/toast';
import * as classes from '#core/classes';
import { fillTable } from './tables';
import type { RoleValues } from './SelfRoleVo';

const role = GlobalData.selfRoleVo;
const sent: Record<string, unknown>[] = [];
const opened: unknown[][] = [];
const toasts: string[] = [];
const commands: unknown[][] = [];
const asked: unknown[][] = [];
let events: string[] = [];
let stage = 0;

/** What the server sends. */
const push = (message: number, payload: unknown, code?: number): string[] => {
  // A fresh array rather than an emptied one: the result of an earlier push must survive the next,
  // as the mail check relies on when it joins the results of two pushes.
  events = [];
  App.MessageCenter.dispatch(message, payload, code);
  return events;
};

beforeEach(() => {
  // These arrays are emptied in place because they are constants that the doubles below write to.
  for (const list of [sent, opened, toasts, commands, asked]) list.length = 0;
  stage = 1;
  vi.spyOn(App, 'Socket', 'get').mockReturnValue({
    send: (map: (typeof sent)[number]) => void sent.push(map),
  } as never);
  vi.spyOn(App, 'ViewManager', 'get').mockReturnValue({ isShow: () => false } as never);
  vi.spyOn(App, 'GuideUtils', 'get').mockReturnValue({ currGuideId: 100 } as never);
  vi.spyOn(App.ControllerManager, 'open').mockImplementation((...call) => void opened.push(call));
  vi.spyOn(notices, 'toast').mockImplementation((text) => void toasts.push(text));
  const alerts = { showWin: (...values: unknown[]) => void asked.push(values) };
  // Only the alert manager counts as present, so code that first asks whether a singleton exists
  // finds that one and no other.
  vi.spyOn(App, 'has').mockImplementation((name) => name === 'AlertManger');
  vi.spyOn(App, 'AlertManger', 'get').mockReturnValue(alerts as never);
  const shell = new Proxy(
    {},
    {
      // Any method name yields a function that records the name and its arguments. A call to the
      // shell thus needs no prepared list of methods, and a test reads it back as one row of
      // commands.
      get:
        (_, name) =>
        (...values: unknown[]) =>
          void commands.push([name, ...values]),
    },
  );
  // The battle object is built anew on each call, so a test that changes stage midway is heeded
  // from the next lookup on.
  vi.spyOn(classes, 'peerOf').mockImplementation(
    (name) => (name === 'BattleUtils' ? { battleSceneId: stage } : name === 'JSUtil' ? shell : {}) as never,
  );
  // Events are recorded by type and go no further, so no view reacts to them during a test.
  // Listeners on the message center are not affected by this.
  vi.spyOn(App.SendEvent, 'dispatchEvent').mockImplementation((event) => void events.push(event.type));
  vi.spyOn(App, 'getServerTime').mockReturnValue(1000);
  // The player is level 20 with 499 gold, one short of the 500 that several tests ask for. The
  // creation time lies 49 hours before the server time of 1000, which is two full days and an
  // hour, so the first test of the record expects day 3.
  role.parse10202({ a: 1, b: 7, k: 20, j: 3, w: 12, s: 50, n: 499, m: 10, d1: 1000 - 49 * 3600, f1: '0' } as never);
  App.FunctionData.init();
  // Reading the login and starting the functions may already send requests or call the shell.
  // Dropping those lets a test count only its own.
  sent.length = commands.length = 0;
});
afterEach(() => {
  // Disposal comes before the doubles are taken away, so whatever it triggers still meets them and
  // not the real socket or shell.
  GlobalData.dispose();
  vi.restoreAllMocks();
});

test('nothing that one account has left behind reaches the next', () => {
  // Fields that are meant to keep their value across accounts. A new field of that kind has to be
  // named here, or the test takes it for a leftover.
  const constant = ['yueka_SKU', 'xiaoyueka_SKU', 'CombatEffect', 'currFrame'];
  for (const name of ['BagData', 'HeroData', 'ActData', 'FunctionData', 'CrossData', 'PetData'] as const) {
    const state = App[name] as unknown as Record<string, unknown>;
    const fields = Object.keys(state).filter((field) => !constant.includes(field));
    // Overwriting each field with a marker makes survival visible: a field that still holds the
    // marker after disposal was not reset. This covers new fields without a change here, but only
    // an object's own fields, not getters of its class.
    for (const field of fields) state[field] = 'left behind';
    GlobalData.dispose();
    expect([name, fields.filter((field) => state[field] === 'left behind')]).toEqual([name, []]);
  }
});

test('the player record: login, level, guild and VIP', () => {
  expect([role.uid, role.cz, role.czFlag, role.setNameCount, role.created_time_day]).toEqual([7, 0, false, 0, 3]);
  // The same level, VIP, guild and gold as in the login, so the first update changes none of them
  // and must not announce a new level.
  const same = { d: 20, c: 3, o: 12, g: 499, f: 10, a: 'Ann' } as RoleValues;
  const levels = vi.fn<() => void>();
  App.MessageCenter.addListener('LEVEL_UP_UPDATE', levels);
  role.parse99004(same);
  expect(levels).not.toHaveBeenCalled();
  role.parse99004({ ...same, d: 21 });
  expect(levels).toHaveBeenCalledTimes(1);
  // The message center outlives the test, so the listener has to be taken off by hand.
  App.MessageCenter.removeListener('LEVEL_UP_UPDATE', levels);

  // Guild 12 becomes 0, which is reported as leaving, and VIP goes from 3 to 5, which is reported
  // and opens the window.
  role.parse99004({ ...same, o: 0, c: 5 });
  expect(commands.map(([name, event]) => `${String(name)} ${String(event)}`)).toEqual([
    'thinking_track guild_leave',
    'adjustEvent20038 vip_5',
  ]);
  expect(opened).toEqual([['VipUpController', [2, 5]]]);
  events = [];
  // These two events come from a delayed step, so they appear only once the clock has moved on.
  advance(2100);
  expect(events).toEqual(['FUNC_STATE_UPDATE', 'ACTIVITY_DATA_UPDATE']);
  expect(App.FunctionData.getFuncIdStatus(13)).toBe(true);
});

describe('rewards', () => {
  beforeEach(() => {
    fillTable('BasePropList', [
      { prop_id: 17, prop_type_id: 1, prop_quality: 2 },
      { prop_id: 1002, prop_type_id: 1, prop_quality: 2 },
      { prop_id: 1003, prop_type_id: 1, prop_quality: 1 },
    ]);
    fillTable('BasePropTypesList', [{ prop_type_id: 1, propt_type_order: 4 }]);
    fillTable('BaseRoleList', [{ role_id: 5, role_quality: 5 }]);
    fillTable('BaseAvatarList', [
      { avatar_id: 1, avatar_type_id: 2 },
      { avatar_id: 2, avatar_type_id: 1 },
    ]);
    fillTable('BaseMessagesList', [{ message_id: 190342, message_zh_CN: 'no ' }]);
  });
  const read = (prizes: PrizeVo[]) => prizes.map(({ type, id, num }) => `${type}:${id}x${num}`).join(' ');

  // Each row holds a reward, then the result of parse, then that of parse0. In the long row prop
  // 1003 comes first when sorted, having quality 1 against 2. Unsorted, the props run 17, 1002,
  // 1003 although the text begins with 1002, because JavaScript lists integer keys in ascending
  // order.
  test.each([
    [{ g: 500, d: 20 }, '7:2x20 6:3x500', '7:2x20 6:3x500'],
    [{ e: 10, x: 5, g: 1 }, '5:1x10 6:3x1 14:1x5', '5:1x10 14:1x5 6:3x1'],
    [
      '{"p":{"1002":3,"17":1,"1003":"2"},"r":{"5":1},"a":[1,2,3]}',
      '8:1x0 4:5x1 2:1003x2 2:17x1 2:1002x3',
      '8:1x0 4:5x1 2:17x1 2:1002x3 2:1003x2',
    ],
    [{ d: [0] as never }, '7:2x0', '7:2x0'],
    [null, '', ''],
    ['0', '', ''],
    ['{}', '', ''],
    ['{"g":', '', ''],
  ])('%j', (reward, sorted, plain) => {
    const failures: unknown[] = [];
    const stop = onFailure((error) => failures.push(error));
    expect([read(PrizeParser.parse(reward)), read(PrizeParser.parse0(reward))]).toEqual([sorted, plain]);
    stop();
    // Broken JSON yields an empty list instead of an exception, but is reported. Both parsers read
    // it, hence two failures.
    expect(failures).toHaveLength(reward === '{"g":' ? 2 : 0);
  });

  test('an id without a row says so', () => {
    const prize = new PrizeVo(ResType.Prop, 44, 1);
    expect([toasts, prize.name]).toEqual([['no 44'], '']);
    prize.setData(ResType.Equipment, 17, 1);
    expect(prize.propt_type_order).toBe(4);
  });
});

test('the bag', () => {
  const bag = App.BagData;
  const items = {
    p: [
      [1, 0],
      [2, 1],
      [2, 5],
    ],
    s: [[30, 2]],
  };
  // Prop 2 is listed twice and the later count stands: 5, not the sum of 6. The rows kept in props
  // are keyed by their position in the message, so dropping the zero count at 0 leaves keys 1 and
  // 2.
  expect(push(10208, items)).toEqual(['BAG_DATA_UPDATE', 'BAG_RESHINT_UPDATE']);
  expect([bag.getNumsInBag(2, 1), bag.getNumsInBag(2, '2'), bag.props, bag.artifactNum]).toEqual([
    0,
    5,
    { 1: [2, 1], 2: [2, 5] },
    1,
  ]);
  // With an error code the payload is ignored: nothing is emptied and no event follows.
  expect(push(10208, {}, 5)).toEqual([]);
  expect(bag.artifactNum).toBe(1);

  const artifact = { artifact_quality: 3, artifact_star: 1, is_exclusive: 0, is_upgrade: 1, artifact_exp: 50 };
  fillTable('BaseArtifactList', [
    { artifact_id: 30, ...artifact, spend_artifact_exp: 99 },
    { artifact_id: 31, ...artifact, spend_artifact_exp: 100 },
    { artifact_id: 29, ...artifact, artifact_star: 0, spend_artifact_exp: 0 },
  ]);
  // Only artifact 30 is owned. It beats 29 by a star, while 30 and 31 equal it in quality and
  // star, and equal is not better.
  expect([29, 30, 31].map((id) => bag.hasBetterArtifact(id))).toEqual([true, false, false]);
  // Adding 69 to the ids gives costs of 99 and 100, one on each side of the limit.
  expect([30, 31].map((id) => bag.canArtifactLevel({ ...artifact, spend_artifact_exp: id + 69 } as never))).toEqual([
    true,
    false,
  ]);
  const gold = Object.assign(new PrizeVo(), { type: ResType.Gold, num: 500 });
  expect([bag.checkResEnough(gold), bag.checkResEnough(Object.assign(gold, { num: 499 }))]).toEqual([false, true]);

  expect(push(12802, { a: [{ bb: 1 }, { bb: 99, cc: 2 }] })).toEqual(['DIALY_MISSION_UPDATE']);
  // An empty list raises nothing here, yet the same message raises the event after disposal at the
  // end of this test: what earlier lists left behind belongs to the account.
  expect(push(12802, { a: [] })).toEqual([]);
  push(18204, { b: [1], c: [4] });
  push(18204, { b: [2], c: [4] });
  expect([role.smallGameBoxPrize, bag.getGameState(4)]).toEqual([1, 1]);
  GlobalData.dispose();
  expect([bag.props, bag.artifactNum, bag.getGameState(4)]).toEqual([{}, 0, 0]);
  expect(push(12802, { a: [] })).toEqual(['DIALY_MISSION_UPDATE']);
});

test('red points', () => {
  const functions = App.FunctionData;
  fillTable('BaseFuncsTriggersList', [
    { func_id: 27, func_level: 30 },
    { func_id: 106, func_level: 1 },
  ]);
  expect(
    push(99012, [
      { a: 27, b: 1 },
      { a: '106', b: '1' },
    ]),
  ).toEqual(['FUNC_STATE_UPDATE']);
  push(99012, [{ a: 106, b: 0 }]);
  functions.setFuncIdStatus(500, 1);
  // Function 27 stays at 0 although the server reported 1, since it needs level 30 and the player
  // has 20. Function 106 is accepted as strings and then switched off.
  expect(functions.StateList).toEqual({ 27: 0, 29: 1, 106: 0 });
  functions.OpenCtrlByFuncID(113, 203);
  functions.OpenCtrlByFuncID(302);
  expect(opened).toEqual([
    ['BootCampController', [0, 2]],
    ['HeroTrialController', undefined],
    ['CommonShopController', 5],
  ]);
});

test('the activity list', () => {
  const row = (act_id: number, act_show_type: number, act_type = 0) => ({
    act_id,
    act_show_type,
    act_type,
    act_no: '',
  });
  fillTable('BaseActivityList', [row(3068, 2, 5), row(3001, 2, 5), row(2010, 2, 3), row(4003, 1), row(103, 7)]);
  // Activity 103 ends exactly at the server time of 1000 and the others a second later. So
  // findActId no longer finds 103, while findActId2 and the total still include it. Activity 9 has
  // no table row and gets the default pictures.
  const lst = [3068, 3001, 2010, 4003, 103, 9].map((a) => ({ a, d: a === 103 ? 1000 : 1001 }));
  expect(push(10802, { rh: 1, lst })).toEqual(['ACTIVITY_DATA_UPDATE']);
  const acts = App.ActData;
  const ids = (list: { m_act_id: number }[]) => list.map((act) => act.m_act_id);
  expect(
    [acts.mLimitActVo, acts.winterActVo, acts.triggerActVo, acts.mWonderActVo, acts.skinAndHeroActVo].map(ids),
  ).toEqual([[2010], [2010, 103], [3001], [4003], [4003]]);
  expect([acts.mTotalActVo.length, acts.findActId(103), acts.findActId2(103)?.m_act_id]).toEqual([6, undefined, 103]);
  expect([acts.findActId(9)?.getIcon(), acts.findActId(9)?.getBanner()]).toEqual(['act_101', 'act_b_121']);
});

test('gifts are offered one at a time', () => {
  const acts = App.ActData;
  push(99044, { act_id: 3003, level: 24 });
  push(99030, { act_id: 3002 });
  offerGift(acts);
  // The fifth argument of the alert is the callback for declining. After it runs, a second offer
  // asks nothing more, but the gifts can still be opened below.
  const [decline] = asked.map((values) => values[4] as () => void);
  decline?.();
  offerGift(acts);
  expect([asked.length, opened.length]).toEqual([1, 0]);
  openGift(acts);
  openGift(acts);
  openGift(acts);
  expect(opened.map(([, arg]) => arg)).toEqual([
    [11, 3003],
    [11, ActType.GiftPack5Hero],
  ]);
  push(99030, { act_id: 3006 });
  GlobalData.dispose();
  openGift(acts);
  expect(opened).toHaveLength(2);
  // The stage gift is for beginners.
  push(99030, { act_id: 3006 });
  stage = 51;
  openGift(acts);
  expect(opened).toHaveLength(2);
});

test('modes across servers', () => {
  const cross = App.CrossData;
  fillTable('BaseFuncsTriggersList', [{ func_id: 308, func_level: 20 }]);
  const windows = [
    { a: 305, b: 1000, c: 2000 },
    { a: 306, b: 999, c: 1000 },
  ];
  expect(push(17410, { lts: windows })).toEqual(['CROSS_SERVER_ICON']);
  // At time 1000 one window is just beginning and the other just ending, and 306 is the one
  // reported. An empty message then clears the function but leaves the countdown; below level 20
  // both are 0.
  expect([cross.crossFuncId, cross.crossCountdown]).toEqual([306, 1000]);
  push(17410, {});
  expect([cross.crossFuncId, cross.crossCountdown]).toEqual([0, 1000]);
  role.level = 19;
  push(17410, { lts: windows });
  expect([cross.crossFuncId, cross.crossCountdown]).toEqual([0, 0]);
  expect(push(17402, { a: '2' })).toEqual(['CROSS_SERVER_BOSS_DATA', 'CROSS_SERVER_DATA']);
});

test('pets', () => {
  const pets = App.PetData;
  pets.req16401();
  expect(sent).toEqual([]);
  fillTable('BaseChariotDataList', [{ chariot_id: 1 }, { chariot_id: 2 }, { chariot_id: 3 }]);
  const level = (chariot_id: number, at: number, effect: object, more: object = {}) => ({
    chariot_id,
    level: at,
    chariot_quality: 2,
    chariot_effect: JSON.stringify(effect),
    type: 1,
    cost_prop_id: 2,
    cost_prop_num: 1,
    cost_gold: 499,
    ...more,
  });
  fillTable('BaseChariotLevelList', [
    level(1, 3, { 101: 100, 121: 300 }),
    level(2, 5, { 101: 50, 999995: 7 }, { type: 3 }),
  ]);
  const skill = { level: 1, skill_id: 1, cost_prop_id: 2, cost_prop_num: 1, cost_gold: 0 };
  fillTable('BaseChariotActiveSkillList', [{ chariot_id: 2, skill_quality: 1, ...skill, level: 5 }]);
  const passive = (auto_id: number, place: number, cost_gold: number) => ({
    auto_id,
    chariot_id: 2,
    place,
    ...skill,
    cost_gold,
  });
  fillTable('BaseChariotPassiveSkillList', [
    passive(1, 1, 500),
    passive(2, 2, 0),
    passive(3, 3, 0),
    // The last level costs nothing, and nothing follows it.
    { ...passive(4, 1, 0), level: 30, cost_prop_num: 0 },
  ]);
  expect(
    push(16402, [
      { a: 1, b: 3, c: 2 },
      // Its active skill has caught up with it.
      { a: 2, b: 5, c: 2, e: 5 },
    ]),
  ).toEqual(['PET_DATA_UPDATE']);
  push(10208, { p: [[2, 1]] });
  // Shared stats add up over the owned pets, 100 and 50 making 150. The entry 999995 is left out
  // of that list and read through addMp instead. Pet 3 isn't owned and adds 0.
  expect([pets.getAllPetAttribute(), pets.addMp(2), pets.addMp(3), pets.myPetCount]).toEqual([[150, 300], 7, 0, 2]);
  expect([pets.canUpgradeAdvance(), pets.canSkillUpgrade()]).toEqual([false, false]);
  role.gold = 500;
  // One more gold decides it. At tier 2 only the first passive place is open, and it costs 500;
  // the free skills at places 2 and 3 are closed, and the active skill at level 5 may not pass its
  // pet's level 5.
  expect(pets.canSkillUpgrade()).toBe(true);
  push(16402, [{ a: 2, b: 5, c: 2, d: [{ a1: 1, b1: 30 }], e: 5 }]);
  expect(pets.canSkillUpgrade()).toBe(false);
});

test('heroes: list, work, skins, mails', () => {
  const heroes = App.HeroData;
  expect(
    push(10210, [
      { a: 1, b: 5 },
      { a: 2, b: 5, h: 5, ha: 9 },
    ]),
  ).toEqual(['HERO_DATA_UPDATE']);
  expect(sent.map(({ c }) => c)).toEqual([12059, 18003]);
  push(10210, [{ a: 2, b: 5, h: 5, ha: 9 }]);
  // The second list replaces the first, so hero 1 is gone, and the two requests are not sent
  // again.
  expect([sent.length, Object.keys(heroes.memberList), heroes.getRoomsNum()]).toEqual([2, ['2'], 49]);

  const messages = { 190236: 'busy: ', 190238: 'b', 190523: 'f', 416006: '+' };
  fillTable(
    'BaseMessagesList',
    Object.entries(messages).map(([id, message_zh_CN]) => ({ message_id: Number(id), message_zh_CN })),
  );
  push(10630, { b: ['2'], f: [2], g: [3] });
  // Hero 2 stands in the lists b and f, the second and sixth letters, which matches the flags set.
  // The ids match whether they come as strings or numbers.
  expect([heroes.getLockedType(2), heroes.getLockedTypeArr('2'), heroes.loctedAlertStr(2)]).toEqual([
    2,
    [0, 1, 0, 0, 0, 1, 0],
    'busy: b+f',
  ]);

  fillTable('BaseRoleList', [{ role_id: 5, skin_id: 77 }]);
  const skins = [
    [0, 0, 0],
    [5, 0, 9],
    [5, 1, 9],
    [0, 1, 9],
  ].map(([skin, hide, special]) => heroes.getHeroShowSkinId2(5, skin ?? 0, hide ?? 0, special));
  // The special skin 9 wins unless it is hidden; then the worn skin 5 shows, and without one the
  // hero's own skin 77 from the table.
  expect(skins).toEqual([77, 9, 5, 77]);
  GlobalData.heroInfoCacheData[2] = heroes.memberList[2];
  expect(push(17804, { a: 2, b: { a: 6, b: 9, c: 1 } })).toEqual([
    'HERO_INFO_MAIN_CA',
    'ROLE_SKIN_EQUIP_UPDATE2',
    'ROLE_SKIN_EQUIP_UPDATE',
  ]);
  expect(heroes.memberList[2]).toMatchObject({ skin_id: 6, special_skin_id: 9, skin_hide: 1 });

  App.FunctionData.setFuncIdStatusE(23, 1);
  expect(push(11202, { a: [{ h: 0 }], b: 1 }).concat(push(11202, { a: [], b: 2 }))).toEqual([]);
  push(11202, { a: [], b: 1 });
  expect(App.FunctionData.getFuncIdStatus(23)).toBe(false);
  push(17602, { a: { a: 'x', d: 'Bo' }, b: { f: [{ ty: 0 }, { ty: 6 }] } });
  // The entry with ty 0 is dropped, and the other keeps its position 1 as its key.
  expect(heroes.cacheRoleData['x']?.achievement_data).toEqual({ 1: { ty: 6 } });
  expect(push(17602, {})).toEqual([GameEvent.ROLE_INFO_UPDATE]);
});
