import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { WonderfulActProxy } from '#modules/activity/api';
import { VandrelSupportStoreMainView } from './VandrelSupportStoreMainView';

export class VandrelSupportStoreMainViewController extends BaseController<WonderfulActProxy> {
  static readonly NAME = 'VandrelSupportStoreMainViewController';

  constructor() {
    super(VandrelSupportStoreMainViewController.NAME);
    this.proxy = new WonderfulActProxy(this, false);
    this.addView(ViewConst.VandrelSupportStoreMainView, new VandrelSupportStoreMainView(this, LayerManager.UI_Popup));
  }
}
defineClass('VandrelSupportStoreMainViewController', VandrelSupportStoreMainViewController);
