import * as words from '#data/words';
import { button, group, image, label, list, rect, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { popup } from '#ui/kit/popup';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const art = (name: string): string => `treasure_atlas_json.treasure_${name}`;
const screen = { width: 640, height: 1136 } as const;
const twoButtons = (y: number, sure: number) =>
  [
    button('cancelBtn', { skinName: 'ButtonBlueLSkin', msg: words.cancel20021, x: 62, y, width: 210 }),
    button('sureBtn', { skinName: 'ButtonGreenLSkin', msg: sure, x: 308, y, width: 210 }),
  ] as const;

/** Which prize shall lie on this layer? The chosen one stands in the light above the list. */
export const TreasureSetGrandPrizeSkin = popup(
  'TreasureSetGrandPrizeSkin',
  words.chooseTheGrandPrize312244,
  { width: 580, height: 900 },
  [
    image('', { source: 'treasure_light_jpg', x: 22, y: 22, width: 536, height: 268 }),
    image('', { source: art('slot'), x: 224, y: 78, width: 132, height: 138 }),
    prizeRow('grandG', { x: 237, y: 91, size: 0.9813 }),
    image('addImg', { source: art('addPrize'), x: 239, y: 93, width: 102, height: 102 }),
    group('effectC', { x: 237, y: 91, takesTouch: false, childrenTakeTouch: false }),
    label('descTxt', {
      ...text.body,
      size: 19,
      x: 44,
      y: 304,
      width: 492,
      height: 52,
      align: 'center',
      lineSpacing: 3,
    }),
    image('', { source: 'panel_sunk', x: 34, y: 362, width: 512, height: 408 }),
    scroller('listSco', { x: 42, y: 372, width: 496, height: 388 }, [
      list('list', { layout: { kind: 'tile', columns: 4, gapX: 8, gapY: 10 } }),
    ]),
    ...twoButtons(790, words.ok20020),
  ],
);

/** A prize of the list: how often it can still be chosen, or from which layer on. */
export const TreasureSetCellSkin = skin('TreasureSetCellSkin', { width: 118, height: 120 }, [
  image('bgImg', { source: 'panel_white', left: 0, right: 0, top: 0, bottom: 0 }),
  prizeRow('cellC', { x: 17, y: 8, size: 0.78 }),
  image('getImg', { source: art('Get'), x: 17, y: 8, width: 84, height: 84, takesTouch: false, visible: false }),
  image('suoBg', { source: 'mark_lock', x: 39, y: 26, width: 42, height: 42, takesTouch: false, visible: false }),
  label('numTxt', { ...text.quiet, size: 19, x: 6, y: 93, width: 106, align: 'center', fit: true }),
]);

/** What this layer has given, and the way down. */
export const TreasureNextSkin = popup('TreasureNextSkin', words.nextLayer312246, { width: 580, height: 640 }, [
  label('desc', {
    ...text.body,
    msg: words.readyToDigDeeper312247,
    x: 44,
    y: 66,
    width: 492,
    align: 'center',
    lineSpacing: 3,
  }),
  image('', { source: 'band_gold', x: 140, y: 134, width: 300, height: 46 }),
  label('titleTxt0', { ...text.plate, size: 22, outlineColor: '#8a4310', x: 176, y: 141, width: 228, fit: true }),
  group('tipC', { x: 40, y: 188, width: 500, height: 56, takesTouch: false }, [
    label('desc0', { ...text.short, size: 18, x: 0, y: 2, width: 500, align: 'center', lineSpacing: 2 }),
  ]),
  prizeRow('PrizeC', { centerX: 0, y: 250, size: 0.8, gap: 12, columns: 5 }),
  ...twoButtons(532, words.nextLayer312246),
]);

export const TreasureLastTipSkin = skin('TreasureLastTipSkin', screen, [
  rect('bgImg', { left: 0, right: 0, top: 0, bottom: 0, fillColor: 0x160c26, fillAlpha: 0.68 }),
  group('group', { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false }, [
    image('', { source: 'glow', centerX: 0, centerY: -150, width: 420, height: 420, takesTouch: false }),
    image('', { source: art('brick3'), centerX: 0, centerY: -160, width: 184, height: 184, takesTouch: false }),
    group('', { centerX: 0, centerY: 60, width: 540, height: 190, takesTouch: false }, [
      image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: -6 }),
      label('desc', { ...text.heading, size: 22, x: 34, width: 472, centerY: 0, align: 'center', lineSpacing: 6 }),
    ]),
  ]),
  closeHint('closehint', { bottom: 56 }),
]);
