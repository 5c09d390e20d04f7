import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import { WonderfulConst, type WonderfulEvent } from '#data/WonderfulConst';
import { ProtocolType as P } from '#net/ProtocolType';
import { ActChildPanel } from './ActChildPanel';
import type { DetailReply } from './WonderfulActProxy';

/**
 * A panel that draws what the server tells of its event: the last answer at once, and the new one when something in it has
 * changed. `draw` is all that most panels need.
 */
export abstract class DetailPanel<Detail extends object = object> extends ActChildPanel {
  /** As what its details are announced. */
  protected readonly detailEvent: WonderfulEvent = WonderfulConst.ACT_ACTIVITY_DETAIL;
  /** What is drawn now. */
  protected detail: (Detail & DetailReply) | null = null;

  protected abstract draw(detail: Detail): void;

  override addEvents(): void {
    this.onReply(this.detailEvent, (detail: Detail & DetailReply) => this.updateView(detail));
    // The answer to a claim may have been lost with the line, or the claim made elsewhere.
    this.whileShown.event(GameEvent.RECONNECT_SUCCESS, this.ask);
    this.whileShown.message(`${P.ACTIVITY_GOTPRIZES_DOWN}MSG_ERR`, this.ask);
  }

  override showView(): void {
    super.showView();
    if (!this.act) return;
    const last = GlobalData.wondtDCacheData[this.act.m_act_id] as (Detail & DetailReply) | undefined;
    if (last) this.updateView(last, true);
    this.ask();
  }
  protected ask(): void {
    if (this.act) this.proxy?.req10803(this.act.m_act_id);
  }

  updateView(detail: Detail & DetailReply, isForced = false): void {
    const event = this.act?.m_act_id;
    if (!event || Number(detail?.aid) !== event) return;
    if (!isForced && this.objDiff(detail, GlobalData.wondtDCacheData[event])) return;
    GlobalData.wondtDCacheData[event] = this.detail = detail;
    this.draw(detail);
  }

  override paid(event: number): void {
    if (event === this.act?.m_act_id) this.refreshView();
  }
  /** Something was bought or claimed: the next answer is drawn whatever it holds. */
  refreshView(): void {
    if (this.act) GlobalData.wondtDCacheData[this.act.m_act_id] = undefined;
    this.ask();
  }
}
