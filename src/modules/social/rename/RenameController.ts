import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { RenameMainView } from './RenameMainView';
import { RenameProxy } from './RenameProxy';

/** Where the player takes a new name. */
export class RenameController extends BaseController<RenameProxy> {
  static readonly NAME = 'RenameController';

  constructor() {
    super(RenameController.NAME);
    this.proxy = new RenameProxy(this);
    const panel = new RenameMainView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.RenameMainView, panel);
    this.proxy.panel = panel;
  }
}
defineClass('RenameController', RenameController);
