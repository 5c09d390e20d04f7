import { Component } from '#engine/Component';
import type { Label } from '#engine/Label';
import { wrapText } from '#ui/wrapText';

/** A bubble with one text, as large as it needs. Its lower left corner is its origin. */
export class DescTip extends Component {
  declare descTxt: Label;

  constructor(
    skinName = 'DescTipSkin',
    private readonly widest = 316,
  ) {
    super(skinName);
    this.takesTouch = this.childrenTakeTouch = false;
  }

  setData(text: string): void {
    const { descTxt } = this;
    wrapText(descTxt);
    descTxt.width = NaN;
    descTxt.text = text;
    if (descTxt.textWidth > this.widest) descTxt.width = this.widest;
    this.skin.width = Math.ceil(descTxt.textWidth) + 2 * descTxt.x;
    this.skin.height = 44 + Math.max(0, descTxt.textHeight - 22);
    this.originY = this.skin.height;
  }
}

export class SmallDescTip extends DescTip {
  constructor() {
    super('SmallDescTipSkin', 204);
  }
}
