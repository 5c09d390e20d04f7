import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { HeroDoMissionView } from './HeroDoMissionView';
import { HeroMissionProxy } from './HeroMissionProxy';
import './HeroMissionUtil';
import { HeroMissionView } from './HeroMissionView';

/** The tavern, where people ask for heroes who have nothing to do. */
export class HeroMissionController extends BaseController<HeroMissionProxy> {
  static readonly NAME = 'HeroMissionController';

  constructor() {
    super(HeroMissionController.NAME);
    this.proxy = new HeroMissionProxy(this);
    const view = (this.proxy.view = new HeroMissionView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.HeroMissionView, view);
    this.addView(ViewConst.HeroDoMissionView, new HeroDoMissionView(this, LayerManager.UI_Popup));
  }

  override dispose(): void {
    super.dispose();
    if (App.Socket.isConnecting()) App.ActData.checkLevelGiftId();
  }
}
defineClass('HeroMissionController', HeroMissionController);
