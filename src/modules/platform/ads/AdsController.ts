import { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { AdsAlertView } from './AdsAlertView';

export class AdsProxy extends BaseProxy {
  req15001(): void {
    this.sendSocketMsg({ c: ProtocolType.ADS_HEYZAP_UP });
  }
}

/** Offers a video for a few diamonds. */
export class AdsController extends BaseController<AdsProxy> {
  static readonly NAME = 'AdsController';

  constructor() {
    super(AdsController.NAME);
    this.proxy = new AdsProxy(this);
    this.addView(ViewConst.AdsAlertView, new AdsAlertView(this, LayerManager.UI_Popup));
  }
}
defineClass('AdsController', AdsController);
