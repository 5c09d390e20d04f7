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
    if (itemTxt.textWidth > 460) itemTxt.width = 460;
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

/** Over the bar at the top of the screen: there it hides no window. */
const ASIDE = 36;

/** One notice of its kind at a time: a new one takes its place at once. */
export class MessageAlert {
  protected makeItem(): AlertItem {
    return new AlertItem();
  }
  protected get place(): { y: number; scale: number } {
    return { y: App.StageUtils.getHeight() / 2, scale: GlobalData.isPad ? 0.8 : 1 };
  }
  private readonly item = this.makeItem();

  constructor(private home: Box) {}

  /** A container that is named here keeps the later ones too. */
  show(text: string, icon = '', container?: Box): void {
    const { item } = this;
    if (container) this.home = container;
    Tween.removeAll(item);
    item.write(text, icon);
    this.home.addChild(item);
    const { y, scale } = this.place;
    item.originX = Math.trunc(item.width / 2);
    item.originY = Math.trunc(item.height / 2);
    item.x = Math.trunc(App.StageUtils.getWidth() / 2);
    item.y = y;
    item.scaleX = item.scaleY = 0;
    item.alpha = 1;
    Tween.of(item)
      .to({ scaleX: scale, scaleY: scale }, 250, Ease.backOut)
      .wait(1500)
      .to({ alpha: 0, y: y - 80 }, 500)
      .call(this.dispose, this);
  }

  /** A window opens where it stands. */
  makeWay(): void {
    const { y, scale } = this.place;
    this.item.originY = this.item.height / 2 + (y - ASIDE) / scale;
  }

  dispose(): void {
    Tween.removeAll(this.item);
    this.item.parent?.removeChild(this.item);
  }
}

export class BootCampAlert extends MessageAlert {
  protected override makeItem(): AlertItem {
    return new BootCampAlertItem();
  }
}

/** At the top of the screen, where it hides nothing. */
export class DebugAlert extends MessageAlert {
  protected override get place(): { y: number; scale: number } {
    return { y: 80, scale: 1 };
  }
}
