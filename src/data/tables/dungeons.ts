/*
 * Gives access to dungeon tables: map points, buffs, treasure prizes, rewards by rank and
 * challenges by camp. Some classes override `init` to build a second index beside the one from
 * their base; it must call the base first and is replaced on each filling. Lookups of one row
 * through a group search that group only, and give null when group or row is missing, while plain
 * index reads give undefined.
 */
import { sizedEffectLines } from './effects';
import { composed, groupBy, grouped, keyBy, keyed, newIndex } from './table';
import type { Index, Info, Key } from './table';

/** The points of the roguelike dungeon's maps, in plans. */
export class BaseDungeonPointList extends keyed('BaseDungeonPointList', 'auto_id') {
  /**
   * Empty until init runs, so the lookups below find nothing before the table is filled.
   */
  static planObj: Index<Info<'BaseDungeonPointList'>[]> = newIndex();

  static override init(rows: Info<'BaseDungeonPointList'>[]): void {
    super.init(rows);
    this.planObj = groupBy(rows, 'plan_id');
  }

  static getInfosByPlan_id(plan: Key): Info<'BaseDungeonPointList'>[] | undefined {
    return this.planObj[plan];
  }

  /**
   * Point ids are searched within one plan, so the same point_id may occur in several plans.
   */
  static getInfoByPlanidAndPointid(plan: Key, point: Key): Info<'BaseDungeonPointList'> | null {
    return this.planObj[plan]?.find((row) => row.point_id === Number(point)) ?? null;
  }
}

export class BaseDungeonBuffPoolList extends keyed('BaseDungeonBuffPoolList', 'buff_id') {
  static ParseEffect(buff: Key): string {
    return this.ParseEffect2(buff, 1);
  }

  /** The lines of a buff that is held several times. */
  static ParseEffect2(buff: Key, times: number): string {
    // A buff without a row passes undefined on, which gives an empty string. The factor is applied
    // before a value's size tells flat from percent, so the count can change how a value is
    // written.
    return sizedEffectLines(this.getInfo(buff)?.buff_effect, times);
  }
}
/** The class of its rows, by which tips know a buff. */
export const BaseDungeonBuffPoolInfo = BaseDungeonBuffPoolList.Info;
/**
 * Shares its name with the constant above, so one import serves both as a class for instanceof and
 * as the row's type.
 */
export type BaseDungeonBuffPoolInfo = Info<'BaseDungeonBuffPoolList'>;

/** The treasure dig's grand prizes. */
export class BaseNewDgFlopGrandPrizesList extends grouped('BaseNewDgFlopGrandPrizesList', 'show_check') {
  /**
   * `list` is grouped by show_check, so a single prize needs this index by its own id.
   */
  static allList: Index<Info<'BaseNewDgFlopGrandPrizesList'>> = newIndex();

  static override init(rows: Info<'BaseNewDgFlopGrandPrizesList'>[]): void {
    super.init(rows);
    this.allList = keyBy(rows, 'auto_id');
  }

  static getInfoBygid(id: Key): Info<'BaseNewDgFlopGrandPrizesList'> | undefined {
    return this.allList[id];
  }
}

export class BaseNewDgFlopPoolList extends grouped('BaseNewDgFlopPoolList', 'checkpoint') {
  /**
   * Searches one checkpoint's rows only; if goods occur there twice, the first row counts.
   */
  static getInfoByGoodsID(goods: Key, checkpoint: Key): Info<'BaseNewDgFlopPoolList'> | null {
    return this.list[checkpoint]?.find((row) => row.goods_id === Number(goods)) ?? null;
  }

  static getInfoByGroupId(group: Key, checkpoint: Key): Info<'BaseNewDgFlopPoolList'> | null {
    return this.list[checkpoint]?.find((row) => row.group_id === Number(group)) ?? null;
  }
}

/** The expedition road's rewards for ranks: those from 4 to 6 and from 7 to 10 share a row. */
export class BaseHeroPreheatJobRankList extends composed('BaseHeroPreheatJobRankList', ['job_id', 'rank_min']) {
  /**
   * Folds the rank before the base class joins it with the job to find the row: 5 becomes 4 and 9
   * becomes 7, while 3 and 11 stay as they are. Without a rank, the row for rank 1 is meant.
   */
  static override getInfo(job: Key, rank: Key = 1): Info<'BaseHeroPreheatJobRankList'> | undefined {
    // Ranks may come as strings, so the number is made once for all comparisons.
    const place = Number(rank);
    return super.getInfo(job, place >= 4 && place <= 6 ? 4 : place >= 7 && place <= 10 ? 7 : place);
  }
}

/** Challenges for line-ups of one camp, by camp. */
export class BaseLineupChallengeChildList extends keyed('BaseLineupChallengeChildList', 'auto_id') {
  static list2: Index<Info<'BaseLineupChallengeChildList'>[]> = newIndex();

  static override init(rows: Info<'BaseLineupChallengeChildList'>[]): void {
    super.init(rows);
    this.list2 = groupBy(rows, 'lineup_type');
  }

  static getInfosByLineup_type(camp: Key): Info<'BaseLineupChallengeChildList'>[] | undefined {
    // Undefined, not an empty list, for a camp without challenges.
    return this.list2[camp];
  }
}

/**
 * One row for each job; its rewards by rank stand in the table above under the same job_id.
 */
export const BaseHeroPreheatList = keyed('BaseHeroPreheatList', 'job_id');
export const BaseDungeonList = keyed('BaseDungeonList', 'auto_id');
export const BaseDungeonCheckpointList = keyed('BaseDungeonCheckpointList', 'checkpoint_id');
export const BaseLineupChallengeList = keyed('BaseLineupChallengeList', 'auto_id');
export const BaseLineupList = keyed('BaseLineupList', 'auto_id');
