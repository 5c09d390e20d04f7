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

  /** The room that the page gives, in any unit: only its shape counts. */
  setScreen(width: number, height: number): void {
    if (width <= 0 || height <= 0) return;
    this.screen = { width, height };
    this.resize();
  }

  private resize(): void {
    const { width, height } = this.screen;
    this.width = this.designWidth;
    this.height = this.mode === 'showAll' ? this.designHeight : Math.round((this.designWidth * height) / width);
    this.onResize?.();
  }

  layoutAll(): void {
    layoutAll();
  }
}
