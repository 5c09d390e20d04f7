import type { Group } from '#engine/Group';

const WIDTH = 88;
const GAP = 4;

/**
 * Stands the icons of several groups one below the other, and begins a new column where the room of this one
 * ends. Returns how wide the columns are together.
 */
export function standInColumns(groups: readonly Group[], roomOf: (column: number) => number): number {
  let [x, y] = [0, 0];
  for (const icon of groups.flatMap((group) => group.children)) {
    const { height } = icon;
    if (y && y + height > roomOf(x / WIDTH)) [x, y] = [x + WIDTH, 0];
    Object.assign(icon, { x, y });
    y += height + GAP;
  }
  return x + WIDTH;
}
