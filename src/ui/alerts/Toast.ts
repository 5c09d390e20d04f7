import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Label } from '#engine/Label';
import type { Box } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';

/** The plate of a passing notice, as large as its text needs. */
export class AlertItem extends Component {
  declare itemTxt: Label;

  constructor(skinName = 'AlertItemSkin') {
    super(skinName);
    this.takesTouch = this.childrenTakeTouch = false;
  }

  write(text: string, _icon: string): void {
    const { itemTxt } = this;
    itemTxt.width = NaN;
    itemTxt.text = text;
    if (itemTxt.textWidth > 500) itemTxt.width = 500;
    this.width = Math.max(580, itemTxt.textWidth + 180);
    this.height = itemTxt.textHeight + 10 <= 50 ? 54 : itemTxt.textHeight + 30;
  }
}

/** The same with an icon. */
export class BootCampAlertItem extends AlertItem {
  declare Icon: Picture;

  constructor() {
    super('BootCampItemSkin');
  }

  override write(text: string, icon: string): void {
    this.Icon.source = icon;
    this.itemTxt.text = text;
    const { textHeight } = this.itemTxt;
    this.height = textHeight + 10 <= 60 ? 64 : textHeight + 30;
  }
}

/** One notice of its kind at a time: a new one takes its place at once. */
export class Toast {
  constructor(
    private readonly item: AlertItem,
    private home: Box,
    private readonly atTop = false,
  ) {}

  show(text: string, icon = '', container?: Box): void {
    const { item } = this;
    if (container) this.home = container;
    Tween.removeAll(item);
    item.write(text, icon);
    this.home.addChild(item);
    const stage = App.StageUtils.getStage();
    item.originX = Math.trunc(item.width / 2);
    item.originY = Math.trunc(item.height / 2);
    item.x = Math.trunc(stage.width / 2);
    item.y = this.atTop ? 80 : (stage.height - 1136) / 2 + 568;
    item.scaleX = item.scaleY = 0;
    item.alpha = 1;
    const full = GlobalData.isPad && !this.atTop ? 0.8 : 1;
    Tween.of(item)
      .to({ scaleX: full, scaleY: full }, 250, Ease.backOut)
      .wait(1500)
      .to({ alpha: 0, y: item.y - 80 }, 500)
      .call(this.dispose, this);
  }

  dispose(): void {
    Tween.removeAll(this.item);
    this.item.parent?.removeChild(this.item);
  }
}
