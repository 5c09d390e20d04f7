/*
 * Holds the tables of activities, their goods, missions and bosses, each reachable by one key
 * column through `keyed`. Where callers search by something else, a class adds a method that walks
 * the whole `list` on each call and keeps no index of its own. Ids may come as strings or numbers,
 * so these methods convert them before the strict comparison with the columns. Tables that are
 * only looked up by key are plain constants.
 */
import { keyed } from './table';
import type { Info, Key } from './table';

export type BaseActivityInfo = Info<'BaseActivityList'>;
export type BaseActivityCorpseBossDeployInfo = Info<'BaseActivityCorpseBossDeployList'>;
type Item = Info<'BaseActivityItemsList'>;
type Boss = Info<'BaseNewCorpseBossList'>;

/** The rewards and goods of activities; a platform may have its own. */
export class BaseActivityItemsList extends keyed('BaseActivityItemsList', 'act_item_id') {
  /**
   * Despite its name this gives a single row, the first that GetActList1 finds.
   */
  static GetActList(activity: Key, platform: Key): Item | undefined {
    return this.GetActList1(activity, platform)?.[0];
  }

  /** Nothing, not an empty list, when there are none. */
  static GetActList1(activity: Key, platform: Key): Item[] | undefined {
    // Both columns must match; there is no falling back to the rows of another platform. An id
    // that isn't numeric becomes NaN and matches nothing.
    const items = Object.values(this.list).filter(
      (row) => row.act_id === Number(activity) && row.act_pf === Number(platform),
    );
    // An empty array is truthy, so undefined lets callers test the result directly.
    return items.length ? items : undefined;
  }
}

/** The activity bosses' checkpoints. */
export class BaseNewCorpseBossList extends keyed('BaseNewCorpseBossList', 'boss_check_id') {
  static GetInfosByType(type: Key): Boss[] {
    // filter makes a new array, so sorting it leaves the table's own order alone.
    return Object.values(this.list)
      .filter((row) => row.type === Number(type))
      .sort((a, b) => a.check_sort - b.check_sort);
  }

  /**
   * Compares with next_boss_id, not with the row's own key: for 12 it gives the rows that lead on
   * to 12. Without a match the list is empty.
   */
  static GetInfoByTypeAndId(type: Key, checkpoint: Key): Boss[] {
    return Object.values(this.list).filter(
      (row) => row.type === Number(type) && row.next_boss_id === Number(checkpoint),
    );
  }
}

export class BaseNewBossRankPrizeList extends keyed('BaseNewBossRankPrizeList', 'auto_id') {
  static GetList(): Info<'BaseNewBossRankPrizeList'>[] {
    // The array is new on each call, but its rows are those of the table.
    return Object.values(this.list);
  }
}

export class BaseNewBossRankGprizeList extends keyed('BaseNewBossRankGprizeList', 'auto_id') {
  static GetList(): Info<'BaseNewBossRankGprizeList'>[] {
    return Object.values(this.list);
  }
}

export const BaseActivityList = keyed('BaseActivityList', 'act_id');
export const BaseActivityItemsOpenList = keyed('BaseActivityItemsOpenList', 'act_open_id');
export const BaseActivityOpenTypeList = keyed('BaseActivityOpenTypeList', 'open_type_id');
export const BaseActivityEasterChestPrizesList = keyed('BaseActivityEasterChestPrizesList', 'chest_id');
export const BaseActivityMissionList = keyed('BaseActivityMissionList', 'mission_id');
export const BaseActivityMissionTypeList = keyed('BaseActivityMissionTypeList', 'mission_type_id');
export const BaseActivityScratchExtraPzList = keyed('BaseActivityScratchExtraPzList', 'extra_id');
export const BaseActivityScratchGridList = keyed('BaseActivityScratchGridList', 'grid_id');
export const BaseActivityScratchPointList = keyed('BaseActivityScratchPointList', 'point_id');
export const BaseScratchDialPoolList = keyed('BaseScratchDialPoolList', 'goods_id');
export const BaseActivityTaskList = keyed('BaseActivityTaskList', 'id');
/**
 * Keyed by type, so getInfo takes a type here and not the id of a boss checkpoint.
 */
export const BaseActivityCorpseBossDeployList = keyed('BaseActivityCorpseBossDeployList', 'type');
export const BaseMonthActivityCorpseBossList = keyed('BaseMonthActivityCorpseBossList', 'boss_check_id');
export const BaseNewBossDeployList = keyed('BaseNewBossDeployList', 'type');
