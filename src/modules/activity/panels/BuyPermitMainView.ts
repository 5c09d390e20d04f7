import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { BaseVipMallList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { defineWindow, type WonderfulActController } from '#modules/activity/api';
import { PopUp } from '#ui/PopUp';
import type { PassOffer } from './monthReplies';
import type { BuyPermitMainSkin } from './PassSkins';

export interface BuyPermitMainView extends Parts<typeof BuyPermitMainSkin> {}

/** The month's pass for money: what it brings at once, and in all. */
export class BuyPermitMainView extends PopUp<WonderfulActController> {
  protected readonly skinFile = 'BuyPermitMainSkin';
  private product = 0;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.buyBtn, () => this.buy());
  }
  override open(): void {
    super.open();
    this.buyBtn.enabled = false;
    this.buyBtn.label = '';
    this.cellList1.rewards = this.cellList2.rewards = [];
    this.cellScroller1.stop();
    this.cellScroller2.stop();
    this.cellList1.scrollX = this.cellList2.scrollY = 0;
    this.keepAsking(() => this.proxy?.req10815(ActType.MonthActPermit));
  }

  showPrizeMsg(offer: PassOffer | null): void {
    if (!offer) return;
    const { total, complete, mall_id } = offer;
    this.product = Number(mall_id);
    this.cellList1.rewards = complete;
    this.cellList2.rewards = total;
    this.buyBtn.label = BaseVipMallList.GetPrice(this.product);
    this.buyBtn.enabled = true;
  }

  private buy(): void {
    const row = BaseVipMallList.getInfo(this.product);
    if (!row) return;
    App.PurchaseManager.PayForItem(row);
    this.leaveAtOnce();
  }
}
defineWindow('BuyPermitMainView', BuyPermitMainView);
