import { defineClass } from '#core/classes';
import { ActType } from '#data/ActType';
import { PrizeParser } from '#data/PrizeParser';
import { byWorth } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import type { BaseActSingleVo } from '#modules/activity/records';
import { EventRow } from './EventRow';
import type { ActBaseItem1Skin } from './RowSkins';

const [LARGE, COMPACT] = [0.7, 0.56];

export interface ActBaseItem1 extends Parts<typeof ActBaseItem1Skin> {}

/** A goal whose rewards come by themselves, the best of them first. */
export class ActBaseItem1 extends EventRow {
  constructor() {
    super('ActBaseItem1Skin');
  }

  protected draw(vo: BaseActSingleVo): void {
    const { mProgress: value, mSqlInfo: info } = vo;
    const isReached = value >= info.act_item_condition_max;
    this.drawTitle(vo);
    this.skinState = isReached ? 'done' : '';
    Object.assign(this.expBar, { slideDuration: 0, maximum: info.act_item_condition_max, value });
    this.prizes.size = info.act_id === ActType.FridayActSummon ? COMPACT : LARGE;
    this.drawPrizes(PrizeParser.parse(info.act_item_prizes).sort(byWorth), isReached);
  }
}
defineClass('ActBaseItem1', ActBaseItem1);
