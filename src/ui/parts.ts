// Words for skins that stand for the shared cells. Only types are imported.
import type { Place } from '#engine/parts';
import { maker } from '#engine/skin';
import type { HeroComposeCell } from './cells/HeroComposeCell';
import type { HerosCell } from './cells/HerosCell';
import type { PrizeCell } from './cells/PrizeCell';
import type { PrizeOnlineCell } from './cells/PrizeOnlineCell';

declare module '#engine/skin' {
  interface Kinds {
    heroComposeCell: { is: HeroComposeCell; props: Place };
    herosCell: { is: HerosCell; props: Place };
    prizeCell: { is: PrizeCell; props: Place };
    prizeOnlineCell: { is: PrizeOnlineCell; props: Place };
  }
}

export const heroComposeCell = maker('heroComposeCell');
export const herosCell = maker('herosCell');
export const prizeCell = maker('prizeCell');
export const prizeOnlineCell = maker('prizeOnlineCell');
