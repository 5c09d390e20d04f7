import { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { GuideView } from './GuideView';

export class GuideProxy extends BaseProxy {
  constructor(controller: BaseController) {
    super(controller);
    this.receiveServerMsg(ProtocolType.USER_SETGUIDE_DOWN, this.back10232);
  }
  /** The server has kept the step. */
  back10232(): void {}
}

/** Holds the tutorial's overlay. */
export class GuideController extends BaseController<GuideProxy> {
  static readonly NAME = 'GuideController';

  constructor() {
    super(GuideController.NAME);
    this.proxy = new GuideProxy(this);
    this.view = new GuideView(this, LayerManager.UI_Tips);
    this.addView(ViewConst.GuideView, this.view as GuideView);
  }
}
defineClass('GuideController', GuideController);
