import * as words from '#data/words';
import { group, image, label } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { windowFrame } from '#ui/kit/pieces';
import { boxed, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';

const row = { x: 36, width: 488, height: 132, takesTouch: false } as const;
const caption = { ...text.heading, size: 23, x: 158, y: 16, width: 314, fit: true } as const;
const advice = { ...text.row, size: 18, x: 158, y: 50, width: 314, height: 68, wordWrap: true } as const;
const heroes = (...faces: readonly string[]) =>
  faces.flatMap((source, at) => [
    image('', { source: 'base-cellNormal3', x: 14 + 66 * at, y: 35, width: 62, height: 62 }),
    image('', { source, x: 21 + 66 * at, y: 42, width: 48, height: 48 }),
  ]);

/** Told at the first visit: how to place those who defend. */
export const ArenaGuideSkin = popUpSkin(
  'ArenaGuideSkin',
  { width: 560, height: 470, centerY: -40, passThrough: true },
  [
    ...windowFrame({ title: 'descTxt0', close: 'closeBtn', msg: words.setUpYourDefense21119, ribbon: 'ribbon_red_l' }),
    label('descTxt1', {
      ...text.row,
      ...boxed,
      size: 20,
      x: 44,
      y: 64,
      width: 472,
      height: 64,
      wordWrap: true,
      msg: words.otherPlayersWillFight21120,
    }),
    group('tishiGp', { x: 0, y: 0, width: 560, height: 470, takesTouch: false, childrenTakeTouch: false }, [
      group('', { ...row, y: 140 }, [
        image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
        ...heroes('m520', 'm512'),
        label('descTxt2', { ...caption, msg: words.frontRow20209 }),
        label('descTxt4', { ...advice, msg: words.aGoodPlaceFor21123 }),
      ]),
      group('', { ...row, y: 288 }, [
        image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
        ...heroes('m518', 'm526'),
        label('descTxt3', { ...caption, msg: words.backRow20210 }),
        label('descTxt5', { ...advice, msg: words.aGoodPlaceFor21124 }),
      ]),
    ]),
    closeHint('closehint', { bottom: -68 }),
  ],
);
