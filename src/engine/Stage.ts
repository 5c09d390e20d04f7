import { Group, layoutAll } from './Group';
import { Touches } from './touch';

export type ScaleMode = 'showAll' | 'fixedWidth';

/** The root of everything shown. Its size is in design units: 640 wide, as high as the screen asks for. */
export class Stage extends Group {
  readonly touches = new Touches(this);
  readonly designWidth = 640;
  readonly designHeight = 1136;
  frameRate = 60;
  private mode: ScaleMode = 'showAll';
  private screen = { width: 640, height: 1136 };
  /** How much of its height the screens leave free. */
  above = 0;
  below = 0;
  /** Called when its size has changed. */
  onResize: (() => void) | null = null;

  constructor() {
    super();
    this.stage = this;
    this.name = 'stage';
    this.resize();
  }

  get scaleMode(): ScaleMode {
    return this.mode;
  }
  set scaleMode(mode: ScaleMode) {
    this.mode = mode;
    this.resize();
  }

  get maxTouches(): number {
    return this.touches.most;
  }
  set maxTouches(value: number) {
    this.touches.most = value;
  }

  /** The room that the page gives, in any unit: only its shape counts. Announces "resize" when that is another one. */
  setScreen(width: number, height: number): void {
    if (width <= 0 || height <= 0) return;
    const { ratio } = this;
    this.screen = { width, height };
    this.resize();
    if (ratio !== this.ratio) this.dispatchEventWith('resize');
  }

  /** How much higher than wide the page's room is. */
  get ratio(): number {
    return this.screen.height / this.screen.width;
  }

  private resize(): void {
    this.width = this.designWidth;
    // On its side a device shows what it shows upright, only smaller.
    const ratio = Math.max(this.ratio, 1 / this.ratio);
    this.height = this.mode === 'showAll' ? this.designHeight : Math.round(this.designWidth * ratio);
    this.onResize?.();
  }

  layoutAll(): void {
    layoutAll();
  }
}
