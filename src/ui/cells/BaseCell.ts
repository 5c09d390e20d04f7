import { ComponentBase } from '#core/ComponentBase';

/** The base of everything small and square that shows one record. */
export class BaseCell<T = unknown> extends ComponentBase {
  protected record: T | null = null;
  /** For the cell's own class or its list. */
  showType = 0;
  tapShowTip = false;

  get vo(): T | null {
    return this.record;
  }

  /** Taken off the screen; it may be used again. */
  dispose(): void {
    this.popAllCell();
    this.parent?.removeChild(this);
  }
}
