import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { say } from './say';

/** Whether the player has come to the level from which on something opens. Others are told which one that is. */
export function hasLevel(needed: number): boolean {
  if (GlobalData.selfRoleVo.level >= needed) return true;
  say(words.opensAtLv21234, needed);
  return false;
}
