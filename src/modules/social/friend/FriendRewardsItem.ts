import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { BaseFriendRankPrizeList } from '#data/tables';
import type { Parts } from '#engine/parts';
import type { FriendRewardsItemSkin } from './FriendPopUpSkins';
import { showPlace } from '#ui/kit/showPlace';

export type RankPrize = NonNullable<ReturnType<typeof BaseFriendRankPrizeList.getInfo>>;

export interface FriendRewardsItem extends Parts<typeof FriendRewardsItemSkin> {}

/** What a place in the week's ranking brings. */
export class FriendRewardsItem extends ItemRendererBase<RankPrize> {
  constructor() {
    super('FriendRewardsItemSkin');
  }

  protected override dataChanged(): void {
    const { auto_id, rank_min, rank_max, prizes } = this.data;
    showPlace(this, auto_id, rank_min === rank_max ? String(auto_id) : `${rank_min}-${rank_max}`);
    this.cellC.rewards = prizes;
  }
}
defineClass('FriendRewardsItem', FriendRewardsItem);
