import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { ChuanQiMainView } from './ChuanQiMainView';
import { ChuanQiProxy } from './ChuanQiProxy';

export class ChuanQiController extends BaseController<ChuanQiProxy> {
  static readonly NAME = 'ChuanQiController';

  constructor() {
    super(ChuanQiController.NAME);
    this.proxy = new ChuanQiProxy(this);
    this.addView(ViewConst.ChuanQiMainView, new ChuanQiMainView(this, LayerManager.UI_Popup));
  }
}
defineClass('ChuanQiController', ChuanQiController);
