import { defineClass } from '#core/classes';
import { BaseTabItem } from '#core/ComponentBase';
import type { Parts } from '#engine/parts';
import { TowerUtil } from './TowerUtil';
import type { TowerPrizeTabItemSkin } from './TowerPrizeSkins';

/** How many floors are on one tab. */
export const FLOORS = 100;

export interface TowerPrizeBtnItem extends Parts<typeof TowerPrizeTabItemSkin> {}

/** A tab for a hundred floors. */
export class TowerPrizeBtnItem extends BaseTabItem {
  constructor(index: number) {
    super('TowerPrizeTabItemSkin');
    const last = Math.min(FLOORS * (index + 1), TowerUtil.maxTowerLayerNum);
    this.labelDisplay.text = `${FLOORS * index + 1}-${last}`;
    this.showDian(false);
  }

  showDian(isDue: boolean): void {
    this.dianImg.visible = isDue;
  }
}
defineClass('TowerPrizeBtnItem', TowerPrizeBtnItem);
