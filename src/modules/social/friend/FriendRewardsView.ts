import { defineClass } from '#core/classes';
import { BaseFriendRankPrizeList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { FriendController } from './FriendController';
import type { FriendRewardsSkin } from './FriendPopUpSkins';
import { FriendRewardsItem } from './FriendRewardsItem';

export interface FriendRewardsView extends Parts<typeof FriendRewardsSkin> {}

/** What the places in the week's ranking bring. */
export class FriendRewardsView extends PopUp<FriendController> {
  protected readonly skinFile = 'FriendRewardsSkin';

  override open(): void {
    super.open();
    this.emptyAtClose(this.prizeList);
    fillList(this.prizeList, FriendRewardsItem, Object.values(BaseFriendRankPrizeList.list));
    this.scr.scrollY = 0;
  }
}
defineClass('FriendRewardsView', FriendRewardsView);
