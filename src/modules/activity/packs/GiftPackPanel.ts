import { GlobalData } from '#core/GlobalData';
import { PackPanel } from '#modules/activity/api';
import type { DetailReply } from '#modules/activity/api';
import { JSUtil } from '#platform/JSUtil';
import { packEvents } from '#platform/purchaseEvents';
import { reportPrice } from '#ui/offers/PackSale';
import { type ListedPack, listed } from '#ui/offers/sales';

/** A pack that a level, a stage or a hero has opened. Whether it was looked at, and who asked for it, is reported. */
export abstract class GiftPackPanel extends PackPanel {
  /** Reports every answer, also one that changes nothing. */
  protected readonly reportsAll: boolean = false;

  override updateView(detail: DetailReply & ListedPack, isForced = false): void {
    const event = Number(detail.aid);
    if (this.act && this.draws(event)) {
      if (this.reportsAll) this.reportGift(event);
      const sale = listed(detail);
      if (sale) reportPrice(event, sale);
    }
    super.updateView(detail, isForced);
  }
  protected override draw(detail: DetailReply & ListedPack): void {
    if (!this.reportsAll) this.reportGift(Number(detail.aid));
    super.draw(detail);
  }

  private reportGift(event: number): void {
    const [trigger, click] = packEvents[event]?.gift ?? [];
    const name = GlobalData.isTriggerGift === 1 ? trigger : click;
    if (name) JSUtil.adjustEvent_gift(name);
  }
}
