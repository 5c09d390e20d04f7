import { Stage, type ScaleMode } from '#engine/Stage';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';
import { GlobalData } from './GlobalData';
import { LayerManager } from './LayerManager';
import { statics } from './classes';

/** The stage, and how high screens are drawn on it. */
export class StageUtils extends BaseClass {
  private stage: Stage | null = null;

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

  /** After the free edge at the top has changed. */
  setLayerHeight(height: number): void {
    const { H5_VIVO } = statics<{ H5_VIVO: number }>('QudaoCons');
    for (const layer of LayerManager.all) {
      layer.height = height;
      if (GlobalData.quDao === H5_VIVO) layer.y = GlobalData.topOffset;
    }
  }
}
defineClass('StageUtils', StageUtils);
