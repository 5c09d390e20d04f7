import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { byWorth, type PrizeVo } from '#data/PrizeVo';
import { defineWindow, PackWindow } from '#modules/activity/api';
import type { PackLook } from '#ui/offers/PackSale';
import { lucky } from '#ui/offers/sales';

const order = (prizes: PrizeVo[]): PrizeVo[] =>
  prizes.sort((a, b) => b.quality - a.quality || a.id - b.id || byWorth(a, b));

/** A small pack for beginners, which opens by itself after the first stages. Any purchase ends it. */
export class OneYuanGiftView extends PackWindow {
  protected readonly skinFile = 'OneYuanGiftSkin';
  protected override readonly isBig = true;
  protected override readonly shrinks = false;
  protected readonly event = ActType.OneYuanBuy;
  protected override readonly saleOf = lucky;
  protected override readonly look: PackLook = { order, size: () => 0.8, exp: () => '', limit: () => '' };

  protected override ended(): void {
    this.leaveAtOnce();
  }
  protected override paid(): void {
    GlobalData.wondtDCacheData[this.event] = undefined;
    this.leaveAtOnce();
  }
}
defineWindow('OneYuanGiftView', OneYuanGiftView);
