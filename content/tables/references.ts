import { grounds } from '#content/art/scenes/battle/grounds';
import type { Row, Value } from './archive';
import { placeOf } from './all';
import { columns, type TableName } from './columns';

/** Columns that hold a text's number. */
const texts = new Set(
  (
    'role_name skill_name skill_desc skin_name skin_desc avatar_name avatar_desc effect_name element_desc item_name ' +
    'item_desc suits_name artifact_name artifact_desc gem_name chip_name chip_desc prop_name prop_desc prop_type_name ' +
    'res_name res_effect vip_tips title scene_name map_name buff_name boss_name act_name condition_desc open_type_desc ' +
    'mission_name mission_desc ach_name content strong_type_name func_name func_desc g_skill_name def_skill_name ' +
    'def_skill_desc structure_name structure_desc chariot_name ch_mi_name message_id desc'
  ).split(' '),
);

/** Columns that hold the first column of another table; 0 stands for none. */
const keys: Record<string, TableName> = {
  b_role_id: 'BaseRoleList',
  next_role_id: 'BaseRoleList',
  target_role: 'BaseRoleList',
  skin_id: 'BaseRoleSkinList',
  avatar_id: 'BaseAvatarList',
  txid: 'BaseAvatarList',
  skill_id: 'BaseSkillList',
  skill_talent_stunt: 'BaseSkillList',
  item_suits_id: 'BaseItemSuitsList',
  next_artifact_id: 'BaseArtifactList',
  next_gem_id: 'BaseGemList',
  next_suits_id: 'BaseGemSuitsList',
  chip_id: 'BaseChipList',
  prop_id: 'BasePropList',
  prop_type_id: 'BasePropTypesList',
  cost_prop_id: 'BasePropList',
  scene_id: 'BaseSceneList',
  act_id: 'BaseActivityList',
  achievement_id: 'BaseAchievementList',
  next_ach_id: 'BaseAchievementList',
  strong_type_id: 'BaseStrongTypesList',
  open_type_id: 'BaseActivityOpenTypeList',
  chariot_id: 'BaseChariotDataList',
  wild_area_id: 'BaseHomesteadWildAreaList',
  structure_id: 'BaseHomesteadStructureList',
  link_structure_id: 'BaseHomesteadStructureList',
  node_message_id: 'BaseMessagesList',
};

/** Columns whose lists or objects name rows of another table. */
const lists: Record<string, TableName> = {
  skill: 'BaseSkillList',
  skill_passive: 'BaseSkillList',
  skill_talent_passive: 'BaseSkillList',
  artifact_skills: 'BaseSkillList',
  ology_skills: 'BaseSkillList',
  func_id: 'BaseFuncsTriggersList',
  skin_effect: 'BaseEffectList',
  avatar_effect: 'BaseEffectList',
  attr_gain: 'BaseEffectList',
  item_effect: 'BaseEffectList',
  item_pro_effect: 'BaseEffectList',
  buff_effect: 'BaseEffectList',
  effects: 'BaseEffectList',
  chariot_effect: 'BaseEffectList',
  attr_increment: 'BaseEffectList',
  structure_effect: 'BaseEffectList',
};

/** What the ids under a reward map's key belong to. */
const rewarded: Record<string, TableName> = {
  a: 'BaseAvatarList',
  i: 'BaseItemList',
  c: 'BaseChipList',
  r: 'BaseRoleList',
  p: 'BasePropList',
  s: 'BaseArtifactList',
};
/** Columns that hold a reward map, or a price in the same form. */
const rewardName =
  /prize|prices|develop|spends|_cost|cost_res|activate_cost|compose_attr|product_data|force_refresh_data|^price$/;
/** Texts of that form that are something else, or numbers. */
const plain = new Set(['BaseRoleComposeList.compose_attr', 'BaseCopyDeployList.price_times']);

/** Keys that a column of one table means in a way of its own. */
const exceptions: Record<string, TableName | null> = {
  'BaseSkillPositionList.role_id': null,
  'BaseBraveCopyPrizeList.skill_id': null,
  'BaseGuildOlogySecondSkillList.skill_id': 'BaseSkillList',
  'BaseFuncsTriggersList.func_id': null,
  'BaseStrongList.func_id': 'BaseFuncsTriggersList',
  'BaseGuideC1List.func_id': 'BaseFuncsTriggersList',
  'BasePropList.target_id': 'BaseFuncsTriggersList',
  'BaseActivityScratchPointList.point_id': null,
};

/** From here on, effects are deeds that fight reports tell, such as damage and energy, and have no rows. */
const reportDeeds = 999990;

/** Finds what tables name but don't hold; each fault tells file, table and row. */
export function faultsOf(tables: Record<TableName, Row[]>): string[] {
  const faults: string[] = [];
  const known = new Map<TableName, Set<string>>();
  const has = (table: TableName, id: Value): boolean => {
    let ids = known.get(table);
    if (!ids) {
      const key = columns[table][0]?.name ?? '';
      known.set(table, (ids = new Set(tables[table].map((row) => String(row[key])))));
    }
    return ids.has(String(id));
  };

  for (const [table, rows] of Object.entries(tables) as [TableName, Row[]][]) {
    if (table === 'BaseMessagesList') continue;
    const first = columns[table][0]?.name ?? '';
    const seen = new Set<Value | undefined>();
    const check = (row: Row, name: string, of: TableName, id: Value) => {
      const deed = of === 'BaseEffectList' && Number(id) >= reportDeeds;
      if (Number(id) !== 0 && !deed && !has(of, id))
        faults.push(`${placeOf(table, row)}: ${name} names ${id}, which ${of} doesn't have`);
    };
    const checkRewards = (row: Row, name: string, map: unknown) => {
      if (!map || typeof map !== 'object') return;
      for (const [key, of] of Object.entries(rewarded)) {
        const ids = (map as Record<string, unknown>)[key];
        if (ids && typeof ids === 'object')
          for (const id of Array.isArray(ids) ? ids : Object.keys(ids)) check(row, name, of, id);
      }
    };
    for (const row of rows) {
      if (seen.has(row[first])) faults.push(`${placeOf(table, row)}: there is another row with this ${first}`);
      seen.add(row[first]);
      for (const { name, type } of columns[table]) {
        const value = row[name] ?? '';
        const place = `${table}.${name}`;
        const of = place in exceptions ? exceptions[place] : name === 'role_id' ? 'BaseRoleList' : keys[name];
        if (name === first || value === '' || value === 0) continue;
        if (name === 'scene_no' && !(value in grounds)) faults.push(`${placeOf(table, row)}: nobody draws ${value}`);
        if (texts.has(name) && (type === 'INT' || Number(value))) check(row, name, 'BaseMessagesList', value);
        else if (of && type === 'INT') check(row, name, of, value);
        if (type !== 'STRING' || !/^[[{]/.test(value as string)) continue;
        let data: unknown;
        try {
          data = JSON.parse(value as string);
        } catch {
          faults.push(`${placeOf(table, row)}: ${name} is no valid JSON`);
          continue;
        }
        const listed = lists[name];
        if (listed)
          for (const id of Array.isArray(data) ? data : Object.keys(data as object))
            check(row, name, listed, id as Value);
        else if (rewardName.test(name) && !plain.has(place)) {
          const all = (data as { one?: unknown[] }).one ?? [data];
          for (const map of all) checkRewards(row, name, map);
        }
      }
    }
  }
  return faults;
}
