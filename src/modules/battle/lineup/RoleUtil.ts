import { defineClass } from '#core/classes';
import { BaseElementLightNewList } from '#data/tables';
import { BattleLineupUtil } from './BattleLineupUtil';

/** The tiers of the aura for heroes of one element; the rows behind them say what a single hero adds. */
export const AURA_TIERS = 6;

/** Finds the aura that a line-up reaches. */
export class RoleUtil {
  /** Adds the tiers that the counted elements reach, once for each group of their size. */
  static isbuffMatch2(): void {
    const counts = Object.values(BattleLineupUtil.elements);
    for (let tier = 1; tier <= AURA_TIERS; tier += 1) {
      const row = BaseElementLightNewList.getInfo(tier);
      if (!row) continue;
      for (const count of counts) if (count === row.element_num) BattleLineupUtil.buffIdArr.push(row.egid);
    }
  }

  /** Whether each element that is asked for is there, just as often. */
  static isbuffMatch(required: Record<string, number>, counts: Record<string, number>): boolean {
    return Object.entries(required).every(([element, count]) => counts[element] === count);
  }
}
defineClass('RoleUtil', RoleUtil);
