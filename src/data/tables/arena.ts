/*
 * Gives access to arena and tournament tables: robots and their line-ups, rewards, stages and
 * effects by range. Line-ups get a second index, built whenever the table is filled, because a
 * robot owns several rows. The other lookups walk the rows on each call and compare ids as
 * numbers.
 */
import { groupBy, grouped, keyed, newIndex } from './table';
import type { ColumnOf, Index, Info, Key, TableName } from './table';

/** The base of tables with the line-ups of robots. */
function lineups<Table extends TableName>(name: Table, key: ColumnOf<Table>, robotKey: ColumnOf<Table>) {
  // Each call makes a class of its own, so the two line-up tables below don't share one `list2`.
  return class extends keyed(name, key) {
    static list2: Index<Info<Table>[]> = newIndex();

    /**
     * The base class fills the list by key first. The index is then built anew rather than added
     * to, so a second filling leaves no old line-ups behind.
     */
    static override init(rows: Info<Table>[]): void {
      super.init(rows);
      this.list2 = groupBy(rows, robotKey);
    }

    static getInfosByRuid(robot: Key): Info<Table>[] | undefined {
      // A robot without rows gives undefined. The array is the index's own, so sorting or changing
      // it would show in later calls.
      return this.list2[robot];
    }
  };
}

export const BaseArenaRobotItemsList = lineups('BaseArenaRobotItemsList', 'auto_id', 'r_uid');
/** Those of the champion arena. */
export const BaseArenaRCrossItemsList = lineups('BaseArenaRCrossItemsList', 'auto_id', 'r_uid');

/** Rewards of the tournament and the world boss. */
export class BasePvpArenaPrizeList extends grouped('BasePvpArenaPrizeList', 'auto_id') {
  private static firstRows(): Info<'BasePvpArenaPrizeList'>[] {
    // Rows are grouped here, so `list` holds arrays. slice takes at most one row from each, and an
    // empty group adds nothing instead of undefined.
    return Object.values(this.list).flatMap((rows) => rows.slice(0, 1));
  }

  static getInfoByBossId(boss: Key): Info<'BasePvpArenaPrizeList'>[] {
    return this.firstRows().filter((row) => row.boss_id === Number(boss));
  }

  static getInfoByType(type: Key): Info<'BasePvpArenaPrizeList'>[] {
    return this.firstRows().filter((row) => row.type === Number(type));
  }
}

/** The tournament's stages. */
export class BasePvpMatchStageList extends keyed('BasePvpMatchStageList', 'match_stage_id') {
  /** The stake, as a reward. */
  static getDiamondCostData(match: Key, order: Key): string | undefined {
    return Object.values(this.list).find((row) => row.match_id === Number(match) && row.sort === Number(order))
      ?.stake_cost;
  }
}

/** Effects that a number brings by the range it falls into. */
export class BasePvpOperationEffectList extends keyed('BasePvpOperationEffectList', 'auto_id') {
  static getEffect(value: number): [effect: string, min: number, max: number] | undefined {
    // Both ends belong to the range: with min 1 and max 10, the value 10 still fits. If ranges
    // overlap, the first in list order wins; a value in a gap gives undefined.
    const row = Object.values(this.list).find(({ min, max }) => min <= value && value <= max);
    return row && [row.effect, row.min, row.max];
  }
}

export const BaseArenaPrizeList = keyed('BaseArenaPrizeList', 'auto_id');
export const BaseArenaWeekPrizeList = keyed('BaseArenaWeekPrizeList', 'item_id');
/**
 * Keyed by the same r_uid that groups the line-ups, so one id finds both a robot and its heroes.
 */
export const BaseArenaRobotList = keyed('BaseArenaRobotList', 'r_uid');
export const BaseDrawBrandList = keyed('BaseDrawBrandList', 'auto_id');
export const BasePvpBossList = keyed('BasePvpBossList', 'boss_id');
