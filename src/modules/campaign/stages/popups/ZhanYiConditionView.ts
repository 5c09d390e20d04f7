import { messageWith } from '#data/messageWith';
import { BaseEuiView } from '#core/BaseEuiView';
import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { ZhanYiConditionSkin } from './PopupSkins';

export interface ZhanYiConditionView extends Parts<typeof ZhanYiConditionSkin> {}

/** The level that a locked stage takes. The next touch of the map closes it. */
export class ZhanYiConditionView extends BaseEuiView {
  override initUI(): void {
    super.initUI();
    this.skinName = 'ZhanYiConditionSkin';
    this.takesTouch = this.childrenTakeTouch = false;
  }

  override open(level: number, y: number): void {
    super.open();
    this.descTxt.text = messageWith(words.opensAtLv20108, level);
    this.setCenter();
    this.y = y;
  }
}
defineClass('ZhanYiConditionView', ZhanYiConditionView);
