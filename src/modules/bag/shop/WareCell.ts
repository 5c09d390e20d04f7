import { ItemRendererBase } from '#core/ComponentBase';
import type { PrizeVo } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import type { ConyonACTShopCellSkin } from './ShopSkins';

// oxlint-disable-next-line no-unused-vars -- both declarations must name the same parameters
export interface WareCell<T> extends Parts<typeof ConyonACTShopCellSkin> {}
/** Something on a shop's shelves. The window hears the taps on its button. */
export abstract class WareCell<T> extends ItemRendererBase<T> {
  protected isSold = false;

  constructor(skinName: string) {
    super(skinName);
    this.cellPos.each = (cell) => cell.setEnabledSoldout(this.isSold);
  }

  abstract get m_good_id(): number;
  abstract get m_buy_time(): number;
  get vo(): T {
    return this.data;
  }
  get cell(): PrizeCell | undefined {
    return this.cellPos.cells[0];
  }

  /** What it is paid in. */
  protected set coin(source: string) {
    (this.buyBtn.part('resIcon') as Picture).source = source;
  }

  protected showWare(prize: PrizeVo | undefined, isSold: boolean): void {
    this.isSold = isSold;
    this.cellPos.rewards = prize ? [prize] : [];
    this.buyBtn.enabled = !isSold;
    this.soldoutImg.visible = isSold;
  }
}
