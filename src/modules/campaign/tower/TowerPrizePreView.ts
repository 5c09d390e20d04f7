import { defineClass } from '#core/classes';
import type { RewardMap } from '#data/PrizeParser';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { TowerController } from './TowerController';
import type { TowerPrizePreViewSkin } from './TowerSkins';

export interface TowerPrizePreView extends Parts<typeof TowerPrizePreViewSkin> {}

/** What waits on a champion's floor. */
export class TowerPrizePreView extends PopUp<TowerController> {
  protected readonly skinFile = 'TowerPrizePreViewSkin';
  protected override readonly grows = false;
  protected override readonly shrinks = false;

  override open(row: { prizes: string | RewardMap }): void {
    super.open();
    this.prizeC.rewards = row.prizes;
  }
}
defineClass('TowerPrizePreView', TowerPrizePreView);
