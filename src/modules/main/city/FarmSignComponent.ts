import { defineClass } from '#core/classes';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import type { FarmSignSkin } from './CitySkins';

export interface FarmSignComponent extends Parts<typeof FarmSignSkin> {}

/** A small sign that bobs over what wants to be noticed. */
export class FarmSignComponent extends Component {
  /** Where it rests. */
  oriY = 0;

  constructor() {
    super('FarmSignSkin');
    this.originX = this.skin.width / 2;
    this.setSwitch();
  }

  setPos(x: number, y: number): void {
    this.x = x;
    this.y = this.oriY = y;
  }
  setImg(source: string, scale = 1.5): void {
    this.img.source = source;
    this.img.scaleX = this.img.scaleY = scale;
  }
  /** With a picture, or with an hourglass. */
  setSwitch(showHand = true): void {
    this.handGp.visible = this.img.visible = showHand;
    this.hourglassGp.visible = !showHand;
  }

  doHandAni(): void {
    Tween.removeAll(this);
    this.y = this.oriY;
    Tween.of(this, { loop: true })
      .to({ y: this.oriY - 10 }, 1500, Ease.sineInOut)
      .to({ y: this.oriY }, 1500, Ease.sineInOut);
  }

  dispose(): void {
    this.oriY = 0;
    if (!this.parent) return;
    Tween.removeAll(this);
    this.parent.removeChild(this);
  }
}
defineClass('FarmSignComponent', FarmSignComponent);
