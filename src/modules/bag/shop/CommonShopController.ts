import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ShopType } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import { CommonShopMainView } from './CommonShopMainView';
import { CommonShopProxy } from './CommonShopProxy';
import { ConyonActShopMainView } from './ConyonActShopMainView';
import { MonthActShopMainView } from './MonthActShopMainView';

/** Shops with a window of their own. */
const windows: Record<number, number> = {
  [ShopType.MonthShop]: ViewConst.MonthActShopMainView,
  [ShopType.CanyonShop]: ViewConst.ConyonActShopMainView,
};

/** The shops that take what players earn elsewhere. It is opened with one of `ShopType`. */
export class CommonShopController extends BaseController<CommonShopProxy> {
  static readonly NAME = 'CommonShopController';

  constructor() {
    super(CommonShopController.NAME);
    this.proxy = new CommonShopProxy(this);
    const layer = LayerManager.UI_Popup;
    this.addView(ViewConst.CommonShopMainView, new CommonShopMainView(this, layer));
    this.addView(ViewConst.MonthActShopMainView, new MonthActShopMainView(this, layer));
    this.addView(ViewConst.ConyonActShopMainView, new ConyonActShopMainView(this, layer));
  }

  override openView(kind: number): void {
    App.ViewManager.open(windows[kind] ?? ViewConst.CommonShopMainView, kind);
  }
}
defineClass('CommonShopController', CommonShopController);
