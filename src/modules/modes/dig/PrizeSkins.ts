import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { popup } from '#ui/kit/popup';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const art = (name: string): string => `treasure_atlas_json.treasure_${name}`;

/** What still lies on this layer. */
export const TreasurePrizePvSkin = popup('TreasurePrizePvSkin', words.rewardPreview21427, { width: 580, height: 610 }, [
  scroller('listSco', { x: 32, y: 58, width: 516, height: 522 }, [
    list('list', { layout: { kind: 'tile', columns: 2, gapX: 10, gapY: 10 } }),
  ]),
]);
export const TreasurePrizePvItemSkin = skin('TreasurePrizePvItemSkin', { width: 253, height: 92 }, [
  image('bg', { source: art('prizeBg2'), width: 253, height: 92 }),
  prizeRow('cellC', { x: 12, y: 14, size: 0.58 }),
  label('nameTxt', { ...text.row, size: 18, x: 84, y: 14, width: 158, fit: true }),
  label('leftTxt', { ...text.quiet, msg: words.left312252, size: 17, x: 84, y: 50, width: 78, fit: true }),
  label('numTxt', { ...text.count, size: 20, x: 160, y: 48, width: 80 }),
  image('maskbg', { source: 'panel_night', width: 253, height: 92, alpha: 0.55, takesTouch: false, visible: false }),
]);

/** All grand prizes and finds, by how deep they lie. */
export const TreasureAllPrizesPvSkin = popup(
  'TreasureAllPrizesPvSkin',
  words.rewardOverview312235,
  { width: 600, height: 920 },
  [
    group('tabs', { x: 28, y: 56, width: 546, height: 60, passThrough: true }, [
      button('tab0', { skinName: 'TabButtonSkin', x: 0, width: 132 }),
      button('tab1', { skinName: 'TabButtonSkin', x: 138, width: 132 }),
      button('tab2', { skinName: 'TabButtonSkin', x: 276, width: 132 }),
      button('tab3', { skinName: 'TabButtonSkin', x: 414, width: 132 }),
    ]),
    image('', { source: 'tab_rail', x: 22, y: 106, width: 556 }),
    image('', { source: 'treasure_light_jpg', x: 30, y: 124, width: 540, height: 196 }),
    image('', { source: 'plate_gold', x: 130, y: 134, width: 340, height: 44 }),
    label('titleTxt0', { ...text.plate, size: 20, x: 160, y: 142, width: 280, fit: true }),
    prizeRow('ultimatePrize', { centerX: 0, y: 204, size: 0.79, gap: 28 }),
    label('titleTxt1', { ...text.heading, size: 21, x: 40, y: 334, width: 520, align: 'center', fit: true }),
    scroller('floorSco', { x: 30, y: 368, width: 540, height: 522 }, [
      list('floorList', { layout: { kind: 'tile', columns: 2, gapX: 10, gapY: 10 } }),
    ]),
  ],
);
export const TreasureAllPrizesPvItemSkin = skin('TreasureAllPrizesPvItemSkin', { width: 265, height: 96 }, [
  image('', { source: 'panel_white', left: 0, right: 0, top: 0, bottom: 0 }),
  prizeRow('cellC', { x: 12, y: 11, size: 0.68 }),
  label('nameTxt', { ...text.row, size: 18, x: 96, y: 20, width: 158, fit: true }),
  label('numTxt', { ...text.quiet, size: 18, x: 96, y: 52, width: 158, fit: true }),
]);
