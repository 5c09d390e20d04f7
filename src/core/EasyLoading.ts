import { after, cancel } from '#engine/clock';
import { Component } from '#engine/Component';
import { App } from './App';
import { defineClass } from './classes';

/** A small wheel while a view's art loads. What loads quickly doesn't make it flicker. */
export class EasyLoading extends Component {
  private delay = 0;

  showLoading(): void {
    if (this.stage || this.delay) return;
    this.delay = after(150, () => {
      this.delay = 0;
      if (!this.skinName) this.skinName = 'SmallLoadingSkin';
      App.StageUtils.getStage().addChild(this);
    });
  }

  hideLoading(): void {
    cancel(this.delay);
    this.delay = 0;
    this.parent?.removeChild(this);
  }

  setProgress(_value: number, _max: number): void {}
}
defineClass('EasyLoading', EasyLoading);
