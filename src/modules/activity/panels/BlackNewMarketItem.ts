import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuardedJSON } from '#data/GuardedJSON';
import { PrizeParser } from '#data/PrizeParser';
import { byWorth } from '#data/PrizeVo';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { EventRow } from './EventRow';
import type { BlackNewMarketItemSkin } from './RowSkins';
import type { BaseActSingleVo } from '#modules/activity/records';
import { GOODS } from './newYear';

interface Terms {
  spends?: { d?: number };
  limit_buy_time?: number;
}

export interface BlackNewMarketItem extends Parts<typeof BlackNewMarketItemSkin> {}

/** Something at the New Year's market. */
export class BlackNewMarketItem extends EventRow {
  /** Its price in diamonds. */
  spend = 0;

  constructor() {
    super('BlackNewMarketItemSkin');
    this.listen(this.buyBtn);
  }

  protected draw({ mState: bought, mProgress: state, mSqlInfo: info }: BaseActSingleVo): void {
    const { spends, limit_buy_time: limit = 0 } =
      GuardedJSON.parse<Terms>(this, info.act_item_condition_complex || '{}') ?? {};
    this.spend = Number(spends?.d ?? 0);
    const isLocked = state === GOODS.LOCKED;
    this.buyBtn.enabled = state === GOODS.THERE;
    this.buyBtn.label = isLocked ? `VIP${info.act_item_condition_min}` : String(this.spend);
    (this.buyBtn.part('resIcon') as Picture).source = isLocked ? 'mark_lock' : 'diamond';
    this.titleTxt.text = `${BaseMessagesList.getMessage(words.buyLimit20040)}: ${limit - bought}`;
    this.drawPrizes(PrizeParser.parse(info.act_item_prizes).sort(byWorth), false);
  }
}
defineClass('BlackNewMarketItem', BlackNewMarketItem);
