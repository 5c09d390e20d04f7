import { defineClass } from '#core/classes';
import { PrizeParser } from '#data/PrizeParser';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { askToPay } from '#modules/activity/api';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import type { FestivalItem1Skin } from './FestivalSkins';
import { EXCHANGE } from './replies';
import { WareRow } from './WareRow';

export interface FestivalItem1 extends Parts<typeof FestivalItem1Skin> {}

/** Something that is had for sweets. */
export class FestivalItem1 extends WareRow {
  constructor() {
    super('FestivalItem1Skin');
    this.exchangeBtn.addEventListener(TouchEvent.TAP, this.exchangeHander, this);
  }

  protected override dataChanged(): void {
    this.exchangeBtn.enabled = this.showWare() > 0;
    this.prizeG0.rewards = PrizeParser.parse(this.terms.spends);
  }

  exchangeHander(): void {
    askToPay(PrizeParser.parse(this.terms.spends), PrizeParser.parse(this.data.act_item_prizes), () => {
      if (this.proxy?.req10809(EXCHANGE, 1, this.data.act_item_id))
        this.report(ThinkingEvent.festival_exchange, { cost_props: JSON.stringify(this.terms.spends) });
    });
  }
}
defineClass('FestivalItem1', FestivalItem1);
