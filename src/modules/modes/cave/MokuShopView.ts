import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ViewConst } from '#data/ViewConst';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { MokuController } from './MokuController';
import type { MokuShopSkin } from './ShopSkins';

export interface MokuShopView extends Parts<typeof MokuShopSkin> {}

/** Which of the two shops before the cave? */
export class MokuShopView extends PopUp<MokuController> {
  protected readonly skinFile = 'MokuShopSkin';

  override initUI(): void {
    super.initUI();
    [this.normalBtn, this.seniorBtn].forEach((button, ty) =>
      this.whenReady(button, () => {
        this.leaveAtOnce();
        App.ViewManager.open(ViewConst.MokuShopListView, { ty });
      }),
    );
  }
}
defineClass('MokuShopView', MokuShopView);
