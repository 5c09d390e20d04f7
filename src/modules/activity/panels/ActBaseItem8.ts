import { pause } from '#core/taps';
import { defineClass } from '#core/classes';
import { ComponentBase } from '#core/ComponentBase';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import { chooseCount, type WonderfulActProxy } from '#modules/activity/api';
import type { BaseActSingleVo } from '#modules/activity/records';
import type { ActBaseItem8Skin } from '#modules/bag/shop/ShopSkins';
import { priceOf, termsOf } from './EventRow';

const GUARD = 200;
const ENDLESS = 999_999;

export interface ActBaseItem8 extends Parts<typeof ActBaseItem8Skin> {}

/** Something on a shelf for an event's own coin: the player chooses how many. */
export class ActBaseItem8 extends ComponentBase {
  mIsLimit = false;
  mLimitNum = ENDLESS;
  private record: BaseActSingleVo | null = null;
  private price?: PrizeVo;
  private goods?: PrizeVo;
  private readonly mayTap = pause(GUARD);

  constructor(public proxy: WonderfulActProxy | null = null) {
    super('ActBaseItem8Skin');
    this.limitLab.msg = words.limited23279;
    this.buyBtn.addEventListener(TouchEvent.TAP, this.buy, this);
  }

  get vo(): BaseActSingleVo | null {
    return this.record;
  }
  setDate(vo: BaseActSingleVo): void {
    this.record = vo;
    const terms = termsOf(this, vo.mSqlInfo);
    const [price, [goods]] = [priceOf(terms), PrizeParser.parse(vo.mSqlInfo.act_item_prizes)];
    if (!price || !goods) return;
    Object.assign(this, { price, goods });
    const limit = Number(terms.limit ?? 0);
    this.mIsLimit = this.limitImg.visible = this.limitLab.visible = limit > 0;
    this.mLimitNum = limit > 0 ? limit : ENDLESS;
    this.cellPos.rewards = [goods];
    const isThere = vo.mProgress < this.mLimitNum;
    const icon = this.buyBtn.part('resIcon') as Picture;
    icon.source = price.res_no ?? '';
    icon.alpha = isThere ? 1 : 0.5;
    this.buyBtn.label = String(price.num);
    this.buyBtn.enabled = isThere;
    this.soldoutImg.visible = !isThere;
  }

  private buy(event: TouchEvent): void {
    event.stopPropagation();
    const { vo, price, goods, mIsLimit, mLimitNum } = this;
    if (!vo || !price || !goods || !this.mayTap()) return;
    chooseCount(vo, price, goods, mIsLimit ? mLimitNum - vo.mProgress : 0);
  }

  dispose(): void {
    this.proxy = this.record = null;
    this.price = this.goods = undefined;
    this.cellPos.rewards = [];
  }
}
defineClass('ActBaseItem8', ActBaseItem8);
