/*
 * Shows what the new stars of heroes have brought, with the total above and a cell for each hero
 * below. The award comes in through `open`; the claim is sent on the way out, in `leaveAtOnce`,
 * and not by the button.
 */
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BasePropList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { HeroCollectAwardSkin } from './BonusSkins';
import type { HeroCollectController } from './HeroCollectController';
import { HeroCollectHeroCellItem } from './HeroCollectHeroCellItem';
import { POINTS } from './HeroCollectProxy';
import { HALL_POINT } from './purse';
import type { HeroAwardInfoVo } from './records';

export interface HeroCollectAwardView extends Parts<typeof HeroCollectAwardSkin> {}

/** The points that heroes have earned by new stars. Whichever way it is left, they are the player's. */
export class HeroCollectAwardView extends PopUp<HeroCollectController> {
  protected readonly skinFile = 'HeroCollectAwardSkin';
  protected override readonly isBig = true;

  override initUI(): void {
    super.initUI();
    // A prop's name is the number of a message; without a row for the prop there is nothing to
    // look up.
    const name = BasePropList.getInfo(HALL_POINT)?.prop_name;
    this.titleTxt.text = name ? BaseMessagesList.getMessage(name) : '';
    this.whenReady(this.okBtn, () => this.leave());
  }

  override open(award: HeroAwardInfoVo): void {
    super.open();
    this.emptyAtClose(this.heroList);
    this.totalTxt.text = String(award.mTotleGetChipNum);
    this.itemScr.toStart();
    // Most stars first. The sorting makes a new array, so the award's own list keeps its order.
    fillList(
      this.heroList,
      HeroCollectHeroCellItem,
      award.mGetRoleList.toSorted((a, b) => b.star - a.star),
    );
  }

  protected override leaveAtOnce(): void {
    // Asked here once for all ways out; a second request in the button's handler would claim
    // twice.
    this.proxy.req18005(POINTS);
    super.leaveAtOnce();
  }
}
