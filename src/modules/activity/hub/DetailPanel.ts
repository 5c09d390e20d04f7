import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { Payload } from '#data/PlayerState';
import { WonderfulConst, type WonderfulEvent } from '#data/WonderfulConst';
import { ProtocolType as P } from '#net/ProtocolType';
import { ActChildPanel } from './ActChildPanel';

/**
 * A panel that draws what the server tells of its event: the last answer at once, and the new one when something in it has
 * changed. `draw` is all that most panels need.
 */
export abstract class DetailPanel<Detail extends object = Payload> extends ActChildPanel {
  /** As what its details are announced. */
  protected readonly detailEvent: WonderfulEvent = WonderfulConst.ACT_ACTIVITY_DETAIL;
  /** What is drawn now. */
  protected detail: Detail | null = null;

  protected abstract draw(detail: Detail): void;

  override addEvents(): void {
    this.onReply(this.detailEvent, (detail) => this.updateView(detail));
    // The answer to a claim may have been lost with the line, or the claim made elsewhere.
    this.whileShown.event(GameEvent.RECONNECT_SUCCESS, this.ask);
    this.whileShown.message(`${P.ACTIVITY_GOTPRIZES_DOWN}MSG_ERR`, this.ask);
  }

  override showView(): void {
    super.showView();
    if (!this.act) return;
    const last: Payload = GlobalData.wondtDCacheData[this.act.m_act_id];
    if (last) this.updateView(last, true);
    this.ask();
  }
  protected ask(): void {
    if (this.act) this.proxy?.req10803(this.act.m_act_id);
  }

  updateView(detail: Payload, isForced = false): void {
    const event = this.act?.m_act_id;
    if (!event || Number(detail?.aid) !== event) return;
    if (!isForced && this.objDiff(detail, GlobalData.wondtDCacheData[event])) return;
    GlobalData.wondtDCacheData[event] = this.detail = detail as Detail;
    this.draw(detail as Detail);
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
