/*
 * Describes the line-up editor as a window over a dimmed screen. From top to foot it holds the
 * team's heads with the pet, the aura panel, the element filter, the hero list and the buttons.
 * Almost everything sits in one group of 600 by 990, which lands at x 20 and y 91 of the 640 by
 * 1136 screen; eleTipGroup stays outside it and so counts from the screen's corner. guideC lies
 * over the aura panel and hides part of it while visible. saveBtn and saveBtn0 share one spot, as
 * in the full-screen editor.
 */
import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { elementFilters } from '#ui/kit/elements';
import { boxed, centred, text } from '#ui/kit/text';

/**
 * The size of the six aura icons, which stand in two columns 38 apart and three rows 36 apart.
 * Together they reach from 14 to 86 across and from 6 to 112 down, so their middle is 50, 59, just
 * where effC sits. Another size here means new positions there.
 */
const icon = { width: 34, height: 34 } as const;
/**
 * The look of the four aura totals. Each label starts at 0, 0 of its own group and is as wide as
 * that group, so a total is moved by moving buffG1 to buffG4. The size comes after the spread of
 * text.body and therefore wins over any size set there.
 */
const sum = { ...text.body, size: 19, x: 0, y: 0, width: 204, fit: true } as const;

/** A hint for new players. */
const word = <I extends string>(id: I) => [
  image('', { source: 'panel_clear', x: 0, y: 0, width: 400, height: 46 }),
  label(id, { ...text.light, ...boxed, size: 17, x: 12, y: 4, width: 376, height: 40 }),
];

/** The line-up editor as a window. */
export const BattleLineupSkin = skin('BattleLineupSkin', { width: 640, height: 1136 }, [
  dimmer('bg'),
  group('group', { width: 600, height: 990, centerX: 0, centerY: 18 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.lineup20208 }),

    image('', { source: 'panel_sunk', left: 24, right: 24, top: 58, height: 304 }),
    image('', { source: 'attr_power', x: 208, y: 64, width: 34, height: 34 }),
    label('zhanliTxt', { ...text.number, size: 24, x: 250, y: 67, width: 170, fit: true }),
    image('', { source: 'row_head', x: 34, y: 146, width: 108, height: 36 }),
    label('ts_frontTxt', { ...text.row, ...centred, size: 18, msg: words.frontRow20209, x: 38, y: 153, width: 100 }),
    image('', { source: 'row_head', x: 34, y: 275, width: 108, height: 36 }),
    label('ts_backTxt', { ...text.row, ...centred, size: 18, msg: words.backRow20210, x: 38, y: 282, width: 100 }),
    group('headC', { x: 36, y: 110, width: 460, height: 240, takesTouch: false }),
    button('petBtn', { skinName: 'LineupPetSkin', x: 494, y: 176 }),
    label('ts_petTxt', { ...text.body, ...centred, size: 19, msg: words.pet306037, x: 486, y: 256, width: 92 }),

    group('buffC', { x: 24, y: 370, width: 552, height: 118, childrenTakeTouch: false }, [
      image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: 'panel_night', x: 9, y: 3, width: 82, height: 112 }),
      group('effC', { x: 50, y: 59 }),
      // As they stand: the back row at the left, the first place at the foot
      image('buff1', { ...icon, x: 52, y: 78 }),
      image('buff2', { ...icon, x: 52, y: 42 }),
      image('buff3', { ...icon, x: 52, y: 6 }),
      image('buff4', { ...icon, x: 14, y: 78 }),
      image('buff5', { ...icon, x: 14, y: 42 }),
      image('buff6', { ...icon, x: 14, y: 6 }),
      image('buff_on', { source: 'mark_check', x: 32, y: 38, visible: false }),
      label('buffTitle', { ...text.heading, msg: words.aura323034, x: 110, y: 10, width: 420, fit: true }),
      group('buffG1', { x: 110, y: 46, width: 204, height: 26 }, [label('buffTxt1', sum)]),
      group('buffG2', { x: 328, y: 46, width: 204, height: 26 }, [label('buffTxt2', sum)]),
      group('buffG3', { x: 110, y: 78, width: 204, height: 26 }, [label('buffTxt3', sum)]),
      group('buffG4', { x: 328, y: 78, width: 204, height: 26 }, [label('buffTxt4', sum)]),
    ]),

    group('zhenyingG', { centerX: 0, top: 500, layout: { kind: 'horizontal', gap: 4 }, takesTouch: false }, [
      button('', { skinName: 'ElementFilterSkin', msg: words.all190205 }),
      ...elementFilters,
    ]),
    image('', { source: 'panel_sunk', left: 24, right: 24, top: 556, bottom: 100 }),
    scroller('itemScr', { x: 29, y: 564, width: 572, height: 336, scaleX: 0.95, scaleY: 0.95 }, [list('heroList', {})]),
    button('saveBtn', { skinName: 'ButtonGoldLSkin', msg: words.challenge20041, centerX: 0, bottom: 16, width: 230 }),
    button('saveBtn0', { skinName: 'ButtonGreenLSkin', msg: words.save20203, centerX: 0, bottom: 16, width: 230 }),
    button('skipBtn', { skinName: 'SkipBoxSkin', msg: words.skipBattle23005, right: 24, bottom: 26, width: 150 }),
    group('container', { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false }),
    group('guideC', { x: 100, y: 376, width: 400, height: 96, takesTouch: false, visible: false }, [
      group('guideTxtC1', { x: 0, y: 0 }, word('txt1')),
      group('guideTxtC2', { x: 0, y: 50 }, word('txt2')),
    ]),
  ]),
  group('eleTipGroup', { width: 120, height: 52, takesTouch: false, visible: false }, [
    image('', { source: 'tip', left: 0, right: 0, top: 0, height: 52 }),
    image('', { source: 'tip_tail', centerX: 0, top: 43 }),
    label('eleNameTxt', { ...text.row, ...centred, left: 8, right: 8, top: 13 }),
  ]),
]);
