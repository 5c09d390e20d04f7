import type { Group } from '#engine/Group';
import { drawLineup } from '#modules/social/api';
import type { Stand } from './replies';

/** Two groups of three, with a wider gap between them. */
const places = [0, 78, 156, 250, 329, 406];
const SIZE = 0.7;

/** Draws the heroes of a defence, each in his place. Whoever shows them gives the cells back. */
export function drawDefence(box: Group, stands: readonly Stand[], pet = 0, size = SIZE): void {
  drawLineup(
    box,
    stands.map((one) => one && { b: one.a, c: one.b }),
    pet,
  );
  const taken = places.filter((_, at) => stands[at]);
  box.children.forEach((cell, at) => Object.assign(cell, { x: taken[at], y: 0, scaleX: size, scaleY: size }));
}
