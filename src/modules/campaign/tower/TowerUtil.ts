import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Friend } from '#modules/campaign/stages/world/friends';
import type { PrizeState } from './replies';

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
  TowerUtil.dispose();
  Object.assign(TowerUtil, { floors: 0, scene_id: undefined, rankRedPoint: false });
});
defineClass('TowerUtil', TowerUtil);
