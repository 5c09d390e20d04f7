import { Ease } from '#engine/ease';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

/** To this many degrees in this many milliseconds. */
const turns = [
  [10, 50],
  [-10, 100],
  [10, 100],
  [-10, 100],
  [10, 100],
  [0, 50],
] as const;

/** A gift shakes again and again until somebody looks. `Tween.removeAll` ends it. */
export function wiggle(gift: Node): void {
  const tween = Tween.of(gift, { loop: true });
  for (const [rotation, ms] of turns) tween.to({ rotation }, ms, Ease.sineInOut);
  tween.wait(1000);
}
