import { defineTables, groupBy, grouped, keyed, newIndex } from './table';
import type { Index, Info, Key } from './table';

/** The line-ups of the arena's robots. */
export class BaseArenaRobotItemsList extends keyed('BaseArenaRobotItemsList', 'auto_id') {
  static list2: Index<Info<'BaseArenaRobotItemsList'>[]> = newIndex();

  static override init(rows: Info<'BaseArenaRobotItemsList'>[]): void {
    super.init(rows);
    this.list2 = groupBy(rows, 'r_uid');
  }

  static getInfosByRuid(robot: Key): Info<'BaseArenaRobotItemsList'>[] | undefined {
    return this.list2[robot];
  }
}

/** The line-ups of the champion arena's robots. */
export class BaseArenaRCrossItemsList extends keyed('BaseArenaRCrossItemsList', 'auto_id') {
  static list2: Index<Info<'BaseArenaRCrossItemsList'>[]> = newIndex();

  static override init(rows: Info<'BaseArenaRCrossItemsList'>[]): void {
    super.init(rows);
    this.list2 = groupBy(rows, 'r_uid');
  }

  static getInfosByRuid(robot: Key): Info<'BaseArenaRCrossItemsList'>[] | undefined {
    return this.list2[robot];
  }
}

/** Rewards of the tournament and the world boss. */
export class BasePvpArenaPrizeList extends grouped('BasePvpArenaPrizeList', 'auto_id') {
  private static firstRows(): Info<'BasePvpArenaPrizeList'>[] {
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
    const row = Object.values(this.list).find(({ min, max }) => min <= value && value <= max);
    return row && [row.effect, row.min, row.max];
  }
}

export const BaseArenaPrizeList = keyed('BaseArenaPrizeList', 'auto_id');
export const BaseArenaWeekPrizeList = keyed('BaseArenaWeekPrizeList', 'item_id');
export const BaseArenaRobotList = keyed('BaseArenaRobotList', 'r_uid');
export const BaseDrawBrandList = keyed('BaseDrawBrandList', 'auto_id');
export const BasePvpBossList = keyed('BasePvpBossList', 'boss_id');

defineTables({
  BaseArenaRobotItemsList,
  BaseArenaRCrossItemsList,
  BasePvpArenaPrizeList,
  BasePvpMatchStageList,
  BasePvpOperationEffectList,
  BaseArenaPrizeList,
  BaseArenaWeekPrizeList,
  BaseArenaRobotList,
  BaseDrawBrandList,
  BasePvpBossList,
});
