import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GoodsCons } from '#data/enums';
import { BaseWishList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { NORMAL, priceOfTen, SUPER, VIP } from './wishPrices';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { normalPool } from './pools';
import type { WillPoolControl } from './WillPoolControl';
import type { DrawReply, PoolReply } from './WillPoolProxy';
import type { WillPuTongSkin } from './WishPoolSkins';
import { WishPoolView } from './WishPoolView';

export interface WillPoolView extends Parts<typeof WillPuTongSkin> {}

/** The wish pool for everybody. It says what VIPs pay, sells coins, and leads to the super pool. */
export class WillPoolView extends WishPoolView {
  constructor(controller: WillPoolControl, layer: Group) {
    super(controller, layer, normalPool);
  }

  protected get coinGroup(): Group {
    return this.tipGroup;
  }

  override initUI(): void {
    super.initUI();
    this.onTap(this.addBtn, () => this.canPlay && App.ControllerManager.open('BuyController', GoodsCons.PROP_6));
    this.onTap(this.duiGp, () => {
      say(words.fromVipOnTen302707);
      this.showVipPrice(true);
      this.later(500, () => this.showVipPrice(false));
    });
  }

  override open(): void {
    super.open();
    this.duiGp.visible = GlobalData.selfRoleVo.vip < VIP;
    this.showVipPrice(false);
    // What was there at the last visit is there at once.
    const { willPoolCacheData } = GlobalData;
    if (willPoolCacheData) super.updateView(willPoolCacheData);
  }
  private showVipPrice(isShown: boolean): void {
    this.duiImg.visible = isShown;
    this.tenNoTxt.text = String(priceOfTen(NORMAL, isShown ? VIP : GlobalData.selfRoleVo.vip));
  }

  override updateView(data: PoolReply, isNew = false): void {
    const isSame = this.objDiff(data, GlobalData.willPoolCacheData);
    GlobalData.willPoolCacheData = data;
    if (isNew || !isSame) super.updateView(data, isNew);
  }
  override startCricling(data: DrawReply): void {
    GlobalData.willPoolCacheData = undefined;
    super.startCricling(data);
  }

  protected openOther(): void {
    const { level, vip } = GlobalData.selfRoleVo;
    const row = BaseWishList.getInfo(SUPER);
    if (!row || (level < row.limit_level && vip < row.limit_vip))
      return say(words.theSuperWishPool21394, row?.limit_level, row?.limit_vip);
    App.ViewManager.close(ViewConst.WillPool);
    App.ViewManager.open(ViewConst.WillSuperPool);
  }
}
defineClass('WillPoolView', WillPoolView);
