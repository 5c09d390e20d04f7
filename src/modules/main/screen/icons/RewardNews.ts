import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { whenCalm } from '#data/calm';
import { AlertConsts } from '#ui/alerts/AlertConsts';

/** Tells of rewards that wait behind an icon: once until they are claimed, and only to a player at rest in the town. */
export class RewardNews {
  private isClaimable = false;
  private isTold = false;

  constructor(
    private readonly message: number,
    private readonly icon: string,
  ) {}

  update(isClaimable: boolean): void {
    this.isClaimable = isClaimable;
    if (!isClaimable) this.isTold = false;
    // The tutorial has the player's whole attention.
    else if (!this.isTold && App.GuideUtils.currGuideId >= GlobalData.GUIDE_END) {
      this.isTold = true;
      whenCalm(this.tell);
    }
  }
  private readonly tell = (): void => {
    if (!this.isClaimable) return;
    App.AlertManger.show(AlertConsts.BootCampAlert, BaseMessagesList.getMessage(this.message), undefined, this.icon);
  };
}
