import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { CashRedpacketBig } from './CashRedpacketBig';
import { CashRedpacketMainView } from './CashRedpacketMainView';
import { CashRedpacketProxy } from './CashRedpacketProxy';

/** Small sums of money for those who come back. It is there on one platform only, and speaks its language. */
export class CashRedpacketController extends BaseController<CashRedpacketProxy> {
  static readonly NAME = 'CashRedpacketController';
  readonly cashRedpacketProxy: CashRedpacketProxy;

  constructor() {
    super(CashRedpacketController.NAME);
    const view = new CashRedpacketMainView(this, LayerManager.UI_Popup);
    this.cashRedpacketProxy = new CashRedpacketProxy(this, view);
    this.addView(ViewConst.CashRedpacketMainView, view);
    this.addView(ViewConst.CashRedpacketBig, new CashRedpacketBig(this, LayerManager.UI_Popup));
  }
  /** With the event's end, in server seconds. */
  override openView(endTime: number): void {
    App.ViewManager.open(ViewConst.CashRedpacketMainView, endTime);
  }
}
defineClass('CashRedpacketController', CashRedpacketController);
