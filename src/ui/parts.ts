// Words for skins that stand for the shared cells. Only types are imported.
import type { ComponentProps, Place } from '#engine/parts';
import { maker } from '#engine/skin';
import type { HeroComposeCell } from './cells/HeroComposeCell';
import type { HerosCell } from './cells/HerosCell';
import type { PrizeCell } from './cells/PrizeCell';
import type { PrizeOnlineCell } from './cells/PrizeOnlineCell';
import type { PrizeRow } from './cells/PrizeRow';
import type { Nothing } from './kit/Nothing';

declare module '#engine/skin' {
  interface Kinds {
    heroComposeCell: { is: HeroComposeCell; props: Place };
    herosCell: { is: HerosCell; props: Place };
    prizeCell: { is: PrizeCell; props: Place };
    prizeOnlineCell: { is: PrizeOnlineCell; props: Place };
    prizeRow: { is: PrizeRow; props: Place & Partial<Pick<PrizeRow, 'size' | 'gap' | 'columns'>> };
    nothing: { is: Nothing; props: ComponentProps & { titleMsg?: number; icon?: string } };
  }
}

export const heroComposeCell = maker('heroComposeCell');
export const herosCell = maker('herosCell');
export const prizeCell = maker('prizeCell');
export const prizeOnlineCell = maker('prizeOnlineCell');
/** `prizeRow('prizeC', { x: 20, y: 50, size: 0.6, columns: 5 })` */
export const prizeRow = maker('prizeRow');
/** `nothing('nothing', { centerX: 0, top: 200, titleMsg: 23038 })` */
export const nothing = maker('nothing');
