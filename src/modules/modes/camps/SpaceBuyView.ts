import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseFormula } from '#data/BaseFormula';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import type { SpaceBuySkin } from './CouponSkins';
import { FIGHT_PRICE, WEEKLY, SWEEP } from './replies';
import type { SpaceController } from './SpaceController';
import { SpaceUtil } from './SpaceUtil';

/** How many coupons for fights are sold at once. */
const FIGHTS = 99;

export interface SpaceBuyView extends Parts<typeof SpaceBuySkin> {}

/** Coupons for diamonds. Those for sweeps cost more each time. */
export class SpaceBuyView extends PopUp<SpaceController> {
  protected readonly skinFile = 'SpaceBuySkin';
  private kind = 0;

  override initUI(): void {
    super.initUI();
    this.numBox.initComponent(false, true);
    this.numBox.addEventListener('NUMBERBOX_CHANGE', this.showPrice, this);
    this.cleanup.add(() => this.numBox.dispose());
    this.whenReady(this.buyBtn, () => {
      if (GlobalData.selfRoleVo.diamond < this.price) say(words.notEnoughDiamonds190282);
      else this.proxy.req16607(this.numBox.getValue(), this.kind);
    });
  }

  override open({ buy_type }: { buy_type: number }): void {
    super.open();
    this.kind = buy_type;
    const isSweep = buy_type === SWEEP;
    this.couponImg.source = `space_atlas_json.space_${isSweep ? 'sweep' : 'fight'}`;
    const use = isSweep ? words.sweepCouponsOneCoupon302726 : words.challengeCouponsEveryFight302727;
    const owned = isSweep ? SpaceUtil.showData?.a : SpaceUtil.showData?.b;
    this.useTxt.text = messageWith(use, owned ?? 0);
    this.numBox.setOption(1, isSweep ? Math.max(1, WEEKLY - this.bought) : FIGHTS);
    this.numBox.setValue(1);
    this.showPrice();
  }

  private get bought(): number {
    return SpaceUtil.showData?.c ?? 0;
  }
  private get price(): number {
    const count = this.numBox.getValue();
    if (this.kind !== SWEEP) return FIGHT_PRICE * count;
    let sum = 0;
    for (let n = 1; n <= count; n += 1) sum += BaseFormula.calcCampChallengeWipeOut(this.bought + n);
    return sum;
  }
  private showPrice(): void {
    this.diamondTxt.text = `${GlobalData.selfRoleVo.diamond}/${this.price}`;
  }
}
defineClass('SpaceBuyView', SpaceBuyView);
