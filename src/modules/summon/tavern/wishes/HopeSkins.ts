import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { shortWishRow, wishRow } from './parts';

const SIZE = 92;

/** An empty place, over which its hero comes. */
const empty = (x: number) => image('', { source: 'base_kuang', x, y: 14, width: SIZE, height: SIZE });
const paper = image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 });
const news = image('newImg', { x: -2, y: -2 });

/** Two wishes. */
export const HeroHopeItem1Skin = skin('HeroHopeItem1Skin', { width: 258, height: 120 }, [
  paper,
  image('zyImg', { x: 10, y: 38, width: 44, height: 44 }),
  empty(60),
  empty(156),
  group('cellC', { x: 60, y: 14, width: 188, height: SIZE }),
  news,
]);
/** Four wishes. */
const place = { y: 14, width: SIZE, height: SIZE } as const;
export const HeroHopeItem2Skin = skin('HeroHopeItem2Skin', { width: 528, height: 120 }, [
  paper,
  image('zyImg', { x: 22, y: 33, width: 54, height: 54 }),
  ...[100, 204, 308, 412].map(empty),
  group('cellC1', { x: 100, ...place }),
  group('cellC2', { x: 204, ...place }),
  group('cellC3', { x: 308, ...place }),
  group('cellC4', { x: 412, ...place }),
  news,
]);

export const HeroHopeSkin = skin('HeroHopeSkin', { width: 596, height: 932 }, [
  dimmer('bgImg'),
  group('group', { width: 596, height: 932 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.wishList23160 }),
    button('closeBtn0', { skinName: 'HelpButtonSkin', left: 28, top: 58 }),
    label('infoTxt', {
      ...text.body,
      msg: words.tellUsWhichStar23163,
      left: 102,
      right: 44,
      top: 56,
      height: 64,
      valign: 'middle',
    }),
    scroller('scr', { left: 30, right: 30, top: 132, bottom: 112 }, [
      group('rowsC', { passThrough: true }, [
        wishRow('hopeitem1', { x: 4, y: 4 }),
        wishRow('hopeitem2', { x: 4, y: 136 }),
        wishRow('hopeitem3', { x: 4, y: 268 }),
        wishRow('hopeitem4', { x: 4, y: 400 }),
        shortWishRow('hopeitem5', { x: 4, y: 532 }),
        shortWishRow('hopeitem6', { x: 274, y: 532 }),
      ]),
    ]),
    button('saveBtn', { skinName: 'ButtonGreenLSkin', msg: words.save21298, centerX: 0, bottom: 32, width: 240 }),
  ]),
]);

export const HeroHopeSelectSkin = skin('HeroHopeSelectSkin', { width: 580, height: 530 }, [
  dimmer('bgImg'),
  group('group', { width: 580, height: 530 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', ribbon: 'ribbon_red_l' }),
    label('numTxt', { ...text.heading, ...centred, left: 40, right: 40, top: 62 }),
    image('', { source: 'panel_sunk', left: 34, right: 34, top: 102, bottom: 116 }),
    scroller('scr', { left: 46, right: 46, top: 110, bottom: 124 }, [
      list('heroList', { layout: { kind: 'tile', columns: 4, gapX: 13, gapY: 16, paddingTop: 10, paddingLeft: 8 } }),
    ]),
    button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, centerX: 0, bottom: 32, width: 220 }),
  ]),
]);
