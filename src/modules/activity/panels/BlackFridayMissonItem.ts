import { defineClass } from '#core/classes';
import * as words from '#data/words';
import { PrizeParser } from '#data/PrizeParser';
import { byWorth } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import { EventRow } from './EventRow';
import type { BlackFridayMissonItemSkin } from './RowSkins';
import type { BaseActSingleVo } from '#modules/activity/records';

const looks = [
  { state: '', msg: words.notDone190096 },
  { state: 'ready', msg: words.claim20088 },
  { state: 'done', msg: words.claimed21521 },
];
const [CLAIMABLE, CLAIMED] = [1, 2];

export interface BlackFridayMissonItem extends Parts<typeof BlackFridayMissonItemSkin> {}

/** A task of the New Year's fair. */
export class BlackFridayMissonItem extends EventRow {
  constructor() {
    super('BlackFridayMissonItemSkin');
    this.listen(this.getBtn);
  }

  protected draw(vo: BaseActSingleVo): void {
    const { mState: state, mProgress: value, mSqlInfo: info } = vo;
    this.drawTitle(vo);
    this.skinState = looks[state]?.state ?? '';
    this.getBtn.msg = (looks[state] ?? looks[0])!.msg;
    this.getBtn.enabled = state === CLAIMABLE;
    Object.assign(this.expBar, { slideDuration: 0, maximum: info.act_item_condition_max, value });
    this.drawPrizes(PrizeParser.parse(info.act_item_prizes).sort(byWorth), state === CLAIMED);
  }
}
defineClass('BlackFridayMissonItem', BlackFridayMissonItem);
