import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import type { Point } from '#engine/Node';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';

const FLY_TIME = 1500;

/** A coin or a key that flies on a curve and is gone when it arrives. */
export class DropItem extends Picture {
  private path: readonly Point[] = [];
  private part = 0;

  constructor() {
    super();
    this.takesTouch = false;
  }

  init(source: string): this {
    Object.assign(this, { source, alpha: 1, scaleX: 1, scaleY: 1, rotation: 0, visible: true });
    return this;
  }

  /** It stands on its place, whatever its picture's size. */
  protected override sized(): void {
    super.sized();
    this.originX = this.width / 2;
    this.originY = this.height;
  }

  /** From the first to the last point, drawn towards the three between. */
  startMove(
    from: Point,
    bend1: Point,
    bend2: Point,
    bend3: Point,
    to: Point,
    flyTime = FLY_TIME,
    onArrival: (() => void) | null = null,
  ): void {
    Tween.removeAll(this);
    this.path = [from, bend1, bend2, bend3, to];
    this.factor = 0;
    Tween.of(this)
      .to({ factor: 1, alpha: 0.5 }, flyTime)
      .call(() => {
        this.dispose();
        onArrival?.();
      });
  }

  /** How much of the way lies behind it, from 0 to 1. */
  get factor(): number {
    return this.part;
  }
  set factor(t: number) {
    this.part = t;
    const [a, b, c, d, e] = this.path;
    if (!a || !b || !c || !d || !e) return;
    const s = 1 - t;
    const [ka, kb, kc, kd, ke] = [s ** 4, 4 * s ** 3 * t, 6 * s * s * t * t, 4 * s * t ** 3, t ** 4];
    this.x = ka * a.x + kb * b.x + kc * c.x + kd * d.x + ke * e.x;
    this.y = ka * a.y + kb * b.y + kc * c.y + kd * d.y + ke * e.y;
  }

  dispose(): void {
    Tween.removeAll(this);
    this.path = [];
    this.parent?.removeChild(this);
    this.source = null;
    ObjectPool.push(this);
  }
}
defineClass('DropItem', DropItem);
