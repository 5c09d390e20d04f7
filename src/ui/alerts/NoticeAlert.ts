import { App } from '#core/App';
import { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Box } from '#engine/Node';
import { Tween } from '#engine/Tween';

/** Pixels a second. */
const SPEED = 110;

class NoticeItem extends Component {
  declare itemTxt: Label;
  declare itemTxtMask: Group;

  constructor() {
    super('NoticeItemSkin');
    this.takesTouch = this.childrenTakeTouch = false;
  }
}

/** One line below the top of the screen, through which notices run one after the other. */
export class NoticeAlert {
  private readonly waiting: string[] = [];
  private readonly item = new NoticeItem();

  constructor(private readonly home: Box) {}

  show(text: string): void {
    this.waiting.push(text);
    if (!this.item.parent) this.next();
  }

  private next(): void {
    const { item } = this;
    const text = this.waiting.shift();
    if (text === undefined) {
      item.parent?.removeChild(item);
      return;
    }
    const { itemTxt, itemTxtMask } = item;
    itemTxt.text = text;
    itemTxt.x = itemTxtMask.width + 30;
    item.x = Math.trunc((App.StageUtils.getWidth() - item.width) / 2);
    item.y = (App.StageUtils.getHeight() - 1136) / 2 + 100;
    this.home.addChild(item);
    const way = itemTxt.x + itemTxt.textWidth;
    Tween.of(itemTxt)
      .to({ x: -itemTxt.textWidth }, (way / SPEED) * 1000)
      .call(this.next, this);
  }
}
