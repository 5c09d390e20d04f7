import { defineClass } from '#core/classes';
import type { Reward } from '#data/PrizeParser';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { FestivalController } from './FestivalController';
import type { FERewardItemPreViewSkin } from './FestivalWindowSkins';

export interface FERewardItemPreView extends Parts<typeof FERewardItemPreViewSkin> {}

/** What is in one of the chests above the score. */
export class FERewardItemPreView extends PopUp<FestivalController> {
  protected readonly skinFile = 'FERewardItemPreViewSkin';

  override open([prizes]: [Reward]): void {
    super.open();
    this.prizeC.rewards = prizes;
  }
}
defineClass('FERewardItemPreView', FERewardItemPreView);
