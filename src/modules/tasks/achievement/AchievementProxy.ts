import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { ProtocolType as P } from '#net/ProtocolType';
import type { AchievementMainView } from './AchievementMainView';
import type { AchievementClaimed, AchievementList } from './replies';

export class AchievementProxy extends BaseProxy {
  constructor(
    controller: BaseController,
    private readonly view: AchievementMainView,
  ) {
    super(controller);
    this.granted(P.ACHIEVEMENT_SHOWACHIEVEMENT_DOWN, this.showAchievementDown);
    this.granted(P.ACHIEVEMENT_RECEIVEACHIEVEMENT_DOWN, this.getAchDown);
  }
  getView(): AchievementMainView {
    return this.view;
  }

  reqShowAchievement(tab: number): void {
    this.sendSocketMsg({ c: P.ACHIEVEMENT_SHOWACHIEVEMENT_UP, gr_ty: tab });
  }
  /** Without an id all of the tab. */
  getAchUP(tab: number, ach_id?: number): void {
    this.sendOnce({ c: P.ACHIEVEMENT_RECEIVEACHIEVEMENT_UP, gr_ty: tab, ach_id });
  }

  showAchievementDown(list: AchievementList): void {
    if (this.view.isShow()) this.view.showAchievementDown(list);
  }
  getAchDown(claimed: AchievementClaimed): void {
    this.view.getAchDownHander(claimed);
  }
}
