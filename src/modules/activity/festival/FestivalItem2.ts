import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { PrizeParser, readReward } from '#data/PrizeParser';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { askToBuy } from '#ui/alerts/askToBuy';
import { say } from '#ui/alerts/say';
import type { FestivalItem2Skin } from './FestivalSkins';
import { WareRow } from './WareRow';

export interface FestivalItem2 extends Parts<typeof FestivalItem2Skin> {}

/** A bundle for diamonds. */
export class FestivalItem2 extends WareRow {
  constructor() {
    super('FestivalItem2Skin');
    this.buyBtn.addEventListener(TouchEvent.TAP, this.buyHander, this);
  }

  private get price(): number {
    return Number(readReward(this.terms.spends)?.d ?? 0);
  }

  protected override dataChanged(): void {
    this.buyBtn.enabled = this.showWare() > 0;
    (this.buyBtn.part('costLb') as Label).text = String(this.price);
  }

  buyHander(): void {
    if (GlobalData.selfRoleVo.diamond < this.price) return say(words.notEnoughDiamonds21032);
    const { act_id, act_item_id, act_item_prizes } = this.data;
    const [price] = PrizeParser.parse(this.terms.spends);
    askToBuy(PrizeParser.parse(act_item_prizes), price, () => {
      if (this.proxy?.req10807(Number(act_id), act_item_id))
        this.report(ThinkingEvent.festival_diamond_buy, { cost_diamond_count: this.price });
    });
  }
}
defineClass('FestivalItem2', FestivalItem2);
