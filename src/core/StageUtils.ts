import { Stage, type ScaleMode } from '#engine/Stage';
import { App } from './App';
import { BaseClass } from './BaseClass';
import { defineClass, peerOf } from './classes';
import { GlobalData } from './GlobalData';
import { LayerManager } from './LayerManager';

/** The stage, and how high screens are drawn on it. */
export class StageUtils extends BaseClass {
  private stage: Stage | null = null;
  /** What the screens that stand were fitted to. */
  private fitted = { height: 0, full: 0 };

  /** The page or a test gives the stage that it shows. */
  setStage(stage: Stage): void {
    this.stage = stage;
  }
  getStage(): Stage {
    return (this.stage ??= new Stage());
  }
  getHeight(): number {
    return this.getStage().height;
  }
  getWidth(): number {
    return this.getStage().width;
  }
  setTouchChildren(flag: boolean): void {
    this.getStage().childrenTakeTouch = flag;
  }
  setMaxTouches(count: number): void {
    this.getStage().maxTouches = count;
  }
  setFrameRate(fps: number): void {
    this.getStage().frameRate = fps;
  }
  setScaleMode(mode: ScaleMode): void {
    this.getStage().scaleMode = mode;
  }

  /** The height of layers and of skins that fill the screen. */
  getMaxHeight(): number {
    const [width, height] = [this.getWidth(), this.getHeight()];
    if (GlobalData.isPad) return height;
    const whole = Math.ceil((640 * height) / width);
    const { topOffset } = GlobalData;
    if (GlobalData.isIos) return Math.max(1136, Math.min(1285, whole));
    return Math.max(1136, Math.min(1400, topOffset > 0 ? whole - 2 * topOffset : whole));
  }

  /** The player frees the top of the screen, for a notch: it is kept, and holds at once. */
  setTopOffset(offset: number): void {
    GlobalData.topOffset = offset || 0;
    GlobalData.setLocalItem('topOffset', GlobalData.topOffset);
    this.setLayerHeight(this.getMaxHeight());
  }

  /** The window has another shape: whatever fills the screen or stands in its middle follows. */
  fitScreens(): void {
    const { height, full } = this.fitted;
    if (height === this.getHeight() && full === this.getMaxHeight()) return;
    this.setLayerHeight(this.getMaxHeight());
    App.ViewManager.fitScreens(height, full);
    App.SendEvent.dispatchEventWith('SCREEN_TOPOFFSET_CHANGE', false, GlobalData.topOffset);
  }

  /** At the start, and after the free edge at the top has changed. */
  setLayerHeight(height: number): void {
    this.fitted = { height: this.getHeight(), full: height };
    const stage = this.getStage();
    const free = Math.max(0, stage.height - height);
    stage.above = Math.floor(free / 2);
    stage.below = free - stage.above;
    const { H5_VIVO } = peerOf('QudaoCons');
    for (const layer of LayerManager.all) {
      layer.percentHeight = undefined;
      layer.height = height;
      if (GlobalData.quDao === H5_VIVO) layer.y = GlobalData.topOffset;
    }
  }
}
defineClass('StageUtils', StageUtils);
