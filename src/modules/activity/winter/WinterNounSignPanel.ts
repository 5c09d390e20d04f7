import { GlobalData } from '#core/GlobalData';
import { BaseActivityItemsList, type Info } from '#data/tables';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { type DetailReply, DetailPanel } from '#modules/activity/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { wrapText } from '#ui/wrapText';
import type { WinterNounSignPanelSkin } from './FairSkins';
import type { WinterNounController } from './WinterNounController';
import type { GiftReply } from './WinterNounProxy';
import { WinterNounSignItem } from './WinterNounSignItem';
import { WinterNounUtil } from './WinterNounUtil';

export interface SignState {
  /** 1 when today's gift can be taken. */
  ablest: number;
  /** 1 when all are taken. */
  allst: number;
  /** How many are taken. */
  or: number;
}

const DAYS = 7;

export interface WinterNounSignPanel extends Parts<typeof WinterNounSignPanelSkin> {}

/** Seven days, seven gifts. */
export class WinterNounSignPanel extends DetailPanel<SignState, WinterNounController> {
  private readonly cells: WinterNounSignItem[];
  private gifts: Info<'BaseActivityItemsList'>[] = [];

  constructor(controller: WinterNounController) {
    super(controller, 'WinterNounSignPanelSkin');
    this.descTxt.msg = words.sevenDaysSevenWarm302585;
    wrapText(this.descTxt);
    this.getBtn.enabled = false;
    this.getBtn.addEventListener(TouchEvent.TAP, this.sign, this);
    this.cells = Array.from({ length: DAYS }, (_, at) => {
      const cell = Object.assign(new WinterNounSignItem(at + 1), { left: 0, right: 0, top: 0, bottom: 0 });
      return (this.part(`day${at + 1}`) as Group).addChild(cell);
    });
  }

  /** The town's icon asks what is left to take, so that is noted whatever is drawn. */
  override updateView(detail: SignState & DetailReply, isForced = false): void {
    if (Number(detail.aid) === this.act?.m_act_id)
      Object.assign(WinterNounUtil, {
        isAllGet: Number(detail.allst),
        isCanGet: Number(detail.ablest),
        hasGetDay: Number(detail.or),
      });
    super.updateView(detail, isForced);
  }

  protected draw(): void {
    this.getBtn.enabled = WinterNounUtil.isCanGet === 1;
    const rows = BaseActivityItemsList.GetActList1(Number(this.act?.m_act_id), GlobalData.selfRoleVo.pf) ?? [];
    this.gifts = rows.sort((a, b) => a.act_item_order - b.act_item_order);
    this.cells.forEach((cell, at) => this.gifts[at] && cell.setData(this.gifts[at]));
  }

  private sign(): void {
    const gift = this.gifts[WinterNounUtil.hasGetDay ?? 0];
    if (gift) this.claim({ aiid: gift.act_item_id });
  }

  /** A gift was taken. */
  override refreshView(reply?: GiftReply): void {
    if (!reply) return super.refreshView();
    const item = Number(reply.b);
    // By its place, so that an answer that comes late or again counts nothing twice.
    const place = this.gifts.findIndex(({ act_item_id }) => act_item_id === item) + 1;
    const taken = Math.max(WinterNounUtil.hasGetDay ?? 0, place);
    if (this.detail) this.updateView({ ...this.detail, ablest: 0, or: taken }, true);
    const days = BaseActivityItemsList.getInfo(item)?.act_item_order;
    if (days) JSUtil.thinking_track(ThinkingEvent.festival2_signin, JSON.stringify({ days }));
    return undefined;
  }

  override dispose(): void {
    for (const cell of this.cells) cell.dispose();
    super.dispose();
  }
}
