import { draw, trim } from '#content/art/lib/picture';
import { drawStanding } from './figure';
import type { Recipe } from './recipe';

/** Everything that a figure may cover in any frame. */
export const canvas = [-200, -310, 420, 360] as const;

/** Where a standing figure is: x and y of its upper left corner, width and height. */
export function measure(look: Recipe): [x: number, y: number, width: number, height: number] {
  const { x, y, width, height } = trim(draw(drawStanding(look), canvas, 0.5));
  return [canvas[0] + x * 2, canvas[1] + y * 2, width * 2, height * 2];
}
