import { measure } from './drawing/measure';
import { allFigures } from './figures';

const heights = new Map<string, number>();

/** How high a hero, monster or skin stands in its battle clip; its bar goes there. `name` is that of its art. */
export function heightOf(name: string): number {
  let height = heights.get(name);
  if (height === undefined) {
    const look = allFigures()[name];
    if (!look) throw new Error(`There is no figure named ${name}`);
    heights.set(name, (height = -measure(look)[1]));
  }
  return height;
}
