/*
 * Wires the pet module together: one proxy serves both the barn view and the preview view, and the
 * barn view is also handed to the proxy as its `view`. Both views sit on the popup layer.
 */
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { BattleUtils } from '#modules/battle/api';
import { PetInfoMainView } from './PetInfoMainView';
import { PetMainNewView } from './PetMainNewView';
import { PetProxy } from './PetProxy';

/** The barn of the pets, who make all heroes stronger. */
export class PetController extends BaseController<PetProxy> {
  static readonly NAME = 'PetController';

  constructor() {
    super(PetController.NAME);
    this.proxy = new PetProxy(this);
    const view = (this.proxy.view = new PetMainNewView(this, LayerManager.UI_Popup));
    const info = new PetInfoMainView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.PetMainNewView, view);
    this.addView(ViewConst.PetInfoMainView, info);
    // Runs with the controller's own cleanup, not each time one of the views closes.
    this.cleanup.add(() => BattleUtils.showResDestroy());
  }
}
defineClass('PetController', PetController);
