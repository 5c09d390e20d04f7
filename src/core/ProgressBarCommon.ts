import { effects } from './effects';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { App } from './App';
import { defineClass } from './classes';
import { UIEffect } from './UIEffect';

/** A bar's fill keeps its size and is shown as wide as its window, which holds it. */
export class BarBase extends Component {
  declare thumb?: Node;
  declare labelDisplay?: Label;
  /** Its width is how much of the fill is seen. */
  readonly maskImg = Object.assign(new Group(), { clips: true, takesTouch: false });

  constructor(
    readonly pw: number,
    height: number,
    skinName: string,
  ) {
    super(skinName);
    this.width = pw;
    const { thumb, maskImg } = this;
    maskImg.height = height;
    maskImg.width = 0;
    if (thumb) {
      const at = this.getChildIndex(thumb);
      maskImg.x = thumb.x;
      maskImg.y = thumb.y;
      this.addChildAt(maskImg, at);
      maskImg.addChild(thumb);
      thumb.x = thumb.y = 0;
      if (!thumb.hasOwnWidth) thumb.width = pw;
    }
    this.setTxt('');
  }

  setTxt(text: string): void {
    if (this.labelDisplay) this.labelDisplay.text = text;
  }

  /** Writes the label: 1 percent, 2 "value/most", 3 the time that is left. Gives the part that is filled. */
  protected tell(value: number, max: number, prefix: string, mode: number): number {
    const ratio = max > 0 ? Math.max(0, Math.min(1, value / max)) : 0;
    const percent = Math.max(Math.round(100 * ratio), value > 0 && ratio > 0 ? 1 : 0);
    if (mode === 1) this.setTxt(`${prefix}${percent}%`);
    else if (mode === 2) this.setTxt(`${value}/${max}`);
    else this.setTxt(App.DateUtils.getFormatBySecond(max - value, 1));
    return ratio;
  }

  dispose(): void {
    Tween.removeAll(this.maskImg);
    this.parent?.removeChild(this);
  }
}

export class ProgressBarCommon extends BarBase {
  private eff: UIEffect | null = null;

  constructor(
    width: number,
    height: number,
    skinName: string,
    public isTween = false,
  ) {
    super(width, height, skinName);
  }

  setIsTween(flag: boolean): void {
    this.isTween = flag;
  }

  setProgress(value: number, max: number, prefix = '', mode = 1): void {
    const ratio = this.tell(value, max, prefix, mode);
    const { maskImg, eff } = this;
    const width = this.pw * ratio;
    Tween.removeAll(maskImg);
    if (width > 0 && this.isTween) Tween.of(maskImg).to({ width }, 500, Ease.sineIn);
    else maskImg.width = width;
    if (!eff) return;
    Tween.removeAll(eff);
    if (ratio > 0) {
      if (eff.parent !== this) this.addChild(eff);
      Tween.of(eff).to({ x: width }, 500, Ease.sineIn);
    } else {
      eff.x = 0;
      eff.parent?.removeChild(eff);
    }
  }

  /** A light that rides on the end of the fill. */
  addEff(): void {
    if (this.eff) return;
    this.eff = new UIEffect(effects.greenBarEnd, -1);
    this.eff.y = this.maskImg.height / 2;
  }

  override dispose(): void {
    if (this.eff) Tween.removeAll(this.eff);
    this.eff?.dispose();
    this.eff = null;
    super.dispose();
  }
}

/** Shines while it is full. */
export class ProgressBarEffectCommon extends BarBase {
  currValue = 0;
  private effect: UIEffect | null = null;

  setProgress(value: number, max: number, prefix = '', mode = 1, effect: string = effects.barEnd, x = 4, y = 12): void {
    if (value >= max && !this.effect) {
      this.effect = Object.assign(new UIEffect(effect, -1), { x, y });
      this.addChildAt(this.effect, 2);
    } else if (value < max) this.dropEffect();
    this.currValue = value;
    this.maskImg.width = this.pw * this.tell(value, max, prefix, mode);
  }

  private dropEffect(): void {
    this.effect?.dispose();
    this.effect = null;
  }

  override dispose(): void {
    this.dropEffect();
    super.dispose();
  }
}
defineClass('ProgressBarCommon', ProgressBarCommon);
defineClass('ProgressBarEffectCommon', ProgressBarEffectCommon);
