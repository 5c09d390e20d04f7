import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { banner, chamber, panelSize } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';
import { plainChangeBox } from './parts';

const rows = { layout: { kind: 'vertical', gap: 10, paddingTop: 4, paddingBottom: 10 } } as const;
/** A view of the event, across the window. */
const view = image('bg', { left: 30, right: 30, top: 46, height: 166 });

/** Where the stamps of an event are found. */
export const BaseActChangePropHelpSkin = windowSkin('BaseActChangePropHelpSkin', { width: 560, height: 692 }, [
  view,
  image('propIcon', { x: 60, y: 81, width: 96, height: 96 }),
  scroller('cellScroller1', { left: 30, right: 30, top: 220, bottom: 28 }, [list('cellList1', rows)]),
]);
export const BaseActChangePropCItemSkin = skin('BaseActChangePropCItemSkin', { width: 500, height: 74 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  label('titleTxt', { ...text.row, x: 20, width: 320, top: 6, height: 62, valign: 'middle' }),
  button('gotoBtn', { skinName: 'ButtonBlueSSkin', msg: words.go20183, right: 12, centerY: 0, width: 130 }),
]);

/** All that one chest can be exchanged for. */
export const BaseActChangePropASkin = windowSkin(
  'BaseActChangePropASkin',
  { width: 580, height: 720, titleMsg: words.chestExchange302539 },
  [
    view,
    group('', { x: 46, y: 60, width: 136, height: 46 }, [
      image('', { source: 'capsule', left: 12, right: 0, top: 4, height: 38 }),
      image('propIcon', { x: -2, y: -2, width: 50, height: 50 }),
      label('propNum', { ...text.amount, x: 48, y: 12, width: 80, align: 'center', fit: true }),
    ]),
    image('icon', { x: 44, y: 134, width: 48, height: 48 }),
    label('descTxt', {
      ...text.light,
      size: 19,
      outline: 1.8,
      outlineColor: '#3b2147',
      x: 100,
      y: 112,
      width: 152,
      height: 92,
      valign: 'middle',
      fit: true,
    }),
    scroller('cellScroller1', { left: 30, right: 30, top: 220, bottom: 28 }, [list('cellList1', rows)]),
  ],
);
export const BaseActChangePropAItemSkin = skin('BaseActChangePropAItemSkin', { width: 520, height: 124 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  prizeRow('costC', { x: 15, y: 14, size: 0.9 }),
  image('', { source: 'arrow_to', x: 120, y: 42, width: 38, height: 38 }),
  prizeRow('prizeC', { x: 166, y: 14, size: 0.9 }),
  label('propTxt', { ...text.row, size: 18, x: 272, y: 12, width: 236, height: 44, valign: 'middle' }),
  image('icon', { x: 270, y: 68, width: 38, height: 38 }),
  label('numTxt', { ...text.number, size: 20, x: 310, y: 76, width: 60, fit: true }),
  button('exchangeBtn', { skinName: 'ButtonGreenSSkin', msg: words.exchange21481, x: 376, y: 62, width: 132 }),
]);

/** Two chests to choose from. */
export const BaseActChangePropBSkin = windowSkin(
  'BaseActChangePropBSkin',
  { width: 460, height: 300, titleMsg: words.chooseAChest302540 },
  [
    button('btn1', { skinName: 'IconButtonSkin', icon: 'chest_gold', x: 70, y: 90, width: 140, height: 130 }),
    button('btn2', { skinName: 'IconButtonSkin', icon: 'chest_purple', x: 250, y: 90, width: 140, height: 130 }),
  ],
);

/** The five chests without what they offer. */
export const ChangePropPanelSkin = skin('ChangePropPanelSkin', panelSize, [
  ...banner(),
  ...chamber([
    image('bg2', { left: 0, top: 0, width: 576, height: 562 }),
    plainChangeBox('box5', { x: 218, y: 50 }),
    plainChangeBox('box1', { x: 33, y: 116 }),
    plainChangeBox('box2', { x: 403, y: 116 }),
    plainChangeBox('box3', { x: 109, y: 352 }),
    plainChangeBox('box4', { x: 327, y: 352 }),
  ]),
  label('resNumtxt', { ...text.amount, x: 20, y: 206, width: 120 }),
  button('helpBtn2', { skinName: 'PlusButtonSkin', x: 146, y: 199, scaleX: 0.92, scaleY: 0.92 }),
  button('helpBtn', { skinName: 'HelpButtonSkin', right: 14, top: 198 }),
]);
export const ChangeBoxSkin = skin('ChangeBoxSkin', { width: 140, height: 116 }, [
  image('boxImg', { source: 'act_baoxiang1', centerX: 0, bottom: 0 }),
  image('dianImg', { source: 'dot', x: 106, y: 2 }),
]);
