import { defineClass } from '#core/classes';
import { readReward } from '#data/PrizeParser';
import { BaseMallList } from '#data/tables';
import { type Offer, ShelfItem } from './ShelfItem';
import { GRAND } from './grandMarket';

const SOLD = 0;

/** Something on the grand market's shelves. */
export class SuperMarketItem extends ShelfItem {
  protected readonly shop = GRAND;

  protected get offer(): Offer | undefined {
    const row = BaseMallList.getInfo(this.data.market_pid);
    if (!row) return undefined;
    const { g, d } = readReward(row.prices) ?? {};
    return { prizes: row.prizes, develop: row.develop, isGold: Boolean(g), price: g || d || 0 };
  }
  protected get isSold(): boolean {
    return this.data.buy_state === SOLD;
  }
  bought(): void {
    this.markSold(SOLD);
  }
}
defineClass('SuperMarketItem', SuperMarketItem);
