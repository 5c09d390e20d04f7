import { measure } from './drawing/measure';
import { lookOf } from './figures';

const heights = new Map<string, number>();

/** How high a hero, monster or skin stands in its battle clip; its bar goes there. `name` is that of its art. */
export function heightOf(name: string): number {
  let height = heights.get(name);
  if (height === undefined) {
    heights.set(name, (height = -measure(lookOf(name))[1]));
  }
  return height;
}
