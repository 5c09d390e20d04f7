import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { PrizeVo } from '#data/PrizeVo';
import { ActType } from '#data/ActType';
import { BaseActivityItemsList } from '#data/tables';
import { WonderfulConst } from '#data/WonderfulConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { Parts } from '#engine/parts';
import { DetailPanel, type Item, itemRows, priceOf, termsOf } from '#modules/activity/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import { wrapText } from '#ui/wrapText';
import type { WinterNounExchangePanelSkin } from './FairSkins';
import type { WinterNounController } from './WinterNounController';
import { WinterNounExchangeItem } from './WinterNounExchangeItem';
import type { ExchangeReply } from './WinterNounProxy';

export interface WinterNounExchangePanel extends Parts<typeof WinterNounExchangePanelSkin> {}

/** The stall that takes what the fair's gifts bring. */
export class WinterNounExchangePanel extends DetailPanel<{ lst: Item[] }, WinterNounController> {
  /** What it takes, as its first item says. */
  private readonly currency?: PrizeVo;

  constructor(controller: WinterNounController) {
    super(controller, 'WinterNounExchangePanelSkin');
    this.descTxt.msg = words.tradeYourWinterFinds302586;
    wrapText(this.descTxt);
    const first = BaseActivityItemsList.GetActList(ActType.FridayActFestival, GlobalData.selfRoleVo.pf);
    if (first) this.currency = priceOf(termsOf(this, first));
    this.coinImg.source = this.currency?.res_no ?? '';
  }

  override addEvents(): void {
    super.addEvents();
    this.onReply(WonderfulConst.ACT_ACTIVITY_PROPBUY, this.gotUpdate);
    this.whileShown.event(GameEvent.BAG_DATA_UPDATE, this.moneyUpdate);
    this.whileShown.event(GameEvent.FRIDAYACTFESTIVAL_BUY, this.buyUpdate);
    this.moneyUpdate();
  }

  moneyUpdate(): void {
    const { currency } = this;
    this.coinTxt.text = currency ? String(App.BagData.getNumsInBag(currency.type, currency.id)) : '';
  }

  protected draw({ lst }: { lst: Item[] }): void {
    this.clear();
    for (const record of itemRows(lst)) {
      const row = this.cellList1.addChild(new WinterNounExchangeItem(this.proxy));
      row.setDate(Object.assign(record, { mProgress: Number(record.mProgress) }));
    }
    this.cellList1.scrollY = 0;
  }
  private clear(): void {
    for (const row of [...this.cellList1.children] as WinterNounExchangeItem[]) row.dispose();
    this.cellList1.removeChildren();
  }

  /** The player has chosen how many. */
  buyUpdate({ data }: Event): void {
    const { aiid, num } = data as { aiid: number; num: number };
    const item = BaseActivityItemsList.getInfo(aiid);
    const terms = item ? termsOf(this, item) : {};
    const price = priceOf(terms);
    // The picker goes as far as the limit, whatever the player has.
    if (price && App.BagData.getNumsInBag(price.type, price.id) < price.num * num)
      return say(words.notEnough20315, price.name);
    if (!this.proxy?.req10809(ActType.FridayActFestival, aiid, num) || !item) return undefined;
    const { act_item_order: stage, act_item_prizes: reward } = item;
    const report = JSON.stringify({ cost_props: JSON.stringify(terms.spends), stage, reward });
    for (let one = 0; one < num; one += 1) JSUtil.thinking_track(ThinkingEvent.festival2_exchange, report);
    return undefined;
  }

  gotUpdate({ aid, a: id, c: count }: ExchangeReply): void {
    const row = Number(aid) === this.act?.m_act_id && id ? this.findUnitByItemID(Number(id)) : undefined;
    if (!row?.vo) return;
    row.vo.mProgress = Number(count);
    row.setDate(row.vo);
    // The next showing begins with what is kept.
    const kept = this.detail?.lst.find(({ a }) => Number(a) === Number(id));
    if (kept) kept.c = Number(count);
  }
  findUnitByItemID(id: number): WinterNounExchangeItem | undefined {
    return (this.cellList1.children as WinterNounExchangeItem[]).find(({ vo }) => vo?.mID === id);
  }

  override dispose(): void {
    this.clear();
    super.dispose();
  }
}
