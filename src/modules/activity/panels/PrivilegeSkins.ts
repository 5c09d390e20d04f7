import * as words from '#data/words';
import { button, group, image, label, list, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { panelSize, timeLeft } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';

/** How long, and for how much; below it what that would cost elsewhere. */
const term = <const B extends string, const E extends string, const P extends string>(
  buy: B,
  exp: E,
  price: P,
  place: { left: number } | { right: number },
) =>
  group('', { ...place, bottom: 10, width: 272, height: 132, passThrough: true }, [
    button(buy, { skinName: 'TermButtonSkin', left: 4, right: 4, top: 0 }),
    label(price, { ...text.light, size: 17, color: '#cdbde6', x: 12, y: 98, width: 92, align: 'center', fit: true }),
    image('', { source: 'line', x: 30, y: 108, width: 56 }),
    label(exp, { ...text.gold, size: 18, x: 108, y: 97, width: 156, align: 'center', fit: true }),
  ]);

/** What perks add to this week's event, what they add to all, and how long they can be had for. */
export const PrivilegeBuyPanelSkin = skin('PrivilegeBuyPanelSkin', panelSize, [
  group('', { left: 0, right: 0, top: 0, height: 190, clips: true }, [image('bg0', {})]),
  image('labImg1', { x: 12, y: 12 }),
  image('labImg2', { x: 12, y: 60 }),
  label('titleTxt', {
    ...text.plate,
    msg: words.eventPerks302551,
    size: 30,
    outline: 3,
    align: 'left',
    x: 22,
    y: 18,
    width: 290,
    fit: true,
  }),
  label('desc', {
    ...text.light,
    size: 18,
    outline: 1.6,
    outlineColor: '#3b2147',
    x: 22,
    y: 60,
    width: 272,
    height: 72,
    lineSpacing: 2,
  }),
  timeLeft('desc2', { x: 18, y: 142 }, 'timeC'),
  button('shuoBtn', { skinName: 'HelpButtonSkin', right: 10, top: 10 }),
  image('', { source: 'tabs_strip', left: 0, right: 0, top: 190, height: 104 }),
  label('desc0', { ...text.gold, x: 22, top: 206, width: 320, fit: true }),
  group('restG', { x: 22, top: 244, width: 330, height: 34 }, [
    image('', { source: 'capsule', left: 0, right: 0, top: 0, height: 34 }),
    label('desc1', { ...text.light, size: 18, left: 14, right: 14, centerY: 0, fit: true }),
  ]),
  prizeRow('currentG', { right: 24, top: 201, size: 0.75 }),
  list('prizeList', {
    left: 8,
    top: 304,
    width: 560,
    bottom: 166,
    virtual: false,
    layout: { kind: 'tile', columns: 2, gapX: 8, gapY: 8 },
  }),
  group('', { left: 0, right: 0, bottom: 0, height: 158, clips: true, takesTouch: false }, [
    image('', { source: 'panel_night', left: -12, right: -12, top: 0, bottom: -12 }),
  ]),
  term('buyBtn', 'desc4', 'desc5', { left: 12 }),
  term('buyBtn0', 'desc3', 'desc6', { right: 12 }),
]);

/** An event, and what perks add to it. */
export const PrivilegeBuyItemSkin = skin('PrivilegeBuyItemSkin', { width: 276, height: 136 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  image('', { source: 'row_head', left: 5, right: 5, top: 5, height: 36 }),
  label('titleTxt', { ...text.row, size: 19, x: 16, y: 11, width: 244, align: 'center', fit: true }),
  prizeRow('prizeG', { centerX: 0, centerY: 17, size: 0.65 }),
]);

/** How many days, for what price. */
export const TermButtonSkin = skin(
  'TermButtonSkin',
  {
    width: 264,
    height: 88,
    states: {
      down: { bgImg: { source: 'btn_gold_l_down' } },
      disabled: { bgImg: { source: 'btn_grey_l' }, labelDisplay: { outlineColor: '#5a5166' } },
    },
  },
  [
    image('bgImg', { source: 'btn_gold_l', left: 0, right: 0, top: 0, bottom: 0 }),
    label('pricetxt', { ...text.icon, size: 19, outlineColor: '#8a4310', left: 18, right: 18, top: 9, fit: true }),
    label('labelDisplay', {
      ...text.title,
      size: 30,
      outlineColor: '#8a4310',
      left: 18,
      right: 18,
      top: 32,
      fit: true,
    }),
    image('iconDisplay', { right: -6, top: -8 }),
  ],
);
