import { pause } from '#core/taps';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import { type BaseActSingleVo, chooseCount, DayItem, priceOf, termsOf } from '#modules/activity/api';
import type { WinterNounExchangeItemSkin } from './FairSkins';
import type { WinterNounProxy } from './WinterNounProxy';

const GUARD = 200;

export interface WinterNounExchangeItem extends Parts<typeof WinterNounExchangeItemSkin> {}

/** Something at the stall. */
export class WinterNounExchangeItem extends DayItem<BaseActSingleVo> {
  private price?: PrizeVo;
  private goods?: PrizeVo;
  private stock = 0;
  private readonly mayTap = pause(GUARD);

  constructor(proxy: WinterNounProxy | null) {
    super(proxy, 'WinterNounExchangeItemSkin');
    this.buyBtn.addEventListener(TouchEvent.TAP, this.buy, this);
  }

  setDate(vo: BaseActSingleVo): void {
    this._vo = vo;
    const terms = termsOf(this, vo.mSqlInfo);
    const { limit = 0 } = terms;
    this.price = priceOf(terms);
    [this.goods] = PrizeParser.parse(vo.mSqlInfo.act_item_prizes);
    const { price, goods } = this;
    if (!price || !goods) return;
    this.stock = Math.max(0, limit - vo.mProgress);
    this.limitTxt.text = `${BaseMessagesList.getMessage(words.buyLimit20040)}: ${this.stock}`;
    this.nameTxt.text = goods.name;
    this.prizeC.rewards = [goods];
    this.skinState = this.stock ? '' : 'done';
    this.buyBtn.enabled = this.stock > 0;
    this.buyBtn.label = String(price.num);
    (this.buyBtn.part('resIcon') as Picture).source = price.res_no ?? '';
  }

  private buy(event: TouchEvent): void {
    event.stopPropagation();
    const { vo, price, goods, stock } = this;
    if (!vo || !price || !goods || !stock || !this.mayTap()) return;
    chooseCount(vo, price, goods, stock);
  }
}
