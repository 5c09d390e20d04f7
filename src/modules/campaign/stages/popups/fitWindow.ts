import type { Group } from '#engine/Group';

/** How the rewards of these windows stand. */
export const LINE = { size: 0.8, columns: 5 } as const;

interface Window {
  group: Group;
  listC: Group;
}

/** Makes a window as high as its rewards need, up to this many lines. `rest` is what stands above and below them. */
export function fitWindow({ group, listC }: Window, count: number, most: number, rest: number): void {
  const lines = Math.max(1, Math.min(most, Math.ceil(count / LINE.columns)));
  listC.height = 14 + 93 * lines;
  group.height = listC.height + rest;
  // It grows about its middle.
  if (group.originY) group.originY = group.height / 2;
}
