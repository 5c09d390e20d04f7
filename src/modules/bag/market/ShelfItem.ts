import { effects } from '#core/effects';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { LangType } from '#data/LangType';
import { PrizeParser } from '#data/PrizeParser';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import type { MarketItemSkin, SaleComponentSkin } from './MarketSkins';
import { askToBuy } from '#ui/alerts/askToBuy';

/** Something on a market's shelf: its row, its state and where it stands. */
export interface Goods {
  market_pid: number;
  buy_state: number;
  place: number;
}

/** What a row of a market's table says. */
export interface Offer {
  prizes: string;
  /** By how much it was lowered, or nothing. */
  develop: string;
  isGold: boolean;
  price: number;
}

/** By how much the price was lowered. */
function saleText(sale: number): [text: string, size: number] {
  const { LANGUAGE } = GlobalData;
  const isChinese = LANGUAGE === LangType.ChineseSimplified || LANGUAGE === LangType.ChineseTraditional;
  const left = Math.round(100 * sale);
  return [messageWith(words.off416009, left / 10, 100 - left), isChinese ? 17 : 15];
}

interface Sale extends Component, Parts<typeof SaleComponentSkin> {}

export interface ShelfItem extends Parts<typeof MarketItemSkin> {}
/** Goods with their price, bought after a question. Both markets have them. */
export abstract class ShelfItem extends ItemRendererBase<Goods> {
  private shine: UIEffect | null = null;
  /** What reports call the market. */
  protected abstract readonly shop: string | number;

  constructor(private readonly onBuy: (goods: Goods) => boolean) {
    super('MarketItemSkin');
    this.cellC.each = (cell) => cell.setEnabledSoldout(this.isSold);
    this.buyBtn.addEventListener(TouchEvent.TAP, this.ask, this);
  }

  protected abstract get offer(): Offer | undefined;
  protected abstract get isSold(): boolean;
  protected get isHot(): boolean {
    return false;
  }

  protected override dataChanged(): void {
    const { offer } = this;
    if (!offer) return;
    this.cellC.rewards = PrizeParser.parse(offer.prizes).slice(0, 1);
    this.hotImg.visible = this.isHot;
    this.saleC.removeChildren();
    const sale = offer.develop ? Number((JSON.parse(offer.develop) as { sale?: number }).sale) : 0;
    if (sale) {
      const badge = new Component('SaleComponentSkin') as Sale;
      [badge.saleTxt.text, badge.saleTxt.size] = saleText(sale);
      this.saleC.addChild(badge);
    }
    this.buyBtn.icon = offer.isGold ? 'coin' : 'diamond';
    this.buyBtn.label = App.MathUtils.numberStr(offer.price);
    this.buyBtn.enabled = !this.isSold;
  }

  /** Somebody was quick. */
  protected markSold(state: number): void {
    this.data.buy_state = state;
    this.buyBtn.enabled = false;
    this.cellC.cells[0]?.setEnabledSoldout(true);
  }
  abstract bought(): void;

  /** The shelf was filled anew. */
  addEffect(): void {
    this.shine = Object.assign(new UIEffect(effects.blueCellFlash, 1), { x: 62, y: 60 });
    this.shine.setScale(0.9);
    this.addChild(this.shine);
  }

  private ask(): void {
    const { offer } = this;
    const [price] = PrizeParser.parse(offer && { [offer.isGold ? 'g' : 'd']: offer.price });
    askToBuy(this.cellC.rewards, price, () => this.buy());
  }
  private buy(): void {
    const { offer } = this;
    if (!offer || !this.onBuy(this.data)) return;
    const { isGold, price } = offer;
    const [prize] = this.cellC.rewards;
    const report = {
      shop_type: this.shop,
      cost_diamond_count: isGold ? 0 : price,
      cost_money_count: isGold ? price : 0,
      prop_id: prize?.id,
      buy_count: prize?.num,
    };
    JSUtil.thinking_track(ThinkingEvent.shop_diamond_buy, JSON.stringify(report));
    this.reportMore(isGold);
  }
  protected reportMore(_isGold: boolean): void {}

  override dispose(): void {
    this.shine?.dispose();
    super.dispose();
    this.parent?.removeChild(this);
  }
}
