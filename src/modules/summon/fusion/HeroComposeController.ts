import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { BattleUtils } from '#modules/battle/api';
import { HeroComposeAwardView } from './HeroComposeAwardView';
import { HeroComposeProxy } from './HeroComposeProxy';
import { HeroComposeSelectView } from './HeroComposeSelectView';
import { type FusionArg, HeroComposeView } from './HeroComposeView';
import { HeroFragCallView } from './HeroFragCallView';
import { HeroFragSelectView } from './HeroFragSelectView';

/** Makes a greater hero of several. */
export class HeroComposeController extends BaseController<HeroComposeProxy> {
  static readonly NAME = 'HeroComposeController';

  constructor() {
    super(HeroComposeController.NAME);
    this.proxy = new HeroComposeProxy(this);
    const { UI_Popup } = LayerManager;
    this.addView(ViewConst.HeroComposeView, new HeroComposeView(this, UI_Popup));
    this.addView(ViewConst.HeroComposeSelectView, new HeroComposeSelectView(this, UI_Popup));
    this.addView(ViewConst.HeroComposeAwardView, new HeroComposeAwardView(this, UI_Popup));
    this.addView(ViewConst.HeroFragSelectView, new HeroFragSelectView(this, UI_Popup));
    this.addView(ViewConst.HeroFragCallView, new HeroFragCallView(this, UI_Popup));
  }

  override openView(arg: FusionArg | null): void {
    App.ViewManager.open(ViewConst.HeroComposeView, arg);
  }

  override dispose(): void {
    super.dispose();
    BattleUtils.showResDestroy();
    if (App.Socket.isConnecting()) App.ActData.checkLevelGiftId();
  }
}
defineClass('HeroComposeController', HeroComposeController);
