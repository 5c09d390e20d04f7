import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { BaseActSingleVo } from '#modules/activity/records';
import { EventRow } from './EventRow';
import type { ActBaseItem6Skin } from './RowSkins';

const GUARD = 200;
const [CLAIMABLE, CLAIMED] = [1, 2];

interface LevelRow extends Parts<typeof ActBaseItem6Skin> {}

/** A level that brings a reward. */
class LevelRow extends EventRow {
  constructor(
    skin: string,
    /** Whoever has the level can tap, and hears why there is nothing yet. */
    private readonly answers: boolean,
  ) {
    super(skin);
    this.listen(this.getBtn, GUARD);
  }

  protected draw(vo: BaseActSingleVo): void {
    const { mState: state, mProgress: level, mSqlInfo: info } = vo;
    const isTaken = state === CLAIMED;
    this.drawTitle(vo);
    this.skinState = isTaken ? 'done' : state === CLAIMABLE ? 'ready' : '';
    Object.assign(this.expBar, { slideDuration: 0, maximum: info.act_item_condition_max, value: level });
    this.getBtn.msg = isTaken ? words.claimed21521 : words.claim20088;
    this.getBtn.enabled = state === CLAIMABLE || (this.answers && !isTaken && level >= info.act_item_condition_max);
    this.drawPrizes(info.act_item_prizes, isTaken);
  }
}

/** Of the gifts for levels. */
export class ActBaseItem6 extends LevelRow {
  constructor() {
    super('ActBaseItem6Skin', false);
  }
}
/** Of the growth fund, which pays only those who have bought it. */
export class ActBaseItem10 extends LevelRow {
  constructor() {
    super('ActBaseItem10Skin', true);
  }
}
defineClass('ActBaseItem6', ActBaseItem6);
defineClass('ActBaseItem10', ActBaseItem10);
