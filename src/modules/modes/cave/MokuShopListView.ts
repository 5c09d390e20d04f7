import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMallList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { askToBuy } from '#ui/alerts/askToBuy';
import type { MokuController } from './MokuController';
import { MokuShopItem, type SlotRow } from './MokuShopItem';
import type { ShopReply, ShopSlot, SlotReply } from './replies';
import type { MokuShopListSkin } from './ShopSkins';

export interface MokuShopListView extends Parts<typeof MokuShopListSkin> {}

/** The shelves of one shop. */
export class MokuShopListView extends PopUp<MokuController> {
  protected readonly skinFile = 'MokuShopListSkin';
  /** 0 for the normal shop, 1 for the grand one. */
  private ty = 0;

  override open({ ty }: { ty: number }): void {
    super.open();
    // Tablets are too low for both.
    if (!GlobalData.isPad) this.createTopHeadPanel();
    this.ty = ty;
    this.titleTxt.msg = ty ? words.grandCaveShop21538 : words.caveShop21537;
    this.emptyAtClose(this.list);
    // Not before the window stands.
    fillList(this.list, MokuShopItem, []);
  }
  protected override opened(): void {
    this.keepAsking(() => this.proxy.reqShowShop(this.ty));
  }

  backShowShop({ a, b }: ShopReply): void {
    if (!this.isShow() || a !== this.ty) return;
    this.listSco.toStart();
    fillList(
      this.list,
      MokuShopItem,
      b.map((slot): SlotRow => this.rowOf(slot)),
    );
  }
  private rowOf(slot: ShopSlot): SlotRow {
    return {
      ...slot,
      buy: () => this.isReady && this.buy(slot),
      refresh: () => this.isReady && this.proxy.reqRefreshShop(this.ty, slot.a, slot.b),
    };
  }

  backBuyShop({ b: place, c: [slot] }: SlotReply): void {
    const { collection } = this.isInit() ? this.list : {};
    const at = (collection?.source as SlotRow[] | undefined)?.findIndex(({ a }) => a === place) ?? -1;
    if (slot && at >= 0) collection?.replaceAt(this.rowOf({ a: place, ...slot }), at);
  }
  backRefreshShop(reply: SlotReply): void {
    this.backBuyShop(reply);
  }

  private buy({ a: place, b }: ShopSlot): void {
    const goods = BaseMallList.getInfo(b);
    const [price] = PrizeParser.parse(goods?.prices);
    const [prize] = PrizeParser.parse(goods?.prizes);
    if (!price || !prize) return;
    const { gold, diamond } = GlobalData.selfRoleVo;
    const isGold = price.type === ResType.Gold;
    if (price.num > (isGold ? gold : diamond))
      return say(isGold ? words.notEnoughGold21074 : words.notEnoughDiamonds190282);
    if (prize.type === ResType.Prop) {
      const report = {
        shop_type: this.ty ? 'Vandrel_high' : 'Vandrel_normal',
        cost_diamond_count: isGold ? 0 : price.num,
        cost_money_count: isGold ? price.num : 0,
        prop_id: prize.id,
        buy_count: prize.num,
      };
      JSUtil.thinking_track(ThinkingEvent.shop_diamond_buy, JSON.stringify(report));
    }
    const { ty } = this;
    askToBuy([prize], price, () => this.proxy.reqBuyShop(ty, place, b));
  }
}
defineClass('MokuShopListView', MokuShopListView);
