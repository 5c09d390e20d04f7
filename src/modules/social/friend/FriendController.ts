import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { BossHurtRankView } from './BossHurtRankView';
import { FriendBossView } from './FriendBossView';
import { FriendProxy } from './FriendProxy';
import { FriendRewardsView } from './FriendRewardsView';
import { FriendSMonsterView } from './FriendSMonsterView';
import { FriendView } from './FriendView';

/** Friends: who they are, who may become one, and the bosses that they fight together. */
export class FriendController extends BaseController<FriendProxy> {
  static readonly NAME = 'FriendController';
  declare view: FriendView;

  constructor() {
    super(FriendController.NAME);
    this.proxy = new FriendProxy(this);
    const { UI_Popup } = LayerManager;
    this.view = new FriendView(this, UI_Popup);
    this.addView(ViewConst.FriendView, this.view);
    this.addView(ViewConst.FriendBossView, new FriendBossView(this, UI_Popup));
    this.addView(ViewConst.FriendSMonsterView, new FriendSMonsterView(this, UI_Popup));
    this.addView(ViewConst.BossHurtRankView, new BossHurtRankView(this, UI_Popup));
    this.addView(ViewConst.FriendRewardsView, new FriendRewardsView(this, UI_Popup));
  }

  override getView(): FriendView {
    return this.view;
  }
}
defineClass('FriendController', FriendController);
