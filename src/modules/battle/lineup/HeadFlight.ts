import { Ease } from '#engine/ease';
import type { Box, Node, Point } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { HeroHeadItem } from './HeroHeadItem';
import { type HeroListVO, placed } from './HeroListVO';

const FLIGHT = 200;

/** A hero's head on its way from one cell to another. */
export class HeadFlight {
  private head: HeroHeadItem | null = null;
  private done?: () => void;

  constructor(private readonly over: Box) {}

  get isOn(): boolean {
    return this.head !== null;
  }

  begin(vo: HeroListVO, from: Node, to: Node, done?: () => void): void {
    const pointOf = (node: Node): Point => {
      const { x, y } = node.localToStage(0, 0);
      return this.over.stageToLocal(x, y);
    };
    const head = (this.head = this.over.addChild(Object.assign(new HeroHeadItem(), pointOf(from))));
    head.takesTouch = head.childrenTakeTouch = false;
    head.data = placed(vo);
    this.done = done;
    Tween.of(head)
      .to({ ...pointOf(to) }, FLIGHT, Ease.circOut)
      .call(() => this.land());
  }

  /** It is there now: for players who tap on the next hero already. */
  land(): void {
    const { done } = this;
    this.end();
    done?.();
  }

  end(): void {
    const { head } = this;
    this.head = null;
    this.done = undefined;
    if (!head) return;
    Tween.removeAll(head);
    head.dispose();
    head.parent?.removeChild(head);
  }
}
