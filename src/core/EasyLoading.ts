import { after, cancel } from '#engine/clock';
import { Component } from '#engine/Component';
import type { Picture } from '#engine/Picture';
import { RectShape } from '#engine/shapes';
import { Tween } from '#engine/Tween';
import { App } from './App';
import { defineClass } from './classes';

/**
 * While art loads nothing takes a tap: a second one would close again what the first one opens. What loads quickly
 * doesn't make the small wheel flicker.
 */
export class EasyLoading extends Component {
  declare wheelImg?: Picture;
  private readonly backdrop = Object.assign(new RectShape(), { fillAlpha: 0 });
  private readonly waiting = new Set<unknown>();
  private delay = 0;

  /** Several may load at once: it stays until all of them have come. */
  showLoading(who: unknown = this): void {
    this.waiting.add(who);
    if (this.stage) return;
    const stage = App.StageUtils.getStage();
    Object.assign(this.backdrop, { width: stage.width, height: stage.height });
    this.addChildAt(this.backdrop, 0);
    stage.addChild(this);
    this.delay = after(150, this.appear, this);
  }

  private appear(): void {
    this.delay = 0;
    this.skinName = 'SmallLoadingSkin';
    const { backdrop, skin } = this;
    this.x = Math.floor((backdrop.width - skin.width) / 2);
    this.y = Math.floor((backdrop.height - skin.height) / 2);
    Object.assign(backdrop, { x: -this.x, y: -this.y });
    if (this.wheelImg) Tween.of(this.wheelImg, { loop: true }).set({ rotation: 0 }).to({ rotation: 359 }, 1000);
  }

  hideLoading(who: unknown = this): void {
    this.waiting.delete(who);
    if (this.waiting.size) return;
    cancel(this.delay);
    this.delay = 0;
    Tween.removeAll(this.wheelImg);
    this.parent?.removeChild(this);
    this.skinName = '';
    Object.assign(this, { x: 0, y: 0 });
    Object.assign(this.backdrop, { x: 0, y: 0 });
  }

  /** The wheel tells no numbers. */
  setProgress(_value: number, _max: number): void {}
}
defineClass('EasyLoading', EasyLoading);
