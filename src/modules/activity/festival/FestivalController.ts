import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { FERewardItemPreView } from './FERewardItemPreView';
import { FERewardPreView } from './FERewardPreView';
import { FestivalBuyView } from './FestivalBuyView';
import { FestivalMainView } from './FestivalMainView';
import { FestivalProxy } from './FestivalProxy';

/** The festival: three figures to throw at, and stalls beside them. */
export class FestivalController extends BaseController<FestivalProxy> {
  static readonly NAME = 'FestivalController';
  readonly baseProxy: FestivalProxy;

  constructor() {
    super(FestivalController.NAME);
    const view = new FestivalMainView(this, LayerManager.UI_Popup);
    this.baseProxy = new FestivalProxy(this, view);
    this.addView(ViewConst.FestivalMainView, view);
    this.addView(ViewConst.FERewardPreView, new FERewardPreView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.FERewardItemPreView, new FERewardItemPreView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.FestivalBuyView, new FestivalBuyView(this, LayerManager.UI_Popup));
  }
}
defineClass('FestivalController', FestivalController);
