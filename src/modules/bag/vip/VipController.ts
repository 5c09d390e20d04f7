import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import type { BaseEuiView } from '#core/BaseEuiView';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { GlobalData } from '#core/GlobalData';
import { isMiniGameReview } from '#data/giftOffers';
import { ViewConst } from '#data/ViewConst';
import { VipBuyView } from './VipBuyView';
import { VipMainView } from './VipMainView';
import { VipMissionView } from './VipMissionView';
import { VipProxy } from './VipProxy';
import { VipSpecilView } from './VipSpecilView';
import { VipTimeView } from './VipTimeView';

/** What the VIP screens are opened with. */
export interface VipArg {
  /** 1 shows the reminder of a level's pack, 2 the tasks. */
  viptime?: number;
  /** 2 begins with the perks instead of the store. */
  showType?: number;
  /** 1 hides the town behind the screen. */
  isHideCity?: number;
  /** The level whose perks are shown first; its pack then opens by itself. */
  currShowVip?: number;
}

const [OFFER, TASKS] = [1, 2];

/** The store, and what VIP levels bring. */
export class VipController extends BaseController<VipProxy> {
  static readonly NAME = 'VipController';
  private main: BaseEuiView | undefined;

  constructor() {
    super(VipController.NAME);
    this.proxy = new VipProxy(this);
    const layer = LayerManager.UI_Popup;
    this.addView(ViewConst.VipMainView, new VipMainView(this, layer));
    this.addView(ViewConst.VipSpecilView, new VipSpecilView(this, layer));
    this.addView(ViewConst.VipTimeView, new VipTimeView(this, layer));
    this.addView(ViewConst.VipBuyView, new VipBuyView(this, layer));
    this.addView(ViewConst.VipMissionView, new VipMissionView(this, layer));
  }

  /** These close the whole feature, the others only themselves. */
  override isMain(view: BaseEuiView): boolean {
    return view === this.main;
  }

  /** Shows another of the main views in the place of the present one. */
  change(from: BaseEuiView, arg: VipArg): void {
    App.ViewManager.closeView(from);
    this.show(arg);
  }

  override openView(arg?: VipArg): void {
    if (isMiniGameReview() || GlobalData.isQQIOS) return;
    this.show(arg);
  }
  private show(arg?: VipArg): void {
    const viewed = Number(arg?.viptime);
    const key =
      viewed === OFFER ? ViewConst.VipTimeView : viewed === TASKS ? ViewConst.VipMissionView : ViewConst.VipMainView;
    this.main = App.ViewManager.open(key, arg);
  }
}
defineClass('VipController', VipController);
