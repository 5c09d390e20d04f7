import { UIEffect } from '#core/UIEffect';
import { after, cancel } from '#engine/clock';
import type { Group } from '#engine/Group';
import { Tween } from '#engine/Tween';
import type { Walk } from './CanyonBoard';

/** The start, and the twenty points around the gorge. */
export const PONIT_POSITION: readonly (readonly [number, number])[] = [
  [139, 120],
  ...[201, 262, 323, 385, 446, 508].map((x) => [x, 120] as const),
  ...[181, 245, 309, 374].map((y) => [508, y] as const),
  ...[446, 384, 323, 262, 200, 139, 75].map((x) => [x, 374] as const),
  ...[310, 246, 181].map((y) => [75, y] as const),
];
const [SIZE, MOVE, MEAL] = [0.8, 100, 1600];

/** The figure that walks over the board. It goes on whether its art has come or not. */
export class Walker {
  private readonly figure: UIEffect;
  private label = 'stand';
  private meal = 0;

  constructor(box: Group) {
    this.figure = new UIEffect('pet999', -1, null, () => this.act(this.label), true);
    const [x, y] = PONIT_POSITION[0]!;
    Object.assign(box.addChild(this.figure), { x, y, scaleX: SIZE, scaleY: SIZE });
  }

  private act(label: string, times = -1): void {
    this.label = label;
    this.figure.playFrom(label, times);
  }

  /** `arrived` hears each point on the way, `ended` the end. */
  walk({ from, to }: Walk, arrived: (point: number) => void, ended: () => void): void {
    const { figure } = this;
    cancel(this.meal);
    this.act('walk');
    const step = (at: number): void => {
      const [x, y] = PONIT_POSITION[at]!;
      figure.scaleX = x >= figure.x ? SIZE : -SIZE;
      Tween.of(figure)
        .to({ x, y }, MOVE)
        .call(() => {
          arrived(at);
          if (at < to) return step(at + 1);
          this.act('eat', 1);
          this.meal = after(MEAL, () => this.act('stand'));
          ended();
        });
    };
    step(from);
  }

  dispose(): void {
    cancel(this.meal);
    Tween.removeAll(this.figure);
    this.figure.dispose();
  }
}
