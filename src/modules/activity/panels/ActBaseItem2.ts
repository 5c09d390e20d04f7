import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import type { BaseActSingleVo } from '#modules/activity/records';
import { EventRow } from './EventRow';
import type { ActBaseItem2Skin } from './RowSkins';

export interface ActBaseItem2 extends Parts<typeof ActBaseItem2Skin> {}

/** A goal with a count in place of a bar. */
export class ActBaseItem2 extends EventRow {
  constructor() {
    super('ActBaseItem2Skin');
  }

  protected draw(vo: BaseActSingleVo): void {
    const { mProgress, mSqlInfo: info } = vo;
    this.drawTitle(vo);
    this.progressTxt.text = `${mProgress}/${info.act_item_condition_max}`;
    this.drawPrizes(info.act_item_prizes, mProgress >= info.act_item_condition_max);
  }
}
defineClass('ActBaseItem2', ActBaseItem2);
