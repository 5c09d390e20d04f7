import { BaseProxy } from '#core/BaseProxy';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { PetRecord } from '#data/PetData';
import type { Info } from '#data/tables';
import type { Friend } from '#modules/campaign/stages/world/friends';
import type { PrizeState } from '#modules/campaign/tower/replies';

// Small records and constants of several features.

export { MokuPoinTypeCons } from '#data/cavePlans';

/** The main areas: which one the player is in stands in `iconSelectedNum`. */
export const MainIconTypeCons = { CITY: 1, HERO: 2, BATTLE: 3, BAG: 4, GUILD: 5 } as const;

/** The steps of the homestead's own short tutorial. */
export const HomeGuideUtil = {
  GUIDE1: 1001,
  GUIDE2: 1002,
  GUIDE3: 1003,
  GUIDE4: 1004,
  GUIDE5: 1005,
  GUIDE6: 1006,
  GUIDE7: 1007,
} as const;

/** A player whom the user has invited. */
export class InvitationPeopleVO {
  level!: number;
  nickname!: string;
  txid!: number;
  uid!: number;
  combat!: number;
  sid!: number;

  copyData({ level, nickname, txid, uid, combat, sid }: InvitationPeopleVO): void {
    Object.assign(this, { level, nickname, txid, uid, combat, sid });
  }
}

/** The Beast Cave's maps: passed with a chest to open, done, the next one, and those behind it. */
export const MapCons = { NO_GOT_REWARDS: 1, GOT_REWARDS: 2, CURRENT_UNLOCK: 3, LOCKED: 4 } as const;

export class MokuBuffVO {
  constructor(
    public buffId: number,
    public buffNum: number,
  ) {}
}

/** A pet as the pet screens list it, in the order of their table. */
export class PetVo {
  info!: Info<'BaseChariotDataList'>;
  /** What the server knows of it; nothing while the player doesn't own it. */
  stateData?: PetRecord;
  /** The pet before it, 0 for the first. */
  lastChariotId = 0;
  isActive = false;
  /** The pet before it must be had first. */
  isLock = false;
}

/** A task of a pet. */
export class MissionVo<Row = object> {
  info!: Row;
  /** Its `f` is 1 once the task is done. */
  stateData?: unknown;
}

/** What the screens of the space camp leave for one another. */
export class SpaceUtil {
  static showData: unknown = null;
  static campData: unknown = null;
  /** A fight was begun from the list of camps: the next reply is for the fight's view. */
  static spaceFightFlag = false;
  /** The last fight has won the camp's last scene. */
  static spaceLast = false;
  static spaceSceneId = 0;
  /** When the last page was turned. */
  static touchUpDownTime = 0;

  static dispose(): void {
    this.showData = this.campData = null;
    this.spaceFightFlag = false;
  }
}

/** The screen of the ways to become stronger asks the server for nothing. */
export class StrongerProxy extends BaseProxy {
  panel: unknown = null;

  override destroy(): void {
    this.panel = null;
    super.destroy();
  }
}

/** The sign-in of the first ten days. */
export class TendaysLoginUtil {
  static curDay = 0;
  /** When the next day's reward can be had, in server seconds. */
  static nextdayTime = 0;
}

export class TowerUtil {
  static readonly maxTowerLayerNum = 850;
  /** The player's highest floor. */
  static floors = 0;
  /** The scene of the floor that is looked at. */
  static scene_id?: number;
  static rankRedPoint = false;
  static prizeData: PrizeState[] | null = null;
  static friendData: Friend[] | null = null;

  static dispose(): void {
    this.prizeData = this.friendData = null;
  }
}

GlobalData.onDispose(() => {
  SpaceUtil.dispose();
  Object.assign(SpaceUtil, { spaceLast: false, spaceSceneId: 0, touchUpDownTime: 0 });
  Object.assign(TendaysLoginUtil, { curDay: 0, nextdayTime: 0 });
  TowerUtil.dispose();
  Object.assign(TowerUtil, { floors: 0, scene_id: undefined, rankRedPoint: false });
});

defineClass('SpaceUtil', SpaceUtil);
defineClass('StrongerProxy', StrongerProxy);
defineClass('TendaysLoginUtil', TendaysLoginUtil);
defineClass('TowerUtil', TowerUtil);
