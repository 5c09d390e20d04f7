import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';

/** How the line-up editor is opened for a fight of this feature. */
export interface FriendFight {
  type: number;
  lineupType: number;
  data: { boss_id: number; scene_id?: number; hp?: number; maxHp?: number };
  /** Fought at once, with the line-up that is kept. */
  isNext?: boolean;
  /** Only the result is shown. */
  isSaodang?: boolean;
}

/** What the fights against friends' bosses leave for the editors, the results and the ranking. */
export class FriendUtil {
  /** Whether the player has asked for their own little monster, and not for a friend's boss. */
  static isSmallMonster = false;
  /** Whose boss was looked at last. */
  static friendData: { uid?: number | string; name?: string } = {};
  static battleData: FriendFight | null = null;
  /** The fight that is under way is against the player's own boss. */
  static isMyBoss = false;
  static isCanFightBoss = false;
  /** When the week's ranking ends, in server seconds. */
  static scoreTime = 0;
}
defineClass('FriendUtil', FriendUtil);

const fresh = { ...FriendUtil };
GlobalData.onDispose(() => Object.assign(FriendUtil, fresh));
