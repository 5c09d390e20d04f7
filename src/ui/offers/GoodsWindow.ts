import type { BaseController } from '#core/BaseController';
import { GlobalData } from '#core/GlobalData';
import { ShopType } from '#data/enums';
import { BaseMallList, BasePropList, type BaseMallInfo } from '#data/tables';
import type { Button } from '#engine/Button';
import type { Picture } from '#engine/Picture';
import { PopUp } from '#ui/PopUp';

/** Sells one kind of thing for diamonds where the player lacks it. */
export abstract class GoodsWindow<C extends BaseController> extends PopUp<C> {
  declare propImg: Picture;
  declare buyBtn: Button;
  propId = 0;
  mallId = 0;
  /** Diamonds for one. */
  cost = 0;

  protected showGoods(prop: number): BaseMallInfo | null {
    this.propId = Number(prop);
    const goods = BaseMallList.getInfoByTypeAndPropId(ShopType.QuickBuy, this.propId);
    this.mallId = goods?.goods_id ?? 0;
    this.cost = goods ? BaseMallList.getCost(goods) : 0;
    this.propImg.source = BasePropList.getInfo(this.propId)?.prop_no ?? '';
    // What has no price in diamonds isn't sold here.
    this.buyBtn.enabled = this.cost > 0;
    return goods;
  }

  /** What the player has, and what this many cost. */
  protected priceOf(count: number): string {
    return `${GlobalData.selfRoleVo.diamond}/${count * this.cost}`;
  }
}
