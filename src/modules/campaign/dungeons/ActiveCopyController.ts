import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { ActiveCopyBuyView } from './ActiveCopyBuyView';
import { ActiveCopyListView } from './ActiveCopyListView';
import { ActiveCopyProxy } from './ActiveCopyProxy';
import { ActiveCopyView } from './ActiveCopyView';
import './dungeonFight';

/** The daily dungeons: gold, resources and hero fragments, each a ladder of stages with a few attempts a day. */
export class ActiveCopyController extends BaseController<ActiveCopyProxy> {
  static readonly NAME = 'ActiveCopyController';

  constructor() {
    super(ActiveCopyController.NAME);
    const layer = LayerManager.UI_Popup;
    const doors = new ActiveCopyView(this, layer);
    const list = new ActiveCopyListView(this, layer);
    this.proxy = new ActiveCopyProxy(this, doors, list);
    this.addView(ViewConst.ActiveCopyView, doors);
    this.addView(ViewConst.ActiveCopyListView, list);
    this.addView(ViewConst.ActiveCopyBuyView, new ActiveCopyBuyView(this, layer));
  }
}
defineClass('ActiveCopyController', ActiveCopyController);
