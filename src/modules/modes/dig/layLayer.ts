import type { Group } from '#engine/Group';
import type { DigBoard } from './DigBoard';
import { findsOf } from './finds';
import { TreasureCell } from './TreasureCell';

const [COLUMNS, PITCH] = [6, 94];
/** Where the place with this number, from 0, lies. */
export const cellPoint = (at: number): { x: number; y: number } => ({
  x: PITCH * (at % COLUMNS),
  y: PITCH * Math.floor(at / COLUMNS),
});

/** Lays a layer's places in rows. The first one is the grand prize's until all are hidden. */
export function layLayer(box: Group, { layer, grand, dug }: DigBoard): TreasureCell[] {
  return [null, ...findsOf(layer)].map((find, at) => {
    const cell = box.addChild(new TreasureCell(at, layer, grand, find));
    Object.assign(cell, cellPoint(at));
    const isGrand = dug.get(at + 1);
    if (isGrand !== undefined) cell.uncover(isGrand);
    if (isGrand) cell.addGrandEff();
    return cell;
  });
}
