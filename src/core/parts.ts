// Words for skins that stand for the frame's own components. Only types are imported.
import { type ComponentProps, group, image } from '#engine/parts';
import { type Place, maker } from '#engine/skin';
import type { DragonBonesTool } from './DragonBonesTool';
import type { NumberBox, NumberMaxBox } from './NumberBox';
import type { WinCustom } from './WinCustom';

declare module '#engine/skin' {
  interface Kinds {
    figure: { is: DragonBonesTool; props: Place & Pick<DragonBonesTool, 'source'> & { since?: number } };
    win: { is: WinCustom; props: ComponentProps & { titleMsg?: number; setCloseBtn?: boolean } };
    numberBox: { is: NumberBox; props: ComponentProps };
    numberMaxBox: { is: NumberMaxBox; props: ComponentProps };
  }
}

/** Somebody or something that moves by itself: `figure('', { source: 'gonghui_keji_ske_json', x: 105, y: 150 })` */
export const figure = maker('figure');
/** `win('win', { left: 0, right: 0, top: 0, bottom: 0, titleMsg: 20043 })` */
export const win = maker('win');
export const numberBox = maker('numberBox');
export const numberMaxBox = maker('numberMaxBox');

/** On show screens figures are this much larger than in a battle. */
const SHOWN = 1.5;
/** Neighbours don't breathe in step. */
const APART = 700;
/** A hero's art, where the feet are, and the size, 1 being that of a battle; a negative one looks to the left. */
type Standing = readonly [art: string, x: number, foot: number, size: number];

/** Heroes who live in a scene, those in front last: `people('', { x: 320, y: 150 }, [['m520', -120, 78, 1.2]])` */
export const people = <const Id extends string>(id: Id, place: Place, all: readonly Standing[]) =>
  group(
    id,
    { takesTouch: false, childrenTakeTouch: false, ...place },
    all.flatMap(([art, x, foot, size], at) => {
      const high = Math.abs(size);
      return [
        image('', { source: 'shadow', x: x - 55 * high, y: foot - 17 * high, width: 110 * high, height: 34 * high }),
        figure('', {
          source: `${art}_ske_json`,
          since: at * APART,
          x,
          y: foot,
          scaleX: size / SHOWN,
          scaleY: high / SHOWN,
        }),
      ];
    }),
  );
