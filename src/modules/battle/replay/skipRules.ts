import { GlobalData } from '#core/GlobalData';
import { fightKind } from '#modules/battle/kinds';
import { BattleUtils } from './BattleUtils';

// When a battle may be skipped.

const isBelow = (level: number, vip: number): boolean =>
  GlobalData.selfRoleVo.level < level && GlobalData.selfRoleVo.vip < vip;

/** What becomes of the button: "enter" shows it with a light, the first time. */
export type SkipState = 'shown' | 'hidden' | 'enter' | 'same';

export function skipAtStart(battle: number): SkipState {
  if (GlobalData.isDebug) return 'shown';
  if (fightKind(battle).skipButton === 'late') return 'hidden';
  return isBelow(40, 3) && !BattleUtils.isReport ? 'hidden' : 'shown';
}

/** From the second round on. */
export function skipAtRound(battle: number, round: number): SkipState {
  if (GlobalData.isDebug) return 'shown';
  if (fightKind(battle).skipButton === 'late') return round >= 3 ? 'enter' : 'hidden';
  if (fightKind(battle).skipButton === 'early') return 'shown';
  if (!isBelow(40, 3) || round >= 5) return 'enter';
  return BattleUtils.isReport ? 'same' : 'hidden';
}

/** The button is there, but not yet for this player. */
export const isSkipLocked = (battle: number): boolean =>
  !GlobalData.isDebug && fightKind(battle).skipButton !== undefined && isBelow(60, 1);
