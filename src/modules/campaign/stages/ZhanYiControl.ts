import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { CommonPrizeBoxView } from '#ui/rewards/CommonPrizeBoxView';
import './campaignFight';
import { GuajiView } from './popups/GuajiView';
import { ZhanYiConditionView } from './popups/ZhanYiConditionView';
import { WorldFriendView } from './world/WorldFriendView';
import { WorldMapView } from './world/WorldMapView';
import { ZhanYiProxy } from './ZhanYiProxy';
import { ZhanYiUtils } from './ZhanYiUtils';
import { ZhanYiView } from './ZhanYiView';

/** The campaign. It stays open while the player is elsewhere. */
export class ZhanYiControl extends BaseController<ZhanYiProxy> {
  static readonly NAME = 'ZhanYiControl';
  readonly proxyZ: ZhanYiProxy;
  readonly zhanyiView: ZhanYiView;
  mapView: WorldMapView | null = null;

  constructor() {
    super(ZhanYiControl.NAME);
    this.proxyZ = new ZhanYiProxy(this);
    this.zhanyiView = new ZhanYiView(this, LayerManager.UI_Main);
    this.addView(ViewConst.ZhanYi, this.zhanyiView);
    this.addView(ViewConst.Guaji, new GuajiView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.ZhanYiConditionView, new ZhanYiConditionView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.WorldFriendView, new WorldFriendView(this, LayerManager.UI_Popup));
    this.addView(ViewConst.CommonPrizeBoxView, new CommonPrizeBoxView(this, LayerManager.UI_Popup));
  }

  /** The map ends itself when it closes: each opening has a new one. */
  openWorldMap(): void {
    if (App.ViewManager.isShow(ViewConst.WorldMap)) return;
    // One that was given up while it loaded would hold the place.
    App.ViewManager.destroy(ViewConst.WorldMap);
    this.mapView = new WorldMapView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.WorldMap, this.mapView);
    App.ViewManager.open(ViewConst.WorldMap);
  }

  override dispose(): void {
    super.dispose();
    this.mapView = null;
    ZhanYiUtils.dispose();
  }
}
defineClass('ZhanYiControl', ZhanYiControl);
