import * as words from '#data/words';
import { type Part, button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { timeLeft, whole } from '#ui/offers/pieces';

const screen = { width: 640, height: 1136 };

/** A fair fills the screen: its view, its title, the panel of the chosen stall, and the stalls along the lower edge. */
const fair = <const P extends readonly Part[]>(view: string, msg: number, tabs: P, list: 'tabBar' | 'cellList1') =>
  [
    image('bgImg', { source: view, left: 0, right: 0, bottom: -120, height: 1400 }),
    image('', { source: 'ribbon_red_m', centerX: 0, top: 14 }),
    image('titleImg', { centerX: 0, top: 20 }),
    label('titleTxt', { ...text.title, msg, centerX: 0, top: 36, width: 290, fit: true }),
    timeLeft('timeTxt', { centerX: 0, top: 92 }),
    group('childGroup', { left: 32, right: 32, top: 146, bottom: 116, passThrough: true }),
    image('', { source: 'bar_bottom', left: -20, right: -20, bottom: -8, height: 108 }),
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
      tab('btn1', 'act_1003', words.treasurePack190182),
      tab('btn2', 'act_2022', words.tasks20048),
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

const day = <const Id extends string>(id: Id, x: number, y: number, width = 176) =>
  group(id, { x, y, width, height: 188 });

/** Seven days, seven gifts; the last is the largest. The fair shows above them. */
export const WinterNounSignPanelSkin = skin('WinterNounSignPanelSkin', { width: 576, height: 874 }, [
  group('', { left: 0, right: 0, bottom: 0, height: 748, passThrough: true }, [
    image('', { source: 'frame_card_dark', ...whole, bottom: -6 }),
    image('', { source: 'band_blue', left: 60, right: 60, top: -18 }),
    label('descTxt', {
      ...text.title,
      size: 20,
      outline: 2.4,
      outlineColor: '#12386e',
      msg: words.winterFair302581,
      left: 100,
      right: 100,
      top: -7,
      fit: true,
    }),
    day('day1', 16, 42),
    day('day2', 200, 42),
    day('day3', 384, 42),
    day('day4', 16, 240),
    day('day5', 200, 240),
    day('day6', 384, 240),
    day('day7', 16, 438, 544),
    label('tipsTxt', { ...text.light, size: 17, x: 24, bottom: 48, width: 190, align: 'center' }),
    button('getBtn', { skinName: 'ButtonGreenLSkin', msg: words.checkIn20197, right: 24, bottom: 24, width: 320 }),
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
      done: { bg: { source: 'row_done' }, checkImg: { visible: true } },
    },
  },
  [
    image('bg', { source: 'row_paper', ...whole, bottom: -4 }),
    image('glowImg', { source: 'glow', centerX: 0, y: 20, width: 220, height: 170, visible: false }),
    label('dayTxt', { ...text.row, left: 10, right: 10, top: 14, align: 'center', fit: true }),
    group('prizeG', { centerX: 0, top: 48, layout: { kind: 'horizontal', gap: 12 } }),
    image('checkImg', { source: 'mark_check', right: 8, bottom: 10, visible: false }),
  ],
);
