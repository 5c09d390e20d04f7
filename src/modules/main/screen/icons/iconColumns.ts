import type { Group } from '#engine/Group';

const WIDTH = 88;
const GAP = 4;
/** The last column that leaves the icons at the right free. */
const LAST = 5 * WIDTH;

/**
 * Stands the icons of several groups one below the other, and begins a new column where the room of this one
 * ends. The last one takes all that is left. Returns how wide the columns are together.
 */
export function standInColumns(groups: readonly Group[], roomOf: (column: number) => number): number {
  let [x, y] = [0, 0];
  for (const icon of groups.flatMap((group) => group.children)) {
    const { height } = icon;
    if (x < LAST && y && y + height > roomOf(x / WIDTH)) [x, y] = [x + WIDTH, 0];
    Object.assign(icon, { x, y });
    y += height + GAP;
  }
  return x + WIDTH;
}
