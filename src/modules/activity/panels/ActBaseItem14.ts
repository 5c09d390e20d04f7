import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { BaseActSingleVo } from '#modules/activity/records';
import { EventRow } from './EventRow';
import type { ActBaseItem14Skin } from './RowSkins';

const CLAIMED = 1;
/** By then the panel has heard what the claim has changed. */
const GUARD = 1000;

export interface ActBaseItem14 extends Parts<typeof ActBaseItem14Skin> {}

/** The gift for everybody, once the page has this many friends. */
export class ActBaseItem14 extends EventRow {
  constructor() {
    super('ActBaseItem14Skin');
    this.listen(this.getBtn, GUARD);
  }

  protected draw({ mState, mProgress: likes, mSqlInfo: info }: BaseActSingleVo): void {
    const isTaken = mState === CLAIMED;
    const isReached = likes >= info.act_item_condition_min;
    this.titleTxt.text = '';
    this.skinState = isTaken ? 'done' : isReached ? 'ready' : '';
    Object.assign(this.expBar, { slideDuration: 0, maximum: info.act_item_condition_min, value: likes });
    this.getBtn.msg = isTaken ? words.claimed21521 : words.claim20088;
    this.getBtn.enabled = !isTaken && isReached;
    this.drawPrizes(info.act_item_prizes, isTaken);
  }
}
defineClass('ActBaseItem14', ActBaseItem14);
