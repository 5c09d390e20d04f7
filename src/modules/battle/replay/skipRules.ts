import { GlobalData } from '#core/GlobalData';
import { fightKind } from '#modules/battle/kinds';
import { BattleUtils } from './BattleUtils';

// When a battle may be skipped.

const isBelow = (level: number, vip: number): boolean =>
  GlobalData.selfRoleVo.level < level && GlobalData.selfRoleVo.vip < vip;

/** The button stays away until it works for this player. */
const isLocked = (battle: number): boolean => fightKind(battle).skipButton !== undefined && isBelow(60, 1);

/** What becomes of the button: "enter" shows it with a light, the first time. */
export type SkipState = 'shown' | 'hidden' | 'enter' | 'same';

export function skipAtStart(battle: number): SkipState {
  if (GlobalData.isDebug) return 'shown';
  if (isLocked(battle) || fightKind(battle).skipButton === 'late') return 'hidden';
  return isBelow(40, 3) && !BattleUtils.isReport ? 'hidden' : 'shown';
}

/** From the second round on. */
export function skipAtRound(battle: number, round: number): SkipState {
  if (GlobalData.isDebug) return 'shown';
  if (isLocked(battle)) return 'hidden';
  if (fightKind(battle).skipButton === 'late') return round >= 3 ? 'enter' : 'hidden';
  if (fightKind(battle).skipButton === 'early') return 'shown';
  if (!isBelow(40, 3) || round >= 5) return 'enter';
  return BattleUtils.isReport ? 'same' : 'hidden';
}
