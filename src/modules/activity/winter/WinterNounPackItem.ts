import { ComponentBase } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { messageWith } from '#data/messageWith';
import { BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { WinterNounPackItemSkin } from './FairSkins';

/** A pack for money: its product, and how often it can still be bought. */
export interface PackState {
  a: number;
  b: number;
}

export interface WinterNounPackItem extends Parts<typeof WinterNounPackItemSkin> {}

/** One of the packs; the first stands out. */
export class WinterNounPackItem extends ComponentBase {
  /** What its button does. */
  tapped: (() => void) | null = null;

  constructor(index: number) {
    super('WinterNounPackItemSkin');
    if (index === 0) this.skinState = 'first';
    this.buyBtn.addEventListener(TouchEvent.TAP, () => this.tapped?.(), this);
  }

  setData({ a: product, b: left }: PackState): void {
    const row = BaseVipMallList.getInfo(product);
    if (!row) return;
    this.titleTxt.msg = Number(row.title);
    this.vipTxt.text = messageWith(words.vipExp302236, row.vip_exp_r);
    this.limitTxt.runs = BaseMessagesList.getParser(messageWith(words.limit21220, row.buy_limit));
    this.prizeC.rewards = row.prizes;
    this.buyBtn.enabled = Number(left) > 0;
    this.buyBtn.label = this.buyBtn.enabled
      ? BaseVipMallList.GetPrice(product)
      : BaseMessagesList.getMessage(words.soldOut190004);
  }
}
