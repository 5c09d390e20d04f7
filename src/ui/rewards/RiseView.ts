import { effects } from '#core/effects';
import { App } from '#core/App';
import { UIEffect } from '#core/UIEffect';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import { Tween } from '#engine/Tween';
import { PopUp } from '#ui/PopUp';
import type { Parts } from '#engine/parts';
import type { VipUpSkin } from './RiseSkins';

export interface RiseView extends Omit<Parts<typeof VipUpSkin>, 'descTxt'> {}

/** How far the digits stand from their mark, by how many there are. */
interface DigitPlace {
  x: number;
  y?: number;
  scale?: number;
}

/** The player has reached something: plates spring up around a large number. */
export abstract class RiseView extends PopUp {
  /** Its plates spring up instead. */
  protected override readonly grows = false;
  protected override readonly shrinks = false;
  private digits: Group | null = null;

  override initUI(): void {
    super.initUI();
    this.setMaskRect(this.bgRect, 0.8);
    this.levelTxt.visible = false;
    this.whenReady(this, () => this.leave(), 0);
  }

  protected showNumber(value: number, { x, y = 0, scale = 1 }: DigitPlace): void {
    App.BitmapNumber.desstroyNumPic(this.digits);
    const digits = (this.digits = App.BitmapNumber.createNumPic(value, 'level_a', 0));
    Object.assign(digits, { x: this.levelTxt.x + x, y: this.levelTxt.y + y, scaleX: scale, scaleY: scale });
    this.bgC.addChild(digits);
  }

  private play(name: string, times: number, scale: number): void {
    const light = Object.assign(new UIEffect(name, times), { x: 265, y: 176 });
    light.setScale(scale);
    // Behind the number.
    this.bgC.addChildAt(light, this.digits ? this.digits.index : this.bgC.numChildren);
    this.whileOpen.add(() => light.dispose());
  }

  protected rise(): void {
    [this.bg2, this.bg3, this.bg1].forEach((plate, at) => {
      Tween.removeAll(plate);
      plate.scaleX = plate.scaleY = 0.3;
      Tween.of(plate)
        .wait(50 * at)
        .to({ scaleX: 1, scaleY: 1 }, 300, Ease.backOut);
    });
    Tween.removeAll(this.bghead);
    this.bghead.y = -500;
    Tween.of(this.bghead).wait(100).to({ y: 0 }, 300, Ease.backOut);
    this.play(effects.wonBurst, 1, 1);
    this.later(500, () => this.play(effects.wonSun, -1, 0.8));
  }

  /** Taps close it after a while, and it leaves by itself if nobody taps. */
  protected stay(guard: number, ms: number): void {
    this.isReady = false;
    this.later(guard, () => (this.isReady = true));
    this.later(ms, () => this.leave());
  }

  override close(): void {
    super.close();
    App.BitmapNumber.desstroyNumPic(this.digits);
    this.digits = null;
    for (const part of [this.bg1, this.bg2, this.bg3, this.bghead]) Tween.removeAll(part);
  }
}
