// Words for skins that stand for the shared cells. Only types are imported.
import type { Place } from '#engine/parts';
import { maker } from '#engine/skin';
import type { PrizeCell } from './cells/PrizeCell';

declare module '#engine/skin' {
  interface Kinds {
    prizeCell: { is: PrizeCell; props: Place };
  }
}

export const prizeCell = maker('prizeCell');
