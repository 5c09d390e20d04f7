import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { WinterNounMainView } from './WinterNounMainView';
import { WinterNounProxy } from './WinterNounProxy';

/** The winter fair: a gift a day, a stall that takes gingerbread, and packs. */
export class WinterNounController extends BaseController<WinterNounProxy> {
  static readonly NAME = 'WinterNounController';

  constructor() {
    super(WinterNounController.NAME);
    const view = new WinterNounMainView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.WinterNounMainView, view);
    this.proxy = new WinterNounProxy(this);
    this.proxy.winterNounMainView = view;
  }
}
defineClass('WinterNounController', WinterNounController);
