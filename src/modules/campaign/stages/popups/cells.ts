import { ObjectPool } from '#core/ObjectPool';
import type { PrizeVo } from '#data/PrizeVo';
import type { Group } from '#engine/Group';
import type { Box } from '#engine/Node';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { layPrizes } from '#ui/rewards/prizeCells';

const LINE = 5;
const SCALE = 0.8;
const SIZE = 108 * SCALE;

export const layCells = (box: Box, prizes: readonly PrizeVo[], gap: number): PrizeCell[] =>
  layPrizes(box, prizes, { scale: SCALE, pitch: SIZE + gap, columns: LINE });

interface Window {
  group: Group;
  listC: Group;
}

/** Makes a window as high as its rewards need, up to so many lines. `rest` is what stands above and below them. */
export function fitWindow({ group, listC }: Window, count: number, most: number, rest: number): void {
  const lines = Math.max(1, Math.min(most, Math.ceil(count / LINE)));
  listC.height = 14 + 93 * lines;
  group.height = listC.height + rest;
  // It grows about its middle.
  if (group.originY) group.originY = group.height / 2;
}

export function giveBack(cells: PrizeCell[]): void {
  for (const cell of cells.splice(0)) ObjectPool.giveBack(cell);
}
