import { pause } from '#core/taps';
import { messageWith } from '#data/messageWith';
import { ComponentBase } from '#core/ComponentBase';
import { GuardedJSON } from '#data/GuardedJSON';
import { PrizeParser, type Reward } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList } from '#data/tables';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import { TouchEvent } from '#engine/touch';
import type { BaseActSingleVo } from '#modules/activity/records';
import { PrizeRow } from '#ui/cells/PrizeRow';
import { wrapText } from '#ui/wrapText';

export interface EventRow {
  titleTxt: Label;
  prizeG: Group;
}

/** What an item of an event asks for, as its table says it in one field. */
export interface Terms {
  /** The element that the title asks for. */
  element?: number;
  role_id?: number;
  /** How it is bought: for gold (1), diamonds (2) or money (3). */
  ty?: number;
  spends?: Reward;
  /** How often it can be bought. */
  limit?: number;
  /** Which of an event's chests holds it. */
  chest_type?: number;
  /** A level of the month's pass. */
  lv?: number;
}
/** A field that is broken gives nothing, and the row shows what it can. */
export const termsOf = (owner: object, { act_item_condition_complex }: BaseActSingleVo['mSqlInfo']): Terms =>
  (act_item_condition_complex && GuardedJSON.parse<Terms>(owner, act_item_condition_complex)) || {};
export const priceOf = ({ spends }: Terms): PrizeVo | undefined => (spends ? PrizeParser.parse(spends)[0] : undefined);

/** A row of an event's panel: what is asked for, what it brings, and mostly a button, whose taps the panel takes. */
export abstract class EventRow<T = BaseActSingleVo> extends ComponentBase {
  /** What the row's button does. */
  tapped: (() => void) | null = null;
  protected readonly prizes = new PrizeRow();
  private record: T | null = null;

  constructor(skin: string) {
    super(skin);
    this.prizeG.addChild(this.prizes);
    wrapText(this.titleTxt);
  }

  get vo(): T | null {
    return this.record;
  }
  setDate(vo: T): void {
    this.record = vo;
    this.draw(vo);
  }
  protected abstract draw(vo: T): void;

  /** Taps that follow sooner than the guard allows are part of the one before. */
  protected listen(button: Button, guard = 0, act = () => this.tapped?.()): void {
    const may = pause(guard);
    button.addEventListener(TouchEvent.TAP, (event: TouchEvent) => {
      event.stopPropagation();
      if (this.record && may()) act();
    });
  }

  /** "Reach level 30": the item's own words with its target, or with its lower number and an element. */
  protected drawTitle({ mSqlInfo: info }: BaseActSingleVo, isJoined = true): void {
    const { act_item_name: name, act_item_condition_min: min, act_item_condition_max: max } = info;
    const { element } = termsOf(this, info);
    const values = element ? [min, BaseRoleList.GetElementName(element)] : [max];
    const text = messageWith(name, ...values);
    this.titleTxt.text = (isJoined ? text.replace('\n', '') : text) || String(name);
  }
  protected drawPrizes(rewards: Reward | readonly PrizeVo[], isTaken: boolean): void {
    this.prizes.each = (cell) => cell.setSelected(isTaken);
    this.prizes.rewards = rewards;
  }

  dispose(): void {
    this.tapped = this.record = null;
    this.prizes.rewards = [];
  }
}
