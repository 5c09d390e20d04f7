import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { DianjinProxy } from './DianjinProxy';
import { DianjinView } from './DianjinView';

/** The golden touch. */
export class DianjinController extends BaseController<DianjinProxy> {
  static readonly NAME = 'DianjinController';

  constructor() {
    super(DianjinController.NAME);
    const view = new DianjinView(this, LayerManager.UI_Popup);
    this.proxy = new DianjinProxy(this, view);
    this.addView(ViewConst.Dianjin, view);
  }
}
defineClass('DianjinController', DianjinController);
