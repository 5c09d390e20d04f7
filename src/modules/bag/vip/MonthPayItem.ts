import { effects } from '#core/effects';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { UIEffect } from '#core/UIEffect';
import { CARD_DAYS, cardExtras } from '#data/monthCards';
import { BaseVipMallList } from '#data/tables';
import { cardListPrice } from '#data/tables/shop';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { wrapText } from '#ui/wrapText';
import { expText } from './PayItem';
import type { StoreProduct } from './products';
import type { MonthPayItemSkin } from './VipSkins';

const [BIG, SMALL] = [1, 2];

export interface MonthPayItem extends Parts<typeof MonthPayItemSkin> {}

/** A monthly card in the store. */
export class MonthPayItem extends Component {
  isSmallCard = false;
  private product: StoreProduct | null = null;
  private light: UIEffect | null = null;

  constructor() {
    super('MonthPayItemSkin');
    this.remainTxt.text = '';
    wrapText(this.remainTxt);
  }

  get vo(): StoreProduct | null {
    return this.product;
  }
  set vo(vo: StoreProduct) {
    this.product = vo;
    const isBig = vo.pf_order === BIG;
    this.isSmallCard = vo.pf_order === SMALL;
    this.icon.source = this.num.text = '';
    this.group.visible = isBig || this.isSmallCard;
    if (!this.group.visible) return;
    const isAgain = vo.time > 1;
    this.mid.x = isAgain ? 35 : 67;
    this.add.visible = isAgain;
    this.icon.source = `vip_atlas_json.VIPshangdian_${isBig ? 'dayueka' : 'xiaoyueka'}`;
    this.nameTxt.msg = vo.title;
    this.aTxt.text = String(vo.total_diamond);
    this.desc.text = expText(vo.vip_exp_r);
    this.cTxt.text = BaseVipMallList.GetPrice(vo.mall_id);
    this.cTxt2.text = isBig ? this.GetoriginalPrice2() : this.GetoriginalPrice1();
    // Crossed out beside the price only where the card costs less now.
    this.cTxt2.visible = this.cTxt2Img.visible = this.cTxt2.text !== this.cTxt.text;
    this.drawExtras(vo);
    this.monthUpdate(isBig ? App.BagData.yueka_SKU : App.BagData.xiaoyueka_SKU);
  }

  /** What all 30 days together bring besides diamonds. */
  private drawExtras({ condition_complex, time }: StoreProduct): void {
    const extras = cardExtras(condition_complex, time);
    for (const prize of extras) prize.num *= CARD_DAYS;
    const last = extras.length - 1;
    this.prizeG.each = (cell, at) => cell.showHideNumTxt(at < last);
    this.prizeG.rewards = extras;
    this.num.text = extras.length ? App.MathUtils.numberStr(extras[last]?.num) : '';
  }

  /** How long the card still runs, by its product in the store. */
  monthUpdate(sku: string): void {
    const left = App.BagData.vipHistory[sku]?.remain_day ?? 0;
    const [text, days] = left > 0 ? [words.daysLeft190426, left] : [words.lastsDays302737, CARD_DAYS];
    this.remainTxt.text = messageWith(text, days).replaceAll('<br>', '\n');
    if (left > 0) this.addEffect();
    else this.dropEffect();
  }
  addEffect(): void {
    this.light ??= Object.assign(new UIEffect(this.isSmallCard ? effects.smallMonthCard : effects.bigMonthCard, -1), {
      x: 70,
      y: 52,
    });
    this.mid.addChild(this.light);
  }
  private dropEffect(): void {
    this.light?.dispose();
    this.light = null;
  }

  /** What the card would cost without its offer: the small one, and the big one. */
  GetoriginalPrice1(): string {
    return cardListPrice(false);
  }
  GetoriginalPrice2(): string {
    return cardListPrice(true);
  }

  dispose(): void {
    this.dropEffect();
    this.parent?.removeChild(this);
  }
}
defineClass('MonthPayItem', MonthPayItem);
