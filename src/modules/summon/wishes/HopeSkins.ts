import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { shortWishRow, wishRow } from './parts';

const SIZE = 92;
const GAP = 10;

/** An empty place, over which its hero comes. */
const place = (at: number, x: number) =>
  image('', { source: 'base_kuang', x: x + at * (SIZE + GAP), y: 14, width: SIZE, height: SIZE });
const frame = [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('zyImg', { x: 18, y: 34, width: 54, height: 54 }),
] as const;
const news = image('newImg', { x: 4, y: 2 });

/** Two wishes. */
export const HeroHopeItem1Skin = skin('HeroHopeItem1Skin', { width: 264, height: 120 }, [
  ...frame,
  ...[0, 1].map((at) => place(at, 70)),
  group('cellC', { x: 70, y: 14, width: 2 * SIZE + GAP, height: SIZE }),
  news,
]);
/** Four wishes. */
export const HeroHopeItem2Skin = skin('HeroHopeItem2Skin', { width: 540, height: 120 }, [
  ...frame,
  ...[0, 1, 2, 3].map((at) => place(at, 104)),
  group('cellC1', { x: 104, y: 14, width: SIZE, height: SIZE }),
  group('cellC2', { x: 104 + SIZE + GAP, y: 14, width: SIZE, height: SIZE }),
  group('cellC3', { x: 104 + 2 * (SIZE + GAP), y: 14, width: SIZE, height: SIZE }),
  group('cellC4', { x: 104 + 3 * (SIZE + GAP), y: 14, width: SIZE, height: SIZE }),
  news,
]);

export const HeroHopeSkin = skin('HeroHopeSkin', { width: 620, height: 960 }, [
  dimmer('bgImg'),
  group('group', { width: 620, height: 960 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: 23160 }),
    button('closeBtn0', { skinName: 'HelpButtonSkin', left: 28, top: 58 }),
    label('infoTxt', { ...text.body, msg: 23163, left: 102, right: 44, top: 56, height: 64, valign: 'middle' }),
    scroller('scr', { left: 34, right: 34, top: 132, bottom: 112 }, [
      group('rowsC', { passThrough: true }, [
        wishRow('hopeitem1', { x: 6, y: 4 }),
        wishRow('hopeitem2', { x: 6, y: 136 }),
        wishRow('hopeitem3', { x: 6, y: 268 }),
        wishRow('hopeitem4', { x: 6, y: 400 }),
        shortWishRow('hopeitem5', { x: 6, y: 532 }),
        shortWishRow('hopeitem6', { x: 282, y: 532 }),
      ]),
    ]),
    button('saveBtn', { skinName: 'ButtonGreenLSkin', msg: 21298, centerX: 0, bottom: 32, width: 240 }),
  ]),
]);

export const HeroHopeSelectSkin = skin('HeroHopeSelectSkin', { width: 580, height: 620 }, [
  dimmer('bgImg'),
  group('group', { width: 580, height: 620 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', ribbon: 'ribbon_red_l' }),
    label('numTxt', { ...text.heading, left: 40, right: 40, top: 62, align: 'center', fit: true }),
    image('', { source: 'panel_sunk', left: 34, right: 34, top: 102, bottom: 116 }),
    scroller('scr', { left: 46, right: 46, top: 110, bottom: 124 }, [
      list('heroList', { layout: { kind: 'tile', columns: 4, gapX: 18, gapY: 16, paddingTop: 8, paddingLeft: 1 } }),
    ]),
    button('okBtn', { skinName: 'ButtonGreenLSkin', msg: 20020, centerX: 0, bottom: 32, width: 220 }),
  ]),
]);
