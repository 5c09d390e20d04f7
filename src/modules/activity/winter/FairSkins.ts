import * as words from '#data/words';
import { type Part, button, group, image, label, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { timeLeft, whole } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';

const screen = { width: 640, height: 1136 };

/** A fair fills the screen: its view, its title, the panel of the chosen stall, and the stalls along the lower edge. */
const fair = <const P extends readonly Part[]>(view: string, msg: number, tabs: P, list: 'tabBar' | 'cellList1') =>
  [
    image('bgImg', { source: view, left: 0, right: 0, centerY: 0, height: 1400 }),
    image('', { source: 'ribbon_red_m', centerX: 0, top: 14 }),
    image('titleImg', { centerX: 0, top: 20 }),
    label('titleTxt', { ...text.title, msg, centerX: 0, top: 36, width: 290, fit: true }),
    timeLeft('timeTxt', { centerX: 0, top: 92 }),
    group('childGroup', { left: 32, right: 32, top: 146, bottom: 116, passThrough: true }),
    image('barImg', { source: 'bar_bottom', left: -20, right: -20, bottom: -8, height: 108 }),
    button('backBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 14, bottom: 18, width: 130 }),
    group(list, { x: 170, bottom: 0, height: 104, layout: { kind: 'horizontal', gap: 24 } }, tabs),
  ] as const;

const tab = <const Id extends string>(id: Id, icon: string, msg: number) =>
  button(id, { skinName: 'FairTabSkin', icon, msg });

export const WinterNounMainSkin = skin(
  'WinterNounMainSkin',
  screen,
  fair(
    'festival_bg_jpg',
    words.winterFair302581,
    [
      tab('btn1', 'act_101', words.checkIn20197),
      tab('btn2', 'act_7001', words.exchange21481),
      tab('btn3', 'act_1003', words.treasurePack190182),
    ],
    'tabBar',
  ),
);
export const NewYearsDaySkin = skin(
  'NewYearsDaySkin',
  screen,
  fair(
    'newYear_bg_jpg',
    words.newYearFair302574,
    [
      tab('btn1', 'act_2022', words.tasks20048),
      tab('btn2', 'act_3075', words.newYearPack419603),
      tab('btn3', 'act_6013', words.market20065),
    ],
    'cellList1',
  ),
);

export const FairTabSkin = skin(
  'FairTabSkin',
  {
    width: 128,
    height: 104,
    states: { down: { bgImg: { visible: true }, iconDisplay: { y: -12, width: 78, height: 78 } } },
  },
  [
    image('bgImg', { source: 'bar_bottom_on', left: 0, right: 0, top: -18, bottom: -6, visible: false }),
    image('iconDisplay', { centerX: 0, y: 6, width: 64, height: 64 }),
    label('labelDisplay', { ...text.icon, x: 4, y: 72, width: 120, fit: true }),
    image('dianImg', { source: 'dot', right: 14, top: 0, visible: false }),
  ],
);

/** The sheet that a fair's panels are written on; the fair shows above it. */
const sheet = <const P extends readonly Part[]>(titleMsg: number, inside: P) =>
  group('', { left: 0, right: 0, bottom: 0, height: 748, passThrough: true }, [
    image('', { source: 'frame_card_dark', ...whole, bottom: -6 }),
    image('', { source: 'band_blue', left: 60, right: 60, top: -18 }),
    label('', {
      ...text.title,
      size: 22,
      outline: 2.6,
      outlineColor: '#12386e',
      msg: titleMsg,
      left: 100,
      right: 100,
      top: -8,
      fit: true,
    }),
    ...inside,
  ]);
const panel = { width: 576, height: 874 } as const;

const day = <const Id extends string>(id: Id, x: number, y: number, width = 176) =>
  group(id, { x, y, width, height: 188 });

/** Seven days, seven gifts; the last is the largest. */
export const WinterNounSignPanelSkin = skin('WinterNounSignPanelSkin', panel, [
  sheet(words.sevenWarmGifts413450, [
    day('day1', 16, 42),
    day('day2', 200, 42),
    day('day3', 384, 42),
    day('day4', 16, 240),
    day('day5', 200, 240),
    day('day6', 384, 240),
    day('day7', 16, 438, 544),
    label('descTxt', {
      ...text.light,
      size: 17,
      x: 24,
      bottom: 22,
      width: 216,
      height: 84,
      valign: 'middle',
      fit: true,
    }),
    button('getBtn', { skinName: 'ButtonGreenLSkin', msg: words.checkIn20197, right: 24, bottom: 24, width: 300 }),
  ]),
]);

/** A day's gift as a snowed-in parcel. States: "ready" and "done". */
export const WinterNounSignItemSkin = skin(
  'WinterNounSignItemSkin',
  {
    width: 176,
    height: 188,
    states: {
      ready: { bg: { source: 'row_first' }, glowImg: { visible: true } },
      done: { bg: { source: 'row_done' } },
    },
  },
  [
    image('bg', { source: 'row_paper', ...whole, bottom: -4 }),
    image('glowImg', { source: 'glow', centerX: 0, y: 20, width: 220, height: 170, visible: false }),
    label('dayTxt', { ...text.row, left: 10, right: 10, top: 14, align: 'center', fit: true }),
    prizeRow('prizeC', { centerX: 0, top: 50, size: 0.98, gap: 12 }),
  ],
);

/** What is held of the one thing that the stall takes stands above its goods. */
export const WinterNounExchangePanelSkin = skin('WinterNounExchangePanelSkin', panel, [
  sheet(words.gingerbreadStall413451, [
    label('descTxt', { ...text.light, size: 18, x: 24, top: 34, width: 352, height: 58, valign: 'middle' }),
    group('', { right: 20, top: 40, width: 168, height: 46, takesTouch: false }, [
      image('', { source: 'capsule', left: 14, right: 0, top: 4, height: 38 }),
      image('coinImg', { x: 0, y: 0, width: 46, height: 46 }),
      label('coinTxt', { ...text.amount, left: 50, right: 16, top: 12, align: 'center', fit: true }),
    ]),
    scroller('cellScroller1', { left: 16, right: 16, top: 102, bottom: 16 }, [
      group('cellList1', { layout: { kind: 'tile', columns: 3, gapX: 8, gapY: 10, paddingBottom: 6 } }),
    ]),
  ]),
]);

/** State "done": all of it is taken. */
export const WinterNounExchangeItemSkin = skin(
  'WinterNounExchangeItemSkin',
  { width: 176, height: 300, states: { done: { bg: { source: 'row_done' } } } },
  [
    image('bg', { source: 'row_paper', ...whole, bottom: -4 }),
    label('nameTxt', {
      ...text.row,
      size: 19,
      left: 10,
      right: 10,
      top: 12,
      height: 48,
      align: 'center',
      valign: 'middle',
      lineSpacing: -2,
      fit: true,
    }),
    prizeRow('prizeC', { centerX: 0, top: 74, size: 0.89 }),
    label('limitTxt', { ...text.quiet, size: 17, left: 8, right: 8, top: 188, align: 'center', fit: true }),
    button('buyBtn', { skinName: 'CostButtonSkin', centerX: 0, bottom: 18, width: 152 }),
  ],
);

export const WinterNounPackPanelSkin = skin('WinterNounPackPanelSkin', panel, [
  sheet(words.firesidePacks413452, [
    scroller('cellScroller1', { left: 16, right: 16, top: 42, bottom: 16 }, [
      group('cellList1', { layout: { kind: 'vertical', gap: 12, paddingBottom: 6 } }),
    ]),
  ]),
]);

/** A pack for money. State "first": the one that stands out. */
export const WinterNounPackItemSkin = skin(
  'WinterNounPackItemSkin',
  {
    width: 544,
    height: 216,
    states: { first: { bg: { source: 'row_first' }, headImg: { source: 'row_head_ready' } } },
  },
  [
    image('bg', { source: 'row_paper', ...whole, bottom: -4 }),
    image('headImg', { source: 'row_head', left: 5, right: 5, top: 5, height: 42 }),
    label('titleTxt', { ...text.heading, size: 23, x: 20, y: 11, width: 300, fit: true }),
    label('vipTxt', { ...text.number, size: 18, right: 20, top: 15, width: 190, align: 'right', fit: true }),
    prizeRow('prizeC', { x: 18, y: 82, size: 0.897, gap: 8 }),
    label('limitTxt', { ...text.quiet, right: 14, top: 74, width: 184, align: 'center', fit: true }),
    button('buyBtn', { skinName: 'OfferButtonSkin', right: 14, top: 104, width: 184 }),
  ],
);
