import { ObjectPool } from '#core/ObjectPool';
import type { PrizeVo } from '#data/PrizeVo';
import type { Box } from '#engine/Node';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { layPrizes } from '#ui/rewards/prizeCells';

const SCALE = 0.8;
const SIZE = 108 * SCALE;

/** Five rewards to a line. */
export const layCells = (box: Box, prizes: readonly PrizeVo[], gap: number): PrizeCell[] =>
  layPrizes(box, prizes, { scale: SCALE, pitch: SIZE + gap, columns: 5 });

export function giveBack(cells: PrizeCell[]): void {
  for (const cell of cells.splice(0)) {
    cell.dispose();
    ObjectPool.push(cell);
  }
}
