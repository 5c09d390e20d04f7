import { after, cancel } from '#engine/clock';
import { Component } from '#engine/Component';
import type { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import { App } from './App';
import { defineClass } from './classes';

/** A small wheel while a view's art loads. What loads quickly doesn't make it flicker. */
export class EasyLoading extends Component {
  declare wheelImg?: Picture;
  private delay = 0;

  showLoading(): void {
    if (this.stage || this.delay) return;
    this.delay = after(150, this.appear, this);
  }

  private appear(): void {
    this.delay = 0;
    if (!this.skinName) this.skinName = 'SmallLoadingSkin';
    this.takesTouch = this.childrenTakeTouch = false;
    const stage = App.StageUtils.getStage();
    this.x = Math.floor((stage.width - this.skin.width) / 2);
    this.y = Math.floor((stage.height - this.skin.height) / 2);
    stage.addChild(this);
    if (this.wheelImg) Tween.of(this.wheelImg, { loop: true }).set({ rotation: 0 }).to({ rotation: 359 }, 1000);
  }

  hideLoading(): void {
    cancel(this.delay);
    this.delay = 0;
    Tween.removeAll(this.wheelImg);
    this.parent?.removeChild(this);
  }

  /** The wheel tells no numbers. */
  setProgress(_value: number, _max: number): void {}
}
defineClass('EasyLoading', EasyLoading);
