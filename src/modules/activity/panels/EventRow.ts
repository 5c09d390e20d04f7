import { ComponentBase } from '#core/ComponentBase';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Reward } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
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

/** A row of an event's panel: what is asked for, what it brings, and mostly a button, whose taps the panel takes. */
export abstract class EventRow<T = BaseActSingleVo> extends ComponentBase {
  /** What the row's button does. */
  tapped: (() => void) | null = null;
  protected readonly prizes = new PrizeRow();
  private record: T | null = null;

  constructor(skin: string) {
    super();
    this.skinName = skin;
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

  protected listen(button: Button): void {
    button.addEventListener(TouchEvent.TAP, () => this.tapped?.(), this);
  }

  /** "Reach level 30": the item's own words with its target. */
  protected drawTitle({ mSqlInfo: { act_item_name: name, act_item_condition_max: target } }: BaseActSingleVo): void {
    this.titleTxt.text = LangUtil.substitute(BaseMessagesList.getMessage(name), target);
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
