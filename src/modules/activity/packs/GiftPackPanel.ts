import { GlobalData } from '#core/GlobalData';
import { BaseVipMallList } from '#data/tables';
import { PackPanel } from '#modules/activity/api';
import type { DetailReply } from '#modules/activity/api';
import { JSUtil } from '#platform/JSUtil';
import { packEvents } from '#platform/purchaseEvents';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { type ListedPack, listed } from '#ui/offers/sales';

/** A pack that a level, a stage or a hero has opened. Whether it was looked at, and who asked for it, is reported. */
export abstract class GiftPackPanel extends PackPanel {
  /** Reports every answer, also one that changes nothing. */
  protected readonly reportsAll: boolean = false;

  override updateView(detail: DetailReply & ListedPack, isForced = false): void {
    const event = Number(detail.aid);
    if (this.act && this.draws(event)) {
      if (this.reportsAll) this.reportGift(event);
      this.reportPrice(event, detail);
    }
    super.updateView(detail, isForced);
  }
  protected override draw(detail: DetailReply & ListedPack): void {
    if (!this.reportsAll) this.reportGift(Number(detail.aid));
    super.draw(detail);
  }

  private reportPrice(act_id: number, detail: ListedPack): void {
    const { product = 0 } = listed(detail) ?? {};
    const [row, pay_amount] = [BaseVipMallList.getInfo(product), BaseVipMallList.GetPriceD(product)];
    if (!row || !Number(pay_amount)) return;
    JSUtil.thinking_track(ThinkingEvent.payment_check, JSON.stringify({ act_id, gp_sku: row.gp_sku, pay_amount }));
  }
  private reportGift(event: number): void {
    const [trigger, click] = packEvents[event]?.gift ?? [];
    const name = GlobalData.isTriggerGift === 1 ? trigger : click;
    if (name) JSUtil.adjustEvent_gift(name);
  }
}
