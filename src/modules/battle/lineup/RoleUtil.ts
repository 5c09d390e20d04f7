import { defineClass } from '#core/classes';
import { auraTiers } from './auraTiers';
import { BattleLineupUtil } from './BattleLineupUtil';

/** Finds the aura that a line-up reaches. */
export class RoleUtil {
  /** For the elements that were counted last. */
  static isbuffMatch2(): void {
    BattleLineupUtil.buffIdArr.push(...auraTiers(BattleLineupUtil.elements));
  }

  /** Whether each element that is asked for is there, just as often. */
  static isbuffMatch(required: Record<string, number>, counts: Record<string, number>): boolean {
    return Object.entries(required).every(([element, count]) => counts[element] === count);
  }
}
defineClass('RoleUtil', RoleUtil);
