import { numberBox } from '#core/parts';
import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { bar, rowFrame, windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { nothing, prizeRow } from '#ui/parts';

const still = { takesTouch: false } as const;
const rows = { layout: { kind: 'vertical', gap: 14 } } as const;

/** A great hall behind a window's title. */
const hall = (width: number, height: number) =>
  group('', { x: 24, y: 24, width, height, clips: true, ...still }, [
    image('', { source: 'tower_json.tower_b3', x: -36, y: 0, width: 640, height: 224 }),
    image('', { source: 'chest_gold', x: 408, y: 70, width: 70, height: 70 }),
    image('', { source: 'chest_purple', x: 480, y: 70, width: 70, height: 70 }),
    image('', { source: 'chest_red', x: 444, y: 126, width: 76, height: 76 }),
    image('', { source: 'fade_bottom', left: 0, right: 0, bottom: 0, height: 50, alpha: 0.5 }),
  ]);

/** Keys for diamonds. */
export const TowerBuySkin = popUpSkin('TowerBuySkin', { width: 520, height: 480, passThrough: true }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.purchase21030 }),
  image('', { source: 'glow', centerX: 0, y: 34, width: 280, height: 240, ...still }),
  image('', { source: 'base_yaoshi', centerX: 0, y: 62, width: 156, height: 156, ...still }),
  numberBox('numBox', { skinName: 'NumberBoxSkin', x: 80, y: 238 }),
  group('', { x: 145, y: 308, width: 230, height: 42, ...still }, [
    image('', { source: 'capsule', left: 10, right: 0, top: 2, height: 38 }),
    image('', { source: 'diamond', x: 0, y: 0, width: 42, height: 42 }),
    label('diamondTxt', { ...text.amount, ...centred, x: 46, y: 10, width: 172 }),
  ]),
  button('buyBtn', { skinName: 'ButtonGoldLSkin', msg: words.buy20037, centerX: 0, bottom: 38, width: 280 }),
]);

/** A hundred floors; its icon is the red point. */
export const TowerPrizeTabItemSkin = skin(
  'TowerPrizeTabItemSkin',
  {
    width: 128,
    height: 52,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', left: 0, right: 0, top: 5, height: 42 }),
    label('labelDisplay', { ...text.icon, size: 20, left: 10, right: 10, centerY: -1, fit: true }),
    image('dianImg', { source: 'dot', right: -2, top: -2 }),
  ],
);

/** What a champion's floor brings, and how far it is. */
export const TowerPrizeItemSkin = skin('TowerPrizeItemSkin', { width: 540, height: 146 }, [
  ...rowFrame('titleTxt'),
  prizeRow('prizeC', { x: 14, y: 56, size: 0.7, gap: 4 }),
  bar('bar', { x: 346, y: 10, width: 180, height: 28 }, 'gold'),
  button('getBtn', { skinName: 'ButtonGreenMSkin', x: 368, y: 66, width: 156 }),
  group('effC', { x: 446, y: 92, ...still }),
]);

const [frame, ...title] = windowFrame({ title: 'titleTxt', close: 'closeBtn' });

export const TowerPrizeSkin = popUpSkin('TowerPrizeSkin', { width: 608, height: 990, centerY: 14, passThrough: true }, [
  frame,
  hall(560, 224),
  ...title,
  scroller('tabSco', { x: 32, y: 258, width: 544, height: 56, policyX: 'auto', policyY: 'off' }, [
    group('tabC', { height: 56, passThrough: true, layout: { kind: 'horizontal', gap: 8 } }),
  ]),
  scroller('listSco', { x: 34, y: 322, width: 540, height: 546 }, [list('list', rows)]),
  button('onekeyBtn', { skinName: 'ButtonGoldLSkin', msg: words.claimAll20118, centerX: 0, bottom: 32, width: 300 }),
]);

/** A floor that somebody was the first to clear, with a gift for everybody. */
export const TowerRankPrizeItemSkin = skin('TowerRankPrizeItemSkin', { width: 540, height: 142 }, [
  ...rowFrame('titleTxt'),
  group('nameC', { x: 104, y: 58, width: 180, height: 34, ...still }, [
    label('nameTxt', { ...text.row, x: 0, y: 4, width: 180, fit: true }),
  ]),
  group('avatarC', { x: 16, y: 54, passThrough: true }),
  label('nameTxt0', { ...text.quiet, msg: words.nobodyYet190536, size: 20, x: 24, y: 78, width: 240, fit: true }),
  image('lookImg', { source: 'sign_search', x: 98, y: 89, width: 48, height: 48 }),
  label('desc', {
    name: 'lookdesc',
    ...text.quiet,
    color: '#2a5aa9',
    x: 150,
    y: 89,
    width: 126,
    height: 48,
    valign: 'middle',
    fit: true,
  }),
  prizeRow('prizeC', { x: 290, y: 56, size: 0.68, gap: 6 }),
]);

export const TowerRankPrizeSkin = popUpSkin(
  'TowerRankPrizeSkin',
  { width: 608, height: 940, centerY: 14, passThrough: true },
  [
    frame,
    hall(560, 224),
    ...title,
    scroller('listSco', { x: 34, y: 264, width: 540, height: 642 }, [list('list', rows)]),
  ],
);

/** When somebody cleared a floor. */
export const TowerRankItemSkin = skin('TowerRankItemSkin', { width: 460, height: 92 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('rankImg', { x: 12, y: 16, width: 60, height: 60 }),
  label('rankTxt', { ...text.number, ...centred, x: 8, y: 30, width: 68 }),
  group('avatarC', { x: 86, y: 9, passThrough: true }),
  label('nameTxt', { ...text.row, x: 174, y: 16, width: 270, fit: true }),
  label('timeTxt', { ...text.quiet, x: 174, y: 50, width: 270, fit: true }),
]);
export const TowerRankSkin = popUpSkin('TowerRankSkin', { width: 528, height: 640, passThrough: true }, [
  image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
  image('', { source: 'ribbon_blue_m', centerX: 0, top: -36 }),
  label('nameTxt', { ...text.title, outlineColor: '#184680', centerX: 0, top: -14, width: 290, fit: true }),
  scroller('listSco', { x: 34, y: 62, width: 460, height: 544 }, [list('list', rows)]),
  nothing('nothing', { centerX: 0, top: 200, titleMsg: words.nobodyYet190536, visible: false }),
]);

/** Somebody whose fight can be watched. */
export const TowerReplayItem = skin('TowerReplayItem', { width: 460, height: 100 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('', { source: 'base-cellNormal3', x: 10, y: 8, width: 84, height: 84, ...still }),
  image('headImg', { x: 19, y: 17, width: 66, height: 66, ...still }),
  label('levelTxt', { ...text.icon, x: 44, y: 68, width: 46, align: 'right' }),
  label('nameTxt', { ...text.row, size: 23, x: 108, y: 36, width: 244, fit: true }),
  iconButton('showBtn', 'btn_play', { x: 376, y: 18, width: 64, height: 64 }),
]);
export const TowerReplaySkin = popUpSkin('TowerReplaySkin', { width: 528, height: 560, passThrough: true }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.replays21216 }),
  scroller('listSco', { x: 34, y: 62, width: 460, height: 464 }, [group('rowC', { ...rows, width: 460 })]),
  nothing('nothing', { centerX: 0, top: 150, titleMsg: words.nobodyYet190536, visible: false }),
]);
