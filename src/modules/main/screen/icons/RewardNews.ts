import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { whenCalm } from '#data/calm';
import { AlertConsts } from '#ui/alerts/AlertConsts';

/** Tells of rewards that wait behind an icon: once until they are claimed, and only to a player at rest in the town. */
export class RewardNews {
  private isWaiting = false;

  constructor(
    private readonly message: number,
    private readonly icon: string,
  ) {}

  update(isClaimable: boolean): void {
    if (isClaimable && !this.isWaiting) whenCalm(this.tell);
    this.isWaiting = isClaimable;
  }
  private readonly tell = (): void => {
    if (!this.isWaiting) return;
    App.AlertManger.show(AlertConsts.BootCampAlert, BaseMessagesList.getMessage(this.message), undefined, this.icon);
  };
}
