import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { PrizeParser } from '#data/PrizeParser';
import type { Info } from '#data/tables';
import * as words from '#data/words';
import type { CanyonGoodsVo } from './CommonShopProxy';
import { WareCell } from './WareCell';

/** What the canyon takes. */
export const COIN = 116;

/** A row of the table, with what the server says of it beside. */
export interface CanyonWare extends Info<'BaseActivityItemsList'> {
  buy_times: number;
  server_prize: CanyonGoodsVo['p'];
  server_act_item_condition_complex?: CanyonGoodsVo['r'];
}

/** Something that is exchanged for the canyon's coins. */
export class ConyonActShopCell extends WareCell<CanyonWare> {
  constructor() {
    super('ConyonACTShopCellSkin');
    this.coin = `prop${COIN}`;
    this.limitImg.visible = this.limitLab.visible = true;
  }

  get m_good_id(): number {
    return this.data.act_item_id;
  }
  get m_buy_time(): number {
    return Number(this.data.buy_times);
  }

  protected override dataChanged(): void {
    const { server_act_item_condition_complex: terms, server_prize } = this.data;
    if (!terms) return;
    const left = Number(terms.limit) - this.m_buy_time;
    this.buyBtn.label = App.MathUtils.numberStr(Number(terms.spends.p?.[COIN] ?? 0));
    this.showWare(PrizeParser.parse(server_prize)[0], left <= 0);
    this.limitLab.text = messageWith(words.left190400, left);
  }
}
defineClass('ConyonActShopCell', ConyonActShopCell);
