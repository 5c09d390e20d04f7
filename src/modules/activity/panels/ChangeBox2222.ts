import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { defineKind } from '#engine/theme';
import { isBonus, stampEvent } from '#modules/activity/api';
import type { ChangeBox2222Skin } from './ExchangeSkins';
import type { ChestData } from '#modules/activity/exchange/StampPanel';
import { termsOf } from './EventRow';

const [LOCKED, OPEN, TAKEN] = [0, 1, 2];
/** The large one has pictures of its own. */
const BIG = 5;

export interface ChangeBox2222 extends Parts<typeof ChangeBox2222Skin> {}

/** One of the five chests that take an event's stamps. */
export class ChangeBox2222 extends Component {
  box_id = 0;
  /** Its price. */
  propArr: PrizeVo[] = [];
  private state: ChestData | null = null;

  constructor() {
    super('ChangeBox2222Skin');
    this.showDian(false);
  }

  get vo(): ChestData | null {
    return this.state;
  }
  set vo(state: ChestData | null) {
    this.state = state;
    const [first] = state?.boxData ?? [];
    if (!state || !first) return;
    const { mState, mBuyCount: taken, mSqlInfo: info } = first;
    this.showDian(false);
    this.rest();
    this.drawChest(state, mState);
    const terms = termsOf(this, info);
    const { limit = 0 } = terms;
    this.propArr = terms.spends ? PrizeParser.parse(terms.spends) : [];
    this.tipsTxt.text = messageWith(words.limit190009, taken, limit);
    const [one, other] = PrizeParser.parse0(info.act_item_prizes);
    const prize = one && isBonus(Number(one.id)) ? other : one;
    this.prizeG.each = (cell) => cell.setSelected(taken >= limit);
    this.prizeG.rewards = prize ? [prize] : [];
    const [price] = this.propArr;
    this.priceImg.source = price?.res_no ?? '';
    this.priceTxt.text = price ? String(price.num) : '';
    const stamp = stampEvent(state.act_id)?.stamp ?? 0;
    if (mState !== OPEN || !price || App.BagData.getNumsInBag(ResType.Prop, stamp) < price.num) return;
    for (const part of [this.prizeG, this.boxImg]) App.EffectUtils.startObjShake2(part);
  }

  private drawChest({ isLock, act_id }: ChestData, state: number): void {
    const look = isLock ? 3 : state === TAKEN ? 2 : state === OPEN ? 1 : 0;
    if (this.box_id === BIG)
      this.boxImg.source = `act_baoxiang2_${act_id}a${state === TAKEN ? '' : state === LOCKED ? 'b2' : 'b'}`;
    // A chest whose first round hasn't begun while others have keeps its picture.
    else if (look) this.boxImg.source = `act_baoxiang${look}_${act_id}a`;
  }

  showDian(isShown: boolean): void {
    this.dianImg.visible = isShown;
  }
  private rest(): void {
    for (const part of [this.prizeG, this.boxImg]) App.EffectUtils.stopObjShake(part);
  }

  dispose(): void {
    this.rest();
    this.state = null;
    this.propArr = [];
    this.prizeG.rewards = [];
    this.parent?.removeChild(this);
  }
}
defineClass('ChangeBox2222', ChangeBox2222);
defineKind('changeBox', ChangeBox2222);
