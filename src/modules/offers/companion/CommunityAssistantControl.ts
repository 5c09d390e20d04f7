import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { CommunityAssistantMainView } from './CommunityAssistantMainView';
import { CommunityAssistantProxy } from './CommunityAssistantProxy';

/** A companion for the player. So far she only says who she is, and nothing leads to her. */
export class CommunityAssistantControl extends BaseController<CommunityAssistantProxy> {
  static readonly NAME = 'CommunityAssistantControl';

  constructor() {
    super(CommunityAssistantControl.NAME);
    const view = new CommunityAssistantMainView(this, LayerManager.UI_Popup);
    this.proxy = new CommunityAssistantProxy(this, view);
    this.setProxy(this.proxy);
    this.addView(ViewConst.CommunityAssistantMainView, view);
  }

  override openView(arg?: unknown): void {
    if (!arg) App.ViewManager.open(ViewConst.CommunityAssistantMainView);
  }
}
defineClass('CommunityAssistantControl', CommunityAssistantControl);
