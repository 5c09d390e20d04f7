import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import type { Info } from '#data/tables';
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';

// Small records and constants of several features.

/** What an actor of a battle is made of. */
export class BaseDisplayVo {
  /** The role, or the pet. */
  id!: number;
  level!: number;
  /** 1 to 6 on the left, 7 to 12 on the right, 13 and 14 the pets. */
  place!: number;
  hp!: number;
  totalHp!: number;
  energy!: number;
  totalEnergy!: number;
  /** 0 for the role's own look. */
  skinId = 0;
  /** How far it stands from its place. */
  offsetX = 0;
  offsetY = 0;
}

/** A row of the pet choice. */
export class PetLineupVO {
  info!: Info<'BaseChariotDataList'>;
  /** The player owns it. */
  isActive!: boolean;
  level!: number;
  quality?: number;
  /** It stands in one of the teams. */
  isBattle!: boolean;
  /** The team that is chosen for. */
  index!: number;
}

/** What the boot camp's screens leave for one another. */
export class BootCampUtil {
  static currentDay = 0;
  /** Missions to choose one from. */
  static chooseArr: unknown[] = [];
  /** The tab to open. */
  static tabIndex = 0;

  static dispose(): void {
    this.currentDay = this.tabIndex = 0;
    this.chooseArr = [];
  }
}
GlobalData.onDispose(() => BootCampUtil.dispose());

/** A tab of the boot camp, for a kind of missions. */
class MissionTab extends Component {
  declare iconDisplay?: Node;

  constructor(
    skinName: string,
    readonly info: Info<'BaseActivityMissionTypeList'>,
  ) {
    super(skinName);
    this.showDian(false);
  }
  showDian(shown: boolean): void {
    if (this.iconDisplay) this.iconDisplay.visible = shown;
  }
  dispose(): void {}
}
export class BountyMissionsTabItem extends MissionTab {
  constructor(info: Info<'BaseActivityMissionTypeList'>) {
    super('BountyMissionsTabItemSkin', info);
  }
}
export class TenDayChallengerTabItem extends MissionTab {
  constructor(info: Info<'BaseActivityMissionTypeList'>) {
    super('ChallengeTabItemSkin', info);
  }
}

/** A leaf that falls over the town. */
export class Leaf extends UIEffect {
  speedX = 0;
  speedY = 0;

  constructor(res: string) {
    super(res, -1);
  }
}

/** What comments are about. */
export const CommentType = { Hero: 1, Zhanyi: 2, Tower: 3 } as const;

/** Opens the comments on a hero, or on a stage or floor. */
export class CommentVo {
  role_id?: number;
  scene_id?: number;
  map_id?: number;
  constructor(readonly type: number) {}
}

/** A comment that runs across the screen. */
export class BulletVo {
  /** The player's own. */
  isSelf!: boolean;
  nickname!: string;
  content!: string;
  /** How many more times it runs. */
  num!: number;
  speed?: number;

  Clone(): BulletVo {
    return Object.assign(new BulletVo(), this);
  }
}

/** Rankings that share one screen. */
export const CommonRankType = {
  Guanka: 1,
  Tower: 2,
  Friend: 3,
  ActBoss: 4,
  MOKU: 5,
  ActBossGuild: 8,
  ActCanyon: 9,
} as const;

defineClass('BootCampUtil', BootCampUtil);
defineClass('Leaf', Leaf);
defineClass('CommentVo', CommentVo);
