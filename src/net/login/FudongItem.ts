import { Ease } from '#engine/ease';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

const rest: Record<number, number> = { 2: -10, 3: 10, 6: -1, 7: 1 };

/** Lets a figure of the login screen float. */
export class FudongItem {
  private tween: Tween | null = null;

  constructor(
    private readonly obj: Node,
    private readonly type: number,
  ) {}

  run(): void {
    const { obj, type } = this;
    const tween = (this.tween ??= Tween.of(obj, { loop: true }));
    const { y } = obj;
    const angle = rest[type] ?? 0;
    if (type === 1) tween.to({ y: y - 5 }, 2000, Ease.sineOut).to({ y }, 2000, Ease.sineOut);
    else if (type === 4)
      tween.to({ scaleX: 1.1, scaleY: 1.05 }, 2000, Ease.sineOut).to({ scaleX: 1, scaleY: 1 }, 2000, Ease.sineOut);
    else if (type === 5)
      tween.to({ scaleX: 1.01, scaleY: 1.01 }, 1500, Ease.sineOut).to({ scaleX: 1, scaleY: 1 }, 1500);
    else
      tween.to({ rotation: angle - Math.sign(angle) }, 2000, Ease.sineOut).to({ rotation: angle }, 2000, Ease.sineOut);
  }

  dispose(): void {
    this.tween?.remove();
    this.tween = null;
  }
}
