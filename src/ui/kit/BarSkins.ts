/*
 * Builds the five skins of progress bars, which differ in the colour of their thumb alone.
 */
import { image, label, skin } from '#engine/parts';
import type { PartOf, Skin } from '#engine/skin';
import type { BarColor } from './pieces';
import { text } from './text';

type BarParts = [PartOf<'', 'image'>, PartOf<'thumb', 'image'>, PartOf<'labelDisplay', 'label'>];

/**
 * The thumb lies 4 inside the track at the left and top, and its height of 20 leaves the same 4
 * below: 28 - 4 - 4.
 */
const filled = (name: string, color: BarColor): Skin<BarParts> =>
  skin(name, { width: 200, height: 28 }, [
    image('', { source: 'bar_l', left: 0, right: 0, top: 0, bottom: 0 }),
    image('thumb', { source: `bar_l_${color}`, x: 4, y: 4, height: 20 }),
    label('labelDisplay', { ...text.bar, left: 8, right: 8, centerY: 0 }),
  ]);

export const BarGreenSkin = filled('BarGreenSkin', 'green');
export const BarGoldSkin = filled('BarGoldSkin', 'gold');
export const BarBlueSkin = filled('BarBlueSkin', 'blue');
export const BarRedSkin = filled('BarRedSkin', 'red');
export const BarPurpleSkin = filled('BarPurpleSkin', 'purple');
