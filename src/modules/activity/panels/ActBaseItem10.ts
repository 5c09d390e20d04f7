import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { BaseActSingleVo } from '#modules/activity/records';
import { EventRow } from './EventRow';
import type { ActBaseItem10Skin } from './RowSkins';

const [CLAIMABLE, CLAIMED] = [1, 2];

export interface ActBaseItem10 extends Parts<typeof ActBaseItem10Skin> {}

/** A level that the growth fund pays for. */
export class ActBaseItem10 extends EventRow {
  constructor() {
    super('ActBaseItem10Skin');
    this.listen(this.getBtn);
  }

  protected draw(vo: BaseActSingleVo): void {
    const { mState: state, mProgress: level, mSqlInfo: info } = vo;
    const isTaken = state === CLAIMED;
    this.drawTitle(vo);
    this.skinState = isTaken ? 'done' : state === CLAIMABLE ? 'ready' : '';
    Object.assign(this.expBar, { slideDuration: 0, maximum: info.act_item_condition_max, value: level });
    this.getBtn.msg = isTaken ? words.claimed21521 : words.claim20088;
    this.getBtn.enabled = state === CLAIMABLE || (!isTaken && level >= info.act_item_condition_max);
    this.drawPrizes(info.act_item_prizes, isTaken);
  }
}
defineClass('ActBaseItem10', ActBaseItem10);
