import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { TowerFriendView } from '#modules/campaign/api';
import { TowerUtil } from './TowerUtil';
import { TowerBuyView } from './TowerBuyView';
import './towerFight';
import { TowerMainView } from './TowerMainView';
import { TowerPrizePreView } from './TowerPrizePreView';
import { TowerPrizeView } from './TowerPrizeView';
import { TowerProxy } from './TowerProxy';
import { TowerRankPrizeView } from './TowerRankPrizeView';
import { TowerRankView } from './TowerRankView';
import { TowerReplayView } from './TowerReplayView';

/** The cloud tower: 850 floors, each a fight. */
export class TowerController extends BaseController<TowerProxy> {
  static readonly NAME = 'TowerController';

  constructor() {
    super(TowerController.NAME);
    const layer = LayerManager.UI_Popup;
    const views = {
      main: new TowerMainView(this, layer),
      prizes: new TowerPrizeView(this, layer),
      rankPrizes: new TowerRankPrizeView(this, layer),
      ranks: new TowerRankView(this, layer),
    };
    this.proxy = new TowerProxy(this, views);
    this.addView(ViewConst.TowerMainView, views.main);
    this.addView(ViewConst.TowerReplayView, new TowerReplayView(this, layer));
    this.addView(ViewConst.TowerBuyView, new TowerBuyView(this, layer));
    this.addView(ViewConst.TowerPrizeView, views.prizes);
    this.addView(ViewConst.TowerFriendView, new TowerFriendView(this, layer));
    this.addView(ViewConst.TowerPrizePreView, new TowerPrizePreView(this, layer));
    this.addView(ViewConst.TowerRankPrizeView, views.rankPrizes);
    this.addView(ViewConst.TowerRankView, views.ranks);
  }

  override dispose(): void {
    super.dispose();
    if (App.Socket.isConnecting()) App.ActData.checkLevelGiftId();
    TowerUtil.dispose();
  }
}
defineClass('TowerController', TowerController);
