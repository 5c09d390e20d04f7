import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';

const DAILY = 0;
/** Windows of `WonderfulActController`. */
const [LIMITED, FIRST_CHARGE] = [1, 3];

/**
 * The way back to a list that has sent the player elsewhere. Features call these when the player leaves them; only where
 * the list has left its flag does anything happen.
 */
export class MissionUtil {
  static reOpenMissionView(): void {
    if (!GlobalData.isMissionLeave) return;
    App.ControllerManager.open('MissionController', DAILY);
    GlobalData.isMissionLeave = false;
  }

  static reOpenAchievementView(): void {
    if (!GlobalData.isAchievementLeave) return;
    App.ControllerManager.open('AchievementController');
    GlobalData.isAchievementLeave = false;
  }

  static reOpenVipMissionView(): void {
    if (!GlobalData.isVipMissionLeave) return;
    App.ControllerManager.open('VipController', { viptime: 2 });
    GlobalData.isVipMissionLeave = false;
  }

  // Both of these windows belong to one feature, and opening it again would close the first: only one comes back.

  static reOpenFirstChargeMainView(): void {
    if (GlobalData.isFirstChargeLeave) this.reOpenOffer([FIRST_CHARGE]);
  }
  static reOpenTimeRecharge(): void {
    if (GlobalData.isTimeRechargeLeave > 0) this.reOpenOffer([LIMITED, GlobalData.isTimeRechargeLeave]);
  }
  private static reOpenOffer(window: number[]): void {
    App.ControllerManager.open('WonderfulActController', window);
    GlobalData.isFirstChargeLeave = false;
    GlobalData.isTimeRechargeLeave = 0;
  }
}
defineClass('MissionUtil', MissionUtil);
