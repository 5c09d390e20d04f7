import type { Point } from './trialPlaces';
import type { Node } from '#engine/Node';
import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';

/** A gate or a chest: its middle stands at the point. */
export const placeAt = ([x, y]: Point): Partial<Node> => ({ x: x - 11.2, y: y - 17.2, scaleX: 1.2, scaleY: 1.2 });

/** Moves up and down for ever, each time a little faster or slower. */
export function float(part: Node, up: number, down = 0): void {
  const rest = part.y;
  const pace = (): number => 1500 + 100 * Math.floor(Math.random() * 6);
  const rise = (): void =>
    void Tween.of(part)
      .to({ y: rest - up }, pace(), Ease.sineOut)
      .to({ y: rest + down }, pace(), Ease.sineOut)
      .call(rise);
  rise();
}
