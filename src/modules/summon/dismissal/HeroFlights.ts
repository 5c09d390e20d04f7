import { LayerManager } from '#core/LayerManager';
import { ObjectPool } from '#core/ObjectPool';
import type { PrizeVo } from '#data/PrizeVo';
import { Ease } from '#engine/ease';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { HerosCell } from '#ui/cells/HerosCell';

const SIZE = 108;

/** The middle of a cell on the layer of windows, and how large it is drawn there. */
function spotOf(cell: Node): { x: number; y: number; scaleX: number; scaleY: number } {
  const [from, to] = [cell.localToStage(0, 0), cell.localToStage(SIZE, SIZE)];
  const scale = (to.x - from.x) / SIZE;
  return {
    ...LayerManager.UI_Popup.stageToLocal((from.x + to.x) / 2, (from.y + to.y) / 2),
    scaleX: scale,
    scaleY: scale,
  };
}

/** Heroes on their way between the list and the ring. */
export class HeroFlights {
  private readonly cells = new Set<HerosCell>();

  get isFlying(): boolean {
    return this.cells.size > 0;
  }

  /** `landed` is called once all are where they wanted to be. */
  fly(hero: PrizeVo, from: Node, to: Node, landed?: () => void): void {
    const cell = ObjectPool.pop<HerosCell>('HerosCell');
    cell.initView();
    cell.vo = hero;
    Object.assign(cell, { originX: SIZE / 2, originY: SIZE / 2, takesTouch: false, childrenTakeTouch: false });
    Object.assign(cell, spotOf(from));
    LayerManager.UI_Popup.addChild(cell);
    this.cells.add(cell);
    Tween.of(cell)
      .to(spotOf(to), 200, Ease.circOut)
      .call(() => {
        this.drop(cell);
        if (!this.isFlying) landed?.();
      });
  }

  private drop(cell: HerosCell): void {
    this.cells.delete(cell);
    Tween.removeAll(cell);
    ObjectPool.giveBack(cell);
  }

  stop(): void {
    for (const cell of [...this.cells]) this.drop(cell);
  }
}
