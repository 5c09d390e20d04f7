import * as words from '#data/words';
import { button, group, image, label, rect, scroller, skin, toggle } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

/** Another ten maps, from inside the results. */
export const CanyonMoreButtonSkin = skin(
  'CanyonMoreButtonSkin',
  {
    width: 240,
    height: 72,
    states: { down: { bgImg: { source: 'btn_gold_l_down' } }, disabled: { bgImg: { source: 'btn_grey_l' } } },
  },
  [
    image('bgImg', { source: 'btn_gold_l', left: 0, right: 0, top: 0, bottom: 0 }),
    label('labelDisplay', { ...text.plate, size: 26, outlineColor: '#8a4310', x: 16, y: 15, width: 118, fit: true }),
    image('iconDisplay', { x: 140, y: 11, width: 46, height: 46 }),
    label('costTxt', { ...text.count, size: 23, align: 'left', x: 188, y: 18, width: 44, fit: true }),
  ],
);

/** Ten treks at once: a row each, and what they come to. */
export const CanyonTenPrizeSkin = skin('CanyonTenPrizeSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: 0, right: 0, top: 0, bottom: 0, fillColor: 0x160c26, fillAlpha: 0.7 }),
  group('contentC', { width: 600, height: 890, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', msg: words.yourRewards21063, close: 'closeBtn' }),
    scroller('listSco', { x: 28, y: 54, width: 544, height: 674 }, [group('listG', { width: 544 })]),
    toggle('autoSkinBtn', { skinName: 'CheckBoxSkin', x: 42, y: 740, width: 46, height: 46 }),
    label('autoTxt', { ...text.quiet, msg: words.skipAnimation302592, x: 96, y: 750, width: 440, fit: true }),
    button('tenBtn', { skinName: 'CanyonMoreButtonSkin', msg: words.times20106, x: 46, y: 792 }),
    button('confirmBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, x: 314, y: 792, width: 240 }),
  ]),
]);

export const CanyonTenPrizeItemSkin = skin('CanyonTenPrizeItemSkin', { width: 530, height: 99 }, [
  group('group1', { width: 530, height: 96 }, [
    image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
    image('', { source: 'canyon_atlas_json.canyon_map1', x: 12, y: 14, width: 80, height: 58 }),
    label('titleTxt', { ...text.icon, size: 17, x: 8, y: 64, width: 88, fit: true }),
    image('binGo', { source: 'star_gold', x: 78, y: 4, width: 36, height: 36 }),
    prizeRow('prizeG1', { x: 116, y: 10, size: 0.7, gap: 5 }),
  ]),
  group('group0', { width: 530, height: 156, visible: false }, [
    image('', { source: 'row_chosen', left: 0, right: 0, top: 8, bottom: -4 }),
    image('', { source: 'band_gold', x: 135, y: -2, width: 260, height: 46 }),
    label('titleTxt0', { ...text.plate, size: 22, outlineColor: '#8a4310', x: 168, y: 5, width: 194, fit: true }),
    prizeRow('prizeG0', { x: 16, y: 62, size: 0.6, gap: 6 }),
  ]),
]);
