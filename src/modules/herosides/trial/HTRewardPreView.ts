import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import type { Info } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { HeroTrialController } from './HeroTrialController';
import type { HTRewardPreViewSkin } from './TrialSkins';

export interface HTRewardPreView extends Parts<typeof HTRewardPreViewSkin> {}

/** What a chest holds that can't be opened yet. */
export class HTRewardPreView extends PopUp<HeroTrialController> {
  protected readonly skinFile = 'HTRewardPreViewSkin';

  override initUI(): void {
    super.initUI();
    this.titleTxt.text = BaseMessagesList.getMessage(words.chestRewards21129);
  }

  override open(row: Info<'BaseBraveCopyPrizeList'>): void {
    super.open();
    this.prizeC.rewards = PrizeParser.parse(row.chest_prizes);
  }
}
