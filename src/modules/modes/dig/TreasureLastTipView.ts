import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { TreasureLastTipSkin } from './ChoiceSkins';
import { DigWindow } from './DigWindow';

export interface TreasureLastTipView extends Parts<typeof TreasureLastTipSkin> {}

/** The last grand prize of all was found. */
export class TreasureLastTipView extends DigWindow {
  protected readonly skinFile = 'TreasureLastTipSkin';

  override initUI(): void {
    super.initUI();
    this.desc.msg = words.youHaveReachedThe312250;
  }
}
defineClass('TreasureLastTipView', TreasureLastTipView);
