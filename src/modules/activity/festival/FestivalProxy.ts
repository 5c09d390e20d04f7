import { App } from '#core/App';
import { BaseProxy } from '#core/BaseProxy';
import { EventConst } from '#data/EventConst';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMallList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import type { EventReply } from '#modules/activity/api';
import { ProtocolType as P } from '#net/ProtocolType';
import type { FestivalController } from './FestivalController';
import type { FestivalMainView } from './FestivalMainView';
import {
  type BoughtReply,
  EXCHANGE,
  FIGURES,
  type FiguresDetail,
  type HitReply,
  PACKS,
  type PacksDetail,
  SHOP,
  type StallDetail,
  type WareReply,
} from './replies';

const DONE = 1;
/** What fell out is shown when the figure has been looked at. */
const WAIT = 1500;

/** All that the festival asks the server. It hands the answers to the window. */
export class FestivalProxy extends BaseProxy {
  /** Rewards that are about to be shown. */
  readonly delayTime = new Set<number>();
  /** Whether the last batch of snowballs was answered. */
  private isAnswered = true;

  constructor(
    readonly control: FestivalController,
    public festivalMainView: FestivalMainView | null,
  ) {
    super(control);
    this.granted(P.ACTIVITY_DETAIL_DOWN, this.back10804);
    this.granted(P.ACTIVITY_DIAMONDBUY_DOWN, this.back10808);
    this.granted(P.ACTIVITY_PROPBUY_DOWN, this.back10810);
    this.granted(P.ACTIVITY_GOTPRIZES_DOWN, (reply: EventReply | null) => reply && this.req10803(Number(reply.aid)));
    this.granted(P.ACTIVITYBOSS_ATTACKEASTEREGG_DOWN, this.back16020);
    this.granted(P.MAIN_MALLBUY_DOWN, this.buyDown);
  }

  req10803(aid: number): void {
    this.sendSocketMsg({ c: P.ACTIVITY_DETAIL_UP, aid });
  }
  req10805(aid: number, chest_id: number): boolean {
    return this.sendOnce({ c: P.ACTIVITY_GOTPRIZES_UP, aid, chest_id });
  }
  req10807(aid: number, aiid: number): boolean {
    return this.sendOnce({ c: P.ACTIVITY_DIAMONDBUY_UP, aid, aiid });
  }
  req10809(aid: number, ain: number, aiid: number): boolean {
    return this.sendOnce({ c: P.ACTIVITY_PROPBUY_UP, aid, ain, aiid });
  }
  /** A batch of snowballs. False while the former one is under way or the line is down; the last one goes out in any case. */
  req16019(act_item_id: number, attack_time: number, isLast = false): boolean {
    if (!isLast && !App.Socket.isConnecting()) return false;
    const batch = { c: P.ACTIVITYBOSS_ATTACKEASTEREGG_UP, act_item_id, attack_time };
    // Refused or lost, it has changed nothing: the figures are drawn as they are.
    const ended = (): void => {
      if (this.isAnswered) return;
      this.festivalMainView?.hitsPaid();
      this.req10803(FIGURES);
    };
    if (this.sendOnce(batch, ended)) this.isAnswered = false;
    else if (isLast) this.sendSocketMsg(batch);
    else return false;
    return true;
  }
  buyUp(num: number, type: number, goods_id: number, ended?: () => void): boolean {
    return this.sendOnce({ c: P.MAIN_MALLBUY_UP, num, type, goods_id }, ended);
  }

  private back10804(detail: EventReply | null): void {
    const view = this.festivalMainView;
    const aid = Number(detail?.aid);
    if (!view?.isInit()) return;
    if (aid === FIGURES) view.handerdata1(detail as FiguresDetail);
    else if (aid === EXCHANGE) view.handerdata2(detail as StallDetail);
    else if (aid === SHOP) view.handerdata3(detail as StallDetail);
    else if (aid === PACKS) view.handerdata4(detail as PacksDetail);
  }
  private back10808(reply: WareReply | null): void {
    if (reply && this.festivalMainView?.isInit()) this.festivalMainView.refreshEX2(reply);
  }
  private back10810(reply: WareReply | null): void {
    if (reply && this.festivalMainView?.isInit()) this.festivalMainView.refreshEX1(reply);
  }

  private back16020(reply: HitReply | null): void {
    this.isAnswered = true;
    this.festivalMainView?.hitsPaid();
    const prizes = PrizeParser.parse(reply?.prizes);
    const ask = (): void => this.req10803(Number(reply?.aid ?? FIGURES));
    if (!prizes.length) return ask();
    const timer = after(WAIT, () => {
      this.delayTime.delete(timer);
      App.ViewManager.open(ViewConst.CommonPrizeView, [prizes]);
      ask();
    });
    this.delayTime.add(timer);
  }

  private buyDown(reply: BoughtReply | null): void {
    if (Number(reply?.ok) !== DONE || !reply) return;
    App.ViewManager.close(ViewConst.FestivalBuyView);
    App.MessageCenter.dispatch(EventConst.BUY_SUCCESS, reply.b, reply.c);
    const [prize] = PrizeParser.parse(BaseMallList.getInfo(reply.b)?.prizes);
    if (prize) App.AlertManger.showPrize(Object.assign(prize, { num: Number(reply.c) }));
  }

  override destroy(): void {
    super.destroy();
    this.festivalMainView = null;
    for (const timer of this.delayTime) cancel(timer);
    this.delayTime.clear();
  }
}
