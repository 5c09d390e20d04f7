// Words for skins that stand for the frame's own components. Only types are imported.
import type { ComponentProps } from '#engine/parts';
import { maker } from '#engine/skin';
import type { NumberBox, NumberMaxBox } from './NumberBox';
import type { WinCustom } from './WinCustom';

declare module '#engine/skin' {
  interface Kinds {
    win: { is: WinCustom; props: ComponentProps & { titleMsg?: number; setCloseBtn?: boolean } };
    numberBox: { is: NumberBox; props: ComponentProps };
    numberMaxBox: { is: NumberMaxBox; props: ComponentProps };
  }
}

/** `win('win', { left: 0, right: 0, top: 0, bottom: 0, titleMsg: 20043 })` */
export const win = maker('win');
export const numberBox = maker('numberBox');
export const numberMaxBox = maker('numberMaxBox');
