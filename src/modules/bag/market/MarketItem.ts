import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMarketList } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import type { MarketItemSkin, SaleComponentSkin } from './MarketSkins';

export interface Goods {
  market_pid: number;
  buy_state: number;
  place: number;
}
const BOUGHT = 1;
const GOLD = 1;
/** What beginners should look at, and up to which level. */
const hot = { goods: [4, 5], until: 40 };

/** By how much the price was lowered. */
function saleText(sale: number): [text: string, size: number] {
  const { LANGUAGE } = GlobalData;
  const isChinese = LANGUAGE === LangType.ChineseSimplified || LANGUAGE === LangType.ChineseTraditional;
  const left = Math.round(100 * sale);
  return [
    LangUtil.substitute(BaseMessagesList.getMessage(words.off416009), left / 10, 100 - left),
    isChinese ? 17 : 15,
  ];
}

interface Sale extends Component, Parts<typeof SaleComponentSkin> {}

export interface MarketItem extends Parts<typeof MarketItemSkin> {}

/** A thing on the shelf. It can be bought once. */
export class MarketItem extends ItemRendererBase<Goods> {
  private shine: UIEffect | null = null;

  constructor(private readonly onBuy: (goods: Goods) => boolean) {
    super('MarketItemSkin');
    this.cellC.each = (cell) => cell.setEnabledSoldout(this.data.buy_state === BOUGHT);
    this.buyBtn.addEventListener(TouchEvent.TAP, this.ask, this);
  }

  private get row() {
    return BaseMarketList.getInfo(this.data.market_pid);
  }

  protected override dataChanged(): void {
    const { row } = this;
    if (!row) return;
    this.cellC.rewards = PrizeParser.parse(row.product_data).slice(0, 1);
    this.hotImg.visible = GlobalData.selfRoleVo.level <= hot.until && hot.goods.includes(row.market_pid);
    this.saleC.removeChildren();
    const sale = row.develop ? Number((JSON.parse(row.develop) as { sale?: number }).sale) : 0;
    if (sale) {
      const badge = new Component('SaleComponentSkin') as Sale;
      [badge.saleTxt.text, badge.saleTxt.size] = saleText(sale);
      this.saleC.addChild(badge);
    }
    this.buyBtn.icon = row.price_type === GOLD ? 'coin' : 'diamond';
    this.buyBtn.label = App.MathUtils.numberStr(row.buy_price);
    this.buyBtn.enabled = this.data.buy_state !== BOUGHT;
  }

  bought(): void {
    this.data.buy_state = BOUGHT;
    this.buyBtn.enabled = false;
    this.cellC.cells[0]?.setEnabledSoldout(true);
  }

  /** The shelf was filled anew. */
  addEffect(): void {
    this.shine = Object.assign(new UIEffect('ui_1068', 1), { x: 62, y: 60 });
    this.shine.setScale(0.9);
    this.addChild(this.shine);
  }

  private ask(): void {
    App.AlertManger.showWin('', BaseMessagesList.getMessageReplace(words.doYouWantTo20107), false, () => this.buy());
  }
  private buy(): void {
    const { row } = this;
    if (!row || !this.onBuy(this.data)) return;
    const isGold = row.price_type === GOLD;
    const [prize] = this.cellC.rewards;
    const report = {
      shop_type: 'Market',
      cost_diamond_count: isGold ? 0 : row.buy_price,
      cost_money_count: isGold ? row.buy_price : 0,
      prop_id: prize?.id,
      buy_count: prize?.num,
    };
    JSUtil.thinking_track(ThinkingEvent.shop_diamond_buy, JSON.stringify(report));
    const event = isGold ? 'gold_buy_prop' : 'diamond_buy_prop';
    JSUtil.adjustEvent5603(event);
    JSUtil.adjustEvent20038(event);
    JSUtil.adjustEvent('event_market_buy');
  }

  override dispose(): void {
    this.shine?.dispose();
    super.dispose();
    this.parent?.removeChild(this);
  }
}
defineClass('MarketItem', MarketItem);
