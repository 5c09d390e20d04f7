import { defineClass } from '#core/classes';
import { SkinCons } from '#data/SkinCons';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import type { BossGiftPreTipSkin } from '#modules/activity/panels/BossSkins';
import type { BossGift } from './BossGiftCell';

export interface BossGiftPreTip extends Parts<typeof BossGiftPreTipSkin> {}

/** What is in a boss's chest. One bubble serves them all. */
export class BossGiftPreTip extends Component {
  constructor() {
    super(SkinCons.BossGiftPreTipSkin);
    this.takesTouch = this.childrenTakeTouch = false;
  }

  setData({ info }: BossGift, isExtra: boolean): void {
    this.prizeC.rewards = isExtra ? info.appoint_check_prize : info.kill_prize;
    this.width = Math.max(200, this.prizeC.width + 36);
  }
  dispose(): void {
    this.prizeC.rewards = [];
  }
}
defineClass('BossGiftPreTip', BossGiftPreTip);
