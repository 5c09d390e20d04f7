import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle } from '#data/enums';
import { BattleUtils } from './BattleUtils';

// When a battle may be skipped.

const lateKinds = new Set<number>([Battle.CUSTOMS_PASS, Battle.MO_SHI_TOWER]);
const shownKinds = new Set<number>([Battle.BRAVE_COPY, Battle.ARENA]);
const gatedKinds = new Set<number>([...lateKinds, ...shownKinds, Battle.ACTIVE_COPY]);

const isBelow = (level: number, vip: number): boolean =>
  GlobalData.selfRoleVo.level < level && GlobalData.selfRoleVo.vip < vip;

/** What becomes of the button: "enter" shows it with a light, the first time. */
export type SkipState = 'shown' | 'hidden' | 'enter' | 'same';

export function skipAtStart(battle: number): SkipState {
  if (GlobalData.isDebug) return 'shown';
  if (lateKinds.has(battle)) return 'hidden';
  return isBelow(40, 3) && !BattleUtils.isReport ? 'hidden' : 'shown';
}

/** From the second round on. */
export function skipAtRound(battle: number, round: number): SkipState {
  if (GlobalData.isDebug) return 'shown';
  if (lateKinds.has(battle)) return round >= 3 ? 'enter' : 'hidden';
  if (shownKinds.has(battle)) return 'shown';
  if (!isBelow(40, 3) || round >= 5) return 'enter';
  return BattleUtils.isReport ? 'same' : 'hidden';
}

/** The button is there, but not yet for this player. */
export const isSkipLocked = (battle: number): boolean =>
  !GlobalData.isDebug && gatedKinds.has(battle) && isBelow(60, 1);
