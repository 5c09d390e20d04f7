import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import type { BaseProxy } from '#core/BaseProxy';
import { GlobalData } from '#core/GlobalData';
import { BaseVipMallList } from '#data/tables';
import { WonderfulConst } from '#data/WonderfulConst';
import * as words from '#data/words';
import { clock } from '#engine/clock';
import { ActChildPanel } from './ActChildPanel';
import type { WonderfulActController } from './WonderfulActController';
import {
  type Claim,
  type DetailReply,
  type EventReply,
  type Item,
  eventOf,
  itemOf,
  nameOfDetail,
} from './WonderfulActProxy';

/** Taps that follow so soon on one that claimed are part of it. */
const CLAIM_GUARD = 300;
const CLAIMED = 2;

/** What a panel asks. Windows outside `WonderfulActController` have a proxy of their own that can do the same. */
type Asker = BaseProxy & {
  req10803(event: number): void;
  claim(event: number, what: Claim): boolean;
};

/**
 * A panel that draws what the server tells of its event: the last answer at once, and the new one when something in it has
 * changed. `draw` is all that most panels need. It also claims, counts what was claimed, and leads to the store.
 */
export abstract class DetailPanel<
  Detail extends object = object,
  C extends BaseController<BaseProxy & Asker> = WonderfulActController,
> extends ActChildPanel<C> {
  /** What is drawn now. */
  protected detail: (Detail & DetailReply) | null = null;
  /** The list of the detail whose entries are claimed. */
  protected readonly items: string = 'lst';
  private claimedAt = -Infinity;

  /** `isNew` is false after a claim: the list then stays where it is scrolled to. */
  protected abstract draw(detail: Detail, isNew: boolean): void;

  override addEvents(): void {
    this.onReply(nameOfDetail(this.act?.m_act_id), (detail: Detail & DetailReply) => this.updateView(detail));
    this.onReply(WonderfulConst.ACT_ACTIVITY_GOTPRIZES, this.claimed);
    this.whileShown.renewal(this.ask);
  }

  override showView(): void {
    super.showView();
    if (!this.act) return;
    const last = GlobalData.wondtDCacheData[this.act.m_act_id] as (Detail & DetailReply) | undefined;
    if (last) this.updateView(last, true);
    this.ask();
  }
  protected ask(): void {
    if (this.act) this.asker?.req10803(this.act.m_act_id);
  }
  private get asker(): Asker | null {
    return this.proxy;
  }

  /** Whether it draws what the server tells of an event. Panels of one kind may draw one another's. */
  protected draws(event: number): boolean {
    return event === this.act?.m_act_id;
  }
  /** The event that the player sees: whatever is claimed or sold here is that one's. */
  protected get shownEvent(): number {
    return this.detail ? eventOf(this.detail) : (this.act?.m_act_id ?? 0);
  }

  updateView(detail: Detail & DetailReply, isForced = false): void {
    const event = eventOf(detail);
    if (!this.act || !this.draws(event)) return;
    // Another event's detail may stand here meanwhile: then even an old answer is news.
    const isShown = this.detail !== null && this.shownEvent === event;
    if (!isForced && isShown && this.objDiff(detail, GlobalData.wondtDCacheData[event])) return;
    this.show(detail, true);
  }
  private show(detail: Detail & DetailReply, isNew: boolean): void {
    this.detail = detail;
    this.draw(detail, isNew);
    // What can't be drawn must not come back with the next showing.
    GlobalData.wondtDCacheData[eventOf(detail)] = detail;
  }

  // Claims

  /** Claims a part of the event, as `{ aiid: 7 }`. False for quick taps, and while another claim is under way. */
  protected claim(what: Claim): boolean {
    const now = clock.now();
    if (!this.act || now - this.claimedAt <= CLAIM_GUARD) return false;
    if (!this.asker?.claim(this.shownEvent, what)) return false;
    this.claimedAt = now;
    return true;
  }

  /** What becomes of a claimed item in the list. Packs that can be had several times count down instead. */
  protected afterClaim(item: Item): Item {
    return { ...item, b: CLAIMED };
  }

  /** The answer to a claim brings what has changed in the detail, or only names the item. */
  protected claimed(reply: EventReply): void {
    const { detail } = this;
    if (!detail || eventOf(reply) !== this.shownEvent) return;
    const news = Object.fromEntries(Object.entries(reply).filter(([key]) => key in detail));
    if (this.items in news) this.show({ ...detail, ...news }, false);
    else this.changeItem(itemOf(reply), (item) => this.afterClaim(item), news);
  }

  /** Draws the detail with one of its items changed: for answers that tell of an item alone. */
  protected changeItem(id: number, change: (item: Item) => Item, news: object = {}): void {
    const { detail, items } = this;
    if (!detail) return;
    const list = (detail as Record<string, unknown>)[items] as readonly Item[] | undefined;
    const changed = list?.map((item) => (Number(item.a) === id ? change(item) : item));
    this.show({ ...detail, ...news, ...(changed && { [items]: changed }) }, false);
  }

  // Payments

  /** Leads to the store, which takes quick taps for one. `paid` tells when it was bought. */
  protected pay(product: number): void {
    const row = BaseVipMallList.getInfo(product);
    if (row) App.PurchaseManager.PayForItem(row);
  }

  override paid(event: number): void {
    if (!this.draws(event)) return;
    GlobalData.wondtDCacheData[event] = undefined;
    this.refreshView();
  }
  /** Something was bought: the next answer is drawn whatever it holds. */
  refreshView(): void {
    if (this.act) GlobalData.wondtDCacheData[this.act.m_act_id] = undefined;
    this.ask();
  }

  /** "Round 2/5" where the event comes in rounds, else nothing. */
  protected roundText(round: number | undefined): string {
    const info = this.act?.m_info;
    if (!round || Number(info?.act_is_multiwheel) !== 1) return '';
    return messageWith(words.round427250, round, info?.act_n_rounds_max);
  }
}
