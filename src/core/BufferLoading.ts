import { Component } from '#engine/Component';
import type { Picture } from '#engine/Picture';
import { RectShape } from '#engine/shapes';
import { App } from './App';
import { defineClass } from './classes';
import { GlobalData } from './GlobalData';

/** The large wheel over everything while the line to the server is down. */
export class BufferLoading extends Component {
  declare bufferCircleImg?: Picture;
  isPlay = true;
  private readonly backdrop = Object.assign(new RectShape(), { fillAlpha: 0.1 });

  showLoading(): void {
    if (GlobalData.isGameOver) return;
    if (!this.skinName) {
      this.skinName = 'BufferLoadingSkin';
      this.addChildAt(this.backdrop, 0);
    }
    const stage = App.StageUtils.getStage();
    const [width, height] = [stage.width, stage.height];
    this.x = Math.floor((width - this.skin.width) / 2);
    this.y = Math.floor((height - this.skin.height) / 2);
    Object.assign(this.backdrop, { x: -this.x, y: -this.y, width, height });
    stage.addChild(this);
    this.isPlay = true;
    App.TimerManager.remove(this.turn, this);
    App.TimerManager.doTimer(1000 / 30, 0, this.turn, this);
  }

  hideLoading(): void {
    this.isPlay = false;
    App.TimerManager.remove(this.turn, this);
    this.parent?.removeChild(this);
  }

  private turn(): void {
    if (this.isPlay && this.bufferCircleImg) this.bufferCircleImg.rotation += 8;
  }
}
defineClass('BufferLoading', BufferLoading);
