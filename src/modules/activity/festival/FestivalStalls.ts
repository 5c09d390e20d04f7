import { App } from '#core/App';
import { PrizeParser } from '#data/PrizeParser';
import { messageWith } from '#data/messageWith';
import { BaseActivityItemsList, BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import { Collection } from '#engine/Collection';
import type { List } from '#engine/List';
import type { Parts } from '#engine/parts';
import type { Scroller } from '#engine/Scroller';
import { ScreenView } from '#ui/ScreenView';
import type { FestivalController } from './FestivalController';
import { FestivalItem1 } from './FestivalItem1';
import { FestivalItem2 } from './FestivalItem2';
import type { FestivalMainSkin } from './FestivalSkins';
import type { PacksDetail, StallDetail, WareReply, WareState } from './replies';
import type { Ware } from './WareRow';

/** Taps that follow so soon on one that led to the store are part of it. */
const PAY_GUARD = 1000;

export interface FestivalStalls extends Parts<typeof FestivalMainSkin> {}

/** The festival's stalls: sweets are exchanged, bundles bought for diamonds, packs for money. */
export abstract class FestivalStalls extends ScreenView<FestivalController> {
  protected readonly skinFile = 'FestivalMainSkin';
  private packs: PacksDetail | null = null;

  override initUI(): void {
    super.initUI();
    this.actList1.rowClass = FestivalItem1;
    this.actList2.rowClass = FestivalItem2;
    this.onTap(this.buyBtn0, () => this.mbtnHandler(0), PAY_GUARD);
    this.onTap(this.buyBtn1, () => this.mbtnHandler(1), PAY_GUARD);
  }

  handerdata2({ lst }: StallDetail): void {
    this.fill(this.actList1, this.cellScroller1, lst);
  }
  handerdata3({ lst }: StallDetail): void {
    this.fill(this.actList2, this.cellScroller2, lst);
  }
  private fill(list: List, scroller: Scroller, items: readonly WareState[]): void {
    const wares = Object.values(items).flatMap(({ a, c }): Ware[] => {
      const row = BaseActivityItemsList.getInfo(a);
      return row ? [{ ...row, buy_times: Number(c) }] : [];
    });
    if (wares.length < Object.values(items).length) return;
    scroller.toStart();
    list.collection = new Collection(wares);
  }

  refreshEX1(reply: WareReply): void {
    const { d } = reply;
    if (d) {
      this.prop2.text = App.MathUtils.numberStr(d.prop_2);
      this.prop3.text = App.MathUtils.numberStr(d.prop_3);
      this.prop4.text = App.MathUtils.numberStr(d.prop_4);
    }
    this.change(this.actList1, reply);
  }
  refreshEX2(reply: WareReply): void {
    this.change(this.actList2, reply);
  }
  private change(list: List, { a, c }: WareState): void {
    const wares = list.collection as Collection<Ware> | null;
    const ware = wares?.source.find((one) => one.act_item_id === Number(a));
    if (!wares || !ware) return;
    ware.buy_times = Number(c);
    wares.updated(ware);
  }

  // Packs

  handerdata4(detail: PacksDetail): void {
    this.packs = detail;
    this.showPack(0);
    this.showPack(1);
  }
  private showPack(at: 0 | 1): void {
    const pack = this.packs?.lst[at];
    const item = pack && BaseActivityItemsList.getInfo(pack.a);
    const goods = pack && BaseVipMallList.getInfo(pack.d);
    const button = this[`buyBtn${at}`];
    const isSold = Number(pack?.c) > 0;
    button.enabled = !!goods && !isSold;
    if (item) this[`prizeList${at}`].rewards = PrizeParser.parse(item.act_item_prizes);
    if (!goods) return;
    this[`titleTxt${at}`].msg = Number(goods.title);
    this[`vipExp${at}`].text = messageWith(words.vipExp302236, goods.vip_exp_r);
    this[`limit${at}`].text = messageWith(words.limit21220, goods.buy_limit);
    if (isSold) button.msg = words.soldOut190004;
    else button.label = BaseVipMallList.GetPrice(goods.mall_id);
  }
  mbtnHandler(at: 0 | 1): void {
    const pack = this.packs?.lst[at];
    const goods = pack && !Number(pack.c) && BaseVipMallList.getInfo(pack.d);
    if (goods) App.PurchaseManager.PayForItem(goods);
  }
}
