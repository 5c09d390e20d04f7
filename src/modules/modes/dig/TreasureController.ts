import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst as V } from '#data/ViewConst';
import { TreasureAllPrizesPvView } from './TreasureAllPrizesPvView';
import { TreasureGiftView } from './TreasureGiftView';
import { TreasureLastTipView } from './TreasureLastTipView';
import { TreasureMainView } from './TreasureMainView';
import { TreasureMissionView } from './TreasureMissionView';
import { TreasureNextView } from './TreasureNextView';
import { TreasurePrizePv } from './TreasurePrizePv';
import { TreasureProxy } from './TreasureProxy';
import { TreasureSetGrandPrizeView } from './TreasureSetGrandPrizeView';

/** The treasure dig: eighteen layers of covered places, tasks and packs that bring keys. */
export class TreasureController extends BaseController<TreasureProxy> {
  static readonly NAME = 'TreasureController';

  constructor() {
    super(TreasureController.NAME);
    const layer = LayerManager.UI_Popup;
    this.proxy = new TreasureProxy(this);
    const { proxy } = this;
    proxy.treasureMainView = new TreasureMainView(this, layer);
    proxy.treasureGiftView = new TreasureGiftView(this, layer);
    proxy.treasureMissionView = new TreasureMissionView(this, layer);
    this.addView(V.TreasureMainView, proxy.treasureMainView);
    this.addView(V.TreasureGiftView, proxy.treasureGiftView);
    this.addView(V.TreasureMissionView, proxy.treasureMissionView);
    this.addView(V.TreasureAllPrizesPvView, new TreasureAllPrizesPvView(this, layer));
    this.addView(V.TreasureSetGrandPrizeView, new TreasureSetGrandPrizeView(this, layer));
    this.addView(V.TreasurePrizePv, new TreasurePrizePv(this, layer));
    this.addView(V.TreasureNextView, new TreasureNextView(this, layer));
    this.addView(V.TreasureLastTipView, new TreasureLastTipView(this, layer));
  }
}
defineClass('TreasureController', TreasureController);
