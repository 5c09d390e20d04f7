import { effects } from '#core/effects';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';

const SLIDE = 250;
/** Between two rows of fighters. */
const [ROOM, PAD_ROOM] = [184, 158];

/** A fill that is as wide as its value. */
class Gauge {
  max = 0;
  value = 0;
  private thumb: Picture | null = null;
  private full = 0;
  private readonly slide = { width: 0 };

  /** A new fill is as wide as it can be; one that has served before may be shorter. */
  use(thumb: Picture): void {
    if (thumb !== this.thumb) this.full = thumb.width;
    this.thumb = thumb;
    this.draw(false);
  }

  draw(smooth = true): void {
    const { slide } = this;
    const width = this.max > 0 ? this.full * Math.max(0, Math.min(1, this.value / this.max)) : 0;
    Tween.removeAll(slide);
    if (smooth && this.thumb?.stage) Tween.of(slide, { onStep: () => this.show() }).to({ width }, SLIDE, Ease.sineOut);
    else {
      slide.width = width;
      this.show();
    }
  }

  private show(): void {
    const { thumb, slide } = this;
    if (!thumb) return;
    thumb.visible = slide.width > 0.5;
    thumb.width = Math.max(thumb.height, slide.width);
  }

  stop(): void {
    Tween.removeAll(this.slide);
  }
}

/** Health, energy, level, element and effects over a fighter. */
export class HpBar extends Component {
  declare thumb: Picture;
  declare thumb2: Picture;
  declare elementImg: Picture;
  declare levelTxt: Label;
  /** Effects stand here in a row. */
  declare buffC: Group;
  private readonly pBar = new Gauge();
  private readonly enegyBar = new Gauge();
  private eff: UIEffect | null = null;

  constructor(isRight = false) {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    this.setCamp(isRight);
  }

  setCamp(isRight: boolean): void {
    this.eff?.parent?.removeChild(this.eff);
    const [level, element] = [this.levelTxt?.text ?? '', this.elementImg?.source ?? ''];
    this.skinName = isRight ? 'HpProgressBar2' : 'HpProgressBar';
    this.levelTxt.text = level;
    this.elementImg.source = element;
    this.pBar.use(this.thumb);
    this.enegyBar.use(this.thumb2);
  }

  /** Over a figure's head, but not on the feet of whoever stands behind: high hats reach into the bar. */
  placeOver(height: number, feet = 0): void {
    this.y = feet - Math.min(height + this.height, GlobalData.isPad ? PAD_ROOM : ROOM);
  }

  hideLevel(): void {
    this.levelTxt.visible = false;
  }
  showLevel(): void {
    this.levelTxt.visible = true;
  }
  setLevel(level: number): void {
    this.levelTxt.text = String(level);
  }

  setHpMax(value: number): void {
    this.pBar.max = value;
    this.pBar.draw(false);
  }
  setHp(value: number): void {
    this.pBar.value = value;
    this.pBar.draw();
  }

  setEnegyMax(value: number): void {
    this.enegyBar.max = value;
    this.enegyBar.draw(false);
  }
  /** It glows while it is full. */
  setEnegy(value: number): void {
    const { enegyBar, thumb2 } = this;
    enegyBar.value = value;
    enegyBar.draw();
    if (enegyBar.max > 0 && value >= enegyBar.max) {
      this.eff ??= new UIEffect(effects.fullEnergy, -1);
      if (this.eff.parent === this) return;
      this.eff.x = thumb2.x;
      this.eff.y = thumb2.y + thumb2.height / 2;
      this.addChild(this.eff);
    } else this.eff?.parent?.removeChild(this.eff);
  }

  setEliment(element: number): void {
    this.elementImg.source = element > 0 ? `base-zy${element}` : '';
  }

  /** What it shows now. */
  get shown(): { hp: number; energy: number } {
    return { hp: this.pBar.value, energy: this.enegyBar.value };
  }

  dispose(): void {
    this.pBar.stop();
    this.enegyBar.stop();
    this.eff?.dispose();
    this.eff = null;
    this.parent?.removeChild(this);
  }
}
defineClass('HpBar', HpBar);
