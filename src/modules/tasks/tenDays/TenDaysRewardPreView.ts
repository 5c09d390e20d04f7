import { defineClass } from '#core/classes';
import type { PrizeVo } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { TenDaysRewardPreViewSkin } from './TenDaysSkins';

export interface TenDaysRewardPreView extends Parts<typeof TenDaysRewardPreViewSkin> {}

/** Some rewards to look at. Any screen may open it with a list of them. */
export class TenDaysRewardPreView extends PopUp {
  protected readonly skinFile = 'TenDaysRewardPreViewSkin';

  override open(prizes: readonly PrizeVo[] = []): void {
    super.open();
    this.cellC.rewards = prizes;
    this.whileOpen.add(() => (this.cellC.rewards = []));
  }
}
defineClass('TenDaysRewardPreView', TenDaysRewardPreView);
