import type { Node } from '#engine/Node';
import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';

type Point = readonly [x: number, y: number];

/** Where the gates stand on the map, and the chests between them. */
export const GATES: readonly Point[] = [
  [330, 513],
  [508, 518],
  [639, 573],
  [838, 719],
  [695, 756],
  [536, 719],
  [353, 839],
  [478, 924],
  [623, 962],
  [889, 942],
  [969, 821],
  [1125, 762],
  [1127, 573],
  [1163, 453],
  [1065, 411],
];
export const CHESTS: readonly Point[] = [
  [835, 607],
  [389, 738],
  [779, 991],
  [1171, 655],
  [945, 337],
];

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
