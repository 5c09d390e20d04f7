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

  /** Where and how a new cell would be, whatever its last user did with it. */
  protected asNew(): void {
    Object.assign(this, { visible: true, alpha: 1, x: 0, y: 0, originX: 0, originY: 0, scaleX: 1, scaleY: 1 });
    Object.assign(this, { rotation: 0, takesTouch: true, childrenTakeTouch: true });
  }

  /** Taken off the screen; it may be used again, by somebody who expects it where a new one would be. */
  dispose(): void {
    this.popAllCell();
    this.parent?.removeChild(this);
    this.asNew();
  }
}
