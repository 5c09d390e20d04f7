import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { BagArtifactPreView } from './BagArtifactPreView';
import { BagMainView } from './BagMainView';
import { BagProxy } from './BagProxy';
import './BagSelectView';
import { BagTipsView } from './BagTipsView';
import { BagCallView, BagSellView, BagUseView } from './QuantityViews';

/** What the player holds. */
export class BagController extends BaseController<BagProxy> {
  static readonly NAME = 'BagController';

  constructor() {
    super(BagController.NAME);
    this.proxy = new BagProxy(this);
    this.addView(ViewConst.BagMainView, new BagMainView(this, LayerManager.UI_Main));
    this.addView(ViewConst.BagArtifactPreView, new BagArtifactPreView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.BagTipsView, new BagTipsView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.BagSellView, new BagSellView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.BagUseView, new BagUseView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.BagCallView, new BagCallView(this, LayerManager.UI_Popup));
  }
}
defineClass('BagController', BagController);
