/*
 * Fills single tables with a few hand-made rows through fillTable and checks what their lookups
 * and texts make of them. Each test fills the tables whose rows it relies on, while the message
 * table is filled before every test, because names such as "Attack" in the expected texts come
 * from it. Channel and language are shared global state that prices depend on, so both are set
 * back after use. Expected values lean on edge cases: missing rows, the ends of ranges and rows
 * given out of order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GlobalData } from '#core/GlobalData';
import { fillLater } from './tables/table';
import {
  BaseArtifactList,
  BaseAvatarList,
  BaseChariotLevelList,
  BaseDungeonBuffPoolList,
  BaseEffectList,
  BaseFuncsTriggersList,
  BaseGemSuitsList,
  BaseGuildMillList,
  BaseGuildOlogyCostList,
  BaseHeroPreheatJobRankList,
  BaseItemSuitsList,
  BaseRoleList,
  BaseSceneList,
  BaseSkillList,
  BaseSkillPositionList,
  BaseVipList,
  BaseVipMallList,
  copySkill,
  fillTable,
} from './tables';

const json = JSON.stringify;

// Object.entries hands the ids over as strings, so they are turned back into numbers to match a
// numeric message_id column.
beforeEach(() => {
  const texts = { 20171: 'Attack', 20172: 'Health', 20174: 'Speed', 308574: '{rep1} only', 323003: 'Fire', 9: 'Wolf' };
  fillTable(
    'BaseMessagesList',
    Object.entries(texts).map(([id, message_zh_CN]) => ({ message_id: Number(id), message_zh_CN })),
  );
});
afterEach(() => {
  GlobalData.quDao = 1;
});

// fillLater only keeps the reader. The first value asked for runs it, and the later two find the
// table filled, hence one call for three reads.
test('a table is read once, when any of its values is asked for', () => {
  const read = vi.fn<() => object[]>(() => [{ vip: 3 }, { vip: 2 }]);
  fillLater(BaseVipList, read);
  expect(read).not.toHaveBeenCalled();
  expect([BaseVipList.vipMax, BaseVipList.num, BaseVipList.getInfo(2)]).toEqual([3, 2, { vip: 2 }]);
  expect(read).toHaveBeenCalledTimes(1);
  // Filling again replaces the rows instead of adding to them. Without rows vipMax falls back to
  // 1, while num is 0.
  fillTable('BaseVipList', []);
  expect([BaseVipList.vipMax, BaseVipList.num]).toEqual([1, 0]);
});

test('the texts of effects', () => {
  // Keys that look like integers are walked in ascending order, so 106 comes before 121 although
  // it is written later. 0.12349 becomes 1234.9, is floored to 1234 and shows as 12.34%: cut, not
  // rounded.
  fillTable('BaseAvatarList', [{ avatar_id: 1, avatar_effect: json({ 121: 100, 106: 0.12349 }) }, { avatar_id: 2 }]);
  expect(BaseAvatarList.ParseEffect(1)).toEqual(['+12.34% Attack\n+100 Health', '']);
  expect(BaseAvatarList.ParseEffect(2)).toBeUndefined();
  // Here the size of a value decides, not the effect's own flag: 150 is flat, and 0.29 is a
  // percentage even though 151 is marked as flat in shownEffects.
  fillTable('BaseGemSuitsList', [{ suits_id: 1, suits_effect: json({ 101: 150, 151: 0.29 }) }]);
  expect(BaseGemSuitsList.ParseEffect(1)).toBe('+150 Attack\n+29% Speed\n');
  // The value is multiplied before its size is judged: 0.03 four times is 0.12, below 10 and so
  // 12%, while 3 four times is 12 and prints flat.
  fillTable('BaseDungeonBuffPoolList', [{ buff_id: 1, buff_effect: json({ 106: 0.03, 121: 3 }) }]);
  expect(BaseDungeonBuffPoolList.ParseEffect2(1, 4)).toBe('+12% Attack\n+12 Health\n');
  expect(BaseDungeonBuffPoolList.ParseEffect(7)).toBe('');
  // GetEffectDesc goes by effect_data_type_2 instead: 1 prints the value as it is, anything else
  // as a percentage.
  fillTable('BaseEffectList', [
    { effect_id: 101, effect_data_type_2: 1 },
    { effect_id: 106, effect_data_type_2: 2 },
  ]);
  expect(BaseEffectList.GetEffectDesc('{"106":0.05,"101":7}')).toEqual(['Attack +7', 'Attack +5%']);

  // An artifact's effects are a list, not a map. The third entry of a row limits it to one
  // element, here 3, whose name is "Fire".
  const effects = json([
    [101, 50],
    [126, 0.1, 3],
  ]);
  fillTable('BaseArtifactList', [{ artifact_id: 1, artifact_effect: effects, artifact_skills: '0' }]);
  const block = (first: string, second: string) =>
    `<font color='${first}'>Fire only</font>\n<font color='${second}'>+10% Health</font>`;
  expect(BaseArtifactList.ParseEffect(1, 3)).toEqual(['+50 Attack', block('#50c64d', '#C29759')]);
  // Without an element given, the limited effect is still listed, but both of its lines turn grey.
  expect(BaseArtifactList.ParseEffect(1)[1]).toBe(block('#7e7e7e', '#7e7e7e'));
});

test('the suit of an item tip', () => {
  // The outer keys are the numbers of pieces that a bonus needs. With 3 of 4 worn, the bonuses for
  // 2 and 3 are lit and the one for 4 stays grey.
  const suits_effect = json({ 2: { 106: 0.1 }, 3: { 126: 0.15 }, 4: { 106: 0.2, 126: 0.2 } });
  fillTable('BaseItemSuitsList', [{ item_suits_id: 1, suits_name: 9, suits_effect }]);
  // Plain objects with a list of runs are enough for setSuitLabel to write to. The first is the
  // title, the other three take one bonus each.
  const labels = Array.from({ length: 4 }, () => ({ runs: [] as { text: string; color?: string }[] }));
  const [title, ...lines] = labels;
  // The condition only narrows the type, since the array has four labels.
  if (title) BaseItemSuitsList.setSuitLabel(title, lines, 1, 3);
  expect(labels.map(({ runs }) => `${runs[0]?.text} ${runs[0]?.color}`)).toEqual([
    'Wolf(3/4) #e1a413',
    '+10% Attack #c29759',
    '+15% Health #c29759',
    '+20% Health #7e7e7e',
  ]);
});

// Prices stand in hundredths: 648 gives 6.48 and 120000 gives 1200. Text and amount are chosen
// separately, so channel 1 in English shows $0.99 while its amount stays 6.48.
test.each([
  [1, 'zh_CN', '6.48元', 6.48],
  [1, 'en', '$0.99', 6.48],
  [2, 'en', '6.48元', 6.48],
  [5601, 'zh_CN', '$0.99', 0.99],
  [5606, 'ja', '$0.99', 6.48],
  [20001, 'en', '$0.99', 0.99],
  [20036, 'ko', '₩1200', 1200],
  [5604, 'ko', '₩1200', 1200],
])('the price on channel %i in %s is %s', (channel, language, text, amount) => {
  const row = { mall_id: 1, pf: 3, price_cny: 648, price_usd: 99, price_krw: 120000 };
  // The order column runs against the ids, so that a list sorted by mall_id would fail the check
  // below.
  fillTable('BaseVipMallList', [
    { ...row, pf_order: 2 },
    { ...row, mall_id: 2, pf_order: 1 },
  ]);
  // Kept to be put back by hand, as afterEach resets the channel only.
  const { LANGUAGE } = GlobalData;
  GlobalData.quDao = channel;
  GlobalData.LANGUAGE = language;
  expect([BaseVipMallList.GetPrice(1), BaseVipMallList.GetPriceD(1)]).toEqual([text, amount]);
  GlobalData.LANGUAGE = LANGUAGE;
  expect([BaseVipMallList.GetPrice(9), BaseVipMallList.GetPriceD(9)]).toEqual(['???', 0]);
  expect(BaseVipMallList.GetInfoByPf(3).map((one) => one.mall_id)).toEqual([2, 1]);
  // toBe asks for the very same array, so the string and the number lead to one shared list, which
  // callers must not change.
  expect(BaseVipMallList.GetInfoByPf('3')).toBe(BaseVipMallList.GetInfoByPf(3));
});

test('lines of heroes', () => {
  const hero = (role_id: number, role_quality: number, b_role_id = 502) => ({ role_id, role_quality, b_role_id });
  // The line of 502 holds qualities 5, 6 and 10; 402 is a line of its own below quality 5.
  fillTable('BaseRoleList', [hero(402, 4, 402), hero(502, 5), hero(1002, 10), hero(602, 6)]);
  expect(BaseRoleList.GetRoleIdByBaseId(502, 6)).toBe(602);
  expect(BaseRoleList.GetTopQualityByBase5(502, 10)?.role_id).toBe(1002);
  // null means that the hero exists but has no such line, undefined that there is no hero with
  // this id.
  expect([402, 7].map((id) => BaseRoleList.GetTopQualityByBase5(id, 10))).toEqual([null, undefined]);
  expect([BaseRoleList.GetElementName(0), BaseRoleList.GetElementName(3)]).toEqual(['', 'Fire']);
});

// The copy must stay an instance of the table's row class, or instanceof checks on it would fail.
test('a copy of a skill leaves the table alone and keeps its kind', () => {
  fillTable('BaseSkillList', [{ skill_id: 1, skill_level: 1 }]);
  const row = BaseSkillList.getInfo(1);
  const copy = row && copySkill(row, { skill_level: 5 });
  expect([copy?.skill_level, row?.skill_level, copy instanceof BaseSkillList.Info]).toEqual([5, 1, true]);
});

// A known pair of role and effect is changed in place and keeps its auto_id 4; an unknown pair
// becomes a new row with the next id, 5.
test('a moved or new place of a skill effect', () => {
  fillTable('BaseSkillPositionList', [{ auto_id: 4, role_id: 1, effect_id: 'a', position_x: 1, position_y: 2 }]);
  BaseSkillPositionList.saveFindInfo(1, 'a', 3, 4);
  BaseSkillPositionList.saveFindInfo(1, 'b', 5, 6);
  expect(Object.values(BaseSkillPositionList.list).map((row) => [row.auto_id, row.position_x])).toEqual([
    [4, 3],
    [5, 5],
  ]);
});

test('unlocks: what a level opened, and what comes next', () => {
  const unlock = (func_id: number, func_level: number, func_res = 'x') => ({ func_id, func_level, func_res });
  // Row 99 has an empty func_res and is left out everywhere. The others are sorted by level, then
  // by func_id, so 26 comes before 30.
  fillTable('BaseFuncsTriggersList', [unlock(30, 20), unlock(26, 20), unlock(27, 10), unlock(99, 5, ''), unlock(1, 1)]);
  expect(BaseFuncsTriggersList.GetFuncsByLevel(20).map((row) => row.func_id)).toEqual([1, 27, 26, 30]);
  // Gives two places above the level asked for. A level just reached no longer counts as coming,
  // so 27 is gone at 10, and places without a row are undefined.
  const next = (level: number) => BaseFuncsTriggersList.getTrailerLevel(level).map((row) => row?.func_id);
  expect([next(5), next(10), next(20)]).toEqual([
    [27, 26],
    [26, 30],
    [undefined, undefined],
  ]);
});

test('factory levels by experience, folded ranks, costs, pets, stages', () => {
  // Each mill_exp is the length of its level, so level 1 spans 0 to 99, level 2 100 to 299 and
  // level 3 300 to 599. No experience counts as 0, and 5000 stays at the last level.
  fillTable('BaseGuildMillList', [
    { level: 2, mill_exp: 200 },
    { level: 1, mill_exp: 100 },
    { level: 3, mill_exp: 300 },
  ]);
  const levels = [undefined, 99, 100, 299, 300, 5000].map((exp) => BaseGuildMillList.GetInfoByExp(exp)?.level);
  expect(levels).toEqual([1, 1, 2, 2, 3, 3]);

  // Rank 5 is read from row 4 and rank 9 from row 7. Rank 3 belongs to no shared row, so its
  // missing row gives undefined.
  const ranks = [1, 2, 4, 7, 11].map((rank_min) => ({ job_id: 1, rank_min }));
  fillTable('BaseHeroPreheatJobRankList', ranks);
  const rankOf = (rank: number) => BaseHeroPreheatJobRankList.getInfo(1, rank)?.rank_min;
  expect([2, 3, 5, 9, 11].map(rankOf)).toEqual([2, undefined, 4, 7, 11]);

  // Level 3 costs 100 + 3 * 10 = 130 gold and 2 + 3 * 1 = 5 props. A skill without a row costs
  // nothing.
  fillTable('BaseGuildOlogyCostList', [
    { g_skill_id: 1, initial_cost: '{"g":100,"p":{"3":2}}', upgrade_cost: '{"g":10,"p":{"3":1}}' },
  ]);
  expect([BaseGuildOlogyCostList.getNum(1, 3), BaseGuildOlogyCostList.getNum(2, 3)]).toEqual([
    [130, 5],
    [0, 0],
  ]);

  fillTable('BaseChariotLevelList', [
    { auto_id: 1, chariot_id: 1, level: 2, chariot_quality: 1 },
    { auto_id: 2, chariot_id: 1, level: 3, chariot_quality: 1 },
  ]);
  expect(BaseChariotLevelList.getInfo('1', 3, 1)?.auto_id).toBe(2);
  // A quality without rows has 1 as its highest level.
  expect([1, 2].map((quality) => BaseChariotLevelList.getMaxLevel(1, quality))).toEqual([3, 1]);

  // The row that names scene 2 as its previous one has type 3 and isn't found by getInfoByPre, yet
  // both rows count for the map.
  fillTable('BaseSceneList', [
    { scene_id: 2, scene_type: 1, scene_id_prev: 1, map_id: 1 },
    { scene_id: 3, scene_type: 3, scene_id_prev: 2, map_id: 1 },
  ]);
  expect([BaseSceneList.getInfoByPre(1)?.scene_id, BaseSceneList.getInfoByPre(2)]).toEqual([2, undefined]);
  expect([BaseSceneList.resCopyArr.length, BaseSceneList.getMapInfos(1)?.length]).toEqual([1, 2]);
});
