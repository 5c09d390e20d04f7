import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { InvitationMainView } from './InvitationMainView';
import { InvitationProxy } from './InvitationProxy';

/** Players invite others by a code, and both have something of it. */
export class InvitationController extends BaseController<InvitationProxy> {
  static readonly NAME = 'InvitationController';
  declare view: InvitationMainView;

  constructor() {
    super(InvitationController.NAME);
    this.proxy = new InvitationProxy(this);
    this.view = new InvitationMainView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.InvitationMainView, this.view);
  }
}
defineClass('InvitationController', InvitationController);
