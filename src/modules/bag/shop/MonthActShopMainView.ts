import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { seenKey } from './CommonShopCell';
import { MallWindow } from './MallWindow';

/** The shop of the month's events. */
export class MonthActShopMainView extends MallWindow {
  static override readonly art = ['MonthActShopMainSkin', 'commonshop_atlas_json'];
  protected readonly skinFile = 'MonthActShopMainSkin';
  protected readonly coinHint = words.moonTokensComeFrom312524;

  override destroy(): void {
    // What is new there is marked until the player has been there once.
    if (this.isInit()) GlobalData.setLocalItem(seenKey(), 1);
    super.destroy();
  }
}
defineClass('MonthActShopMainView', MonthActShopMainView);
