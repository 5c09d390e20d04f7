import * as words from '#data/words';
import { button, image, label, list, scroller, skin } from '#engine/parts';
import { bar } from '#ui/kit/pieces';
import { popup } from '#ui/kit/popup';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const art = (name: string): string => `treasure_atlas_json.treasure_${name}`;

/** A picture with the time that is left, and the rows below it. */
const offers = (name: string, title: number, picture: string) =>
  popup(name, title, { width: 600, height: 930 }, [
    image('labImg', { source: art(picture), x: 22, y: 22, width: 556, height: 190 }),
    image('', { source: 'capsule_clear', x: 36, y: 164, width: 190, height: 34 }),
    image('', { source: 'hourglass2', x: 42, y: 164, width: 32, height: 32 }),
    label('timeTxt', { ...text.timer, x: 78, y: 170, width: 140, align: 'center', fit: true }),
    scroller('listSco', { x: 30, y: 224, width: 540, height: 680 }, [
      list('list', { layout: { kind: 'vertical', gap: 12 } }),
    ]),
  ]);
export const TreasureMissionSkin = offers('TreasureMissionSkin', words.tasks312218, 'lab1');
export const TreasureGiftSkin = offers('TreasureGiftSkin', words.giftPacks312219, 'lab2');

export const TreasureMissionItemSkin = skin('TreasureMissionItemSkin', { width: 540, height: 120 }, [
  image('bgImg', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  label('descTxt', { ...text.row, size: 19, x: 20, y: 13, width: 204, height: 56, valign: 'middle', wordWrap: true }),
  bar('bar', { x: 18, y: 74, width: 200 }),
  prizeRow('prizeC', { x: 228, y: 22, size: 0.7 }),
  button('getBtn', { skinName: 'ButtonGreenMSkin', msg: words.claim20088, x: 394, y: 31, width: 130 }),
  image('gotImg', { source: art('got'), x: 388, y: 28, width: 142, height: 64, takesTouch: false, visible: false }),
]);

/** A pack for money; what is paid stands on the button. */
export const TreasureGiftItemSkin = skin('TreasureGiftItemSkin', { width: 540, height: 146 }, [
  image('bgImg', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  image('', { source: 'row_head', left: 5, right: 5, top: 5, height: 38 }),
  label('limitTxt', { ...text.row, size: 19, x: 20, y: 14, width: 230, fit: true }),
  label('desc', { ...text.good, size: 18, x: 262, y: 15, width: 260, align: 'right', fit: true }),
  prizeRow('prizeC', { x: 18, y: 60, size: 0.58, gap: 8 }),
  button('buyBtn', { skinName: 'ButtonGoldLSkin', x: 376, y: 49, width: 148 }),
  label('pricetxt', { ...text.hint, size: 15, x: 376, y: 122, width: 148, align: 'center', fit: true }),
]);
