import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { ActType } from '#data/ActType';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { askToPay, type WonderfulActProxy } from '#modules/activity/api';
import type { BaseActSingleVo } from '#modules/activity/records';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { EventRow, priceOf, termsOf } from './EventRow';
import type { ActBaseItem7Skin } from './RowSkins';
import { PrizeParser } from '#data/PrizeParser';

const GUARD = 200;

export interface ActBaseItem7 extends Parts<typeof ActBaseItem7Skin> {}

/** A gift box for diamonds. */
export class ActBaseItem7 extends EventRow {
  constructor(public proxy: WonderfulActProxy | null = null) {
    super('ActBaseItem7Skin');
    this.operBtn.label = '';
    this.listen(this.operBtn, GUARD, () => this.buy());
  }

  protected draw({ mProgress: bought, mSqlInfo: info }: BaseActSingleVo): void {
    const terms = termsOf(this, info);
    const { limit = 0 } = terms;
    const price = priceOf(terms);
    this.operBtn.label = price ? String(price.num) : '';
    (this.operBtn.part('resIcon') as Picture).source = price?.res_no ?? '';
    this.titleTxt.text = messageWith(words.buyLimit190183, bought, limit);
    this.operBtn.enabled = bought < limit;
    this.drawPrizes(info.act_item_prizes, bought >= limit);
  }

  private buy(): void {
    const { vo } = this;
    const price = vo && priceOf(termsOf(this, vo.mSqlInfo));
    if (!vo || !price) return;
    const { act_item_order: stage, act_item_prizes: reward } = vo.mSqlInfo;
    askToPay([price], PrizeParser.parse(reward), () => {
      if (!this.proxy?.req108077day(ActType.GiftBox, vo.mID)) return;
      const report = { stage, reward, cost_diamond_count: price.num };
      JSUtil.thinking_track(ThinkingEvent.vandrel_box, JSON.stringify(report));
    });
  }

  override dispose(): void {
    this.proxy = null;
    super.dispose();
  }
}
defineClass('ActBaseItem7', ActBaseItem7);
