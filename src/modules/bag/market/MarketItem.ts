import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMarketList } from '#data/tables';
import { JSUtil } from '#platform/JSUtil';
import { type Offer, ShelfItem } from './ShelfItem';

const BOUGHT = 1;
const GOLD = 1;
/** What beginners should look at, and up to which level. */
const hot = { goods: [4, 5], until: 40 };

/** Something on the market's shelves. */
export class MarketItem extends ShelfItem {
  protected readonly shop = 'Market';

  protected get offer(): Offer | undefined {
    const row = BaseMarketList.getInfo(this.data.market_pid);
    return (
      row && {
        prizes: row.product_data,
        develop: row.develop,
        isGold: row.price_type === GOLD,
        price: row.buy_price,
      }
    );
  }
  protected get isSold(): boolean {
    return this.data.buy_state === BOUGHT;
  }
  protected override get isHot(): boolean {
    return GlobalData.selfRoleVo.level <= hot.until && hot.goods.includes(this.data.market_pid);
  }

  bought(): void {
    this.markSold(BOUGHT);
  }

  protected override reportMore(isGold: boolean): void {
    const event = isGold ? 'gold_buy_prop' : 'diamond_buy_prop';
    JSUtil.adjustEvent5603(event);
    JSUtil.adjustEvent20038(event);
    JSUtil.adjustEvent('event_market_buy');
  }
}
defineClass('MarketItem', MarketItem);
