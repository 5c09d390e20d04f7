import * as words from '#data/words';
import { button, group, image, label, list, rect, scroller, skin } from '#engine/parts';
import type { PartOf } from '#engine/skin';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

/** A reward is a little smaller than a hero's head. */
export const PRIZE = 85 / 107;
const still = { takesTouch: false } as const;
const caption = { ...centred, size: 18, weight: 800, color: '#fffdf0' } as const;

/** Opens the filters; "down" while they are open. */
export const MissionFilterSkin = skin(
  'MissionFilterSkin',
  { width: 96, height: 52, states: { down: { bgImg: { source: 'btn_gold_s' } } } },
  [
    image('bgImg', { source: 'btn_blue_s', left: 0, right: 0, top: 3, height: 46 }),
    image('', { source: 'pic_filter', centerX: 0, y: 9, width: 30, height: 30 }),
  ],
);

/** A choice of the filters: a number of stars, or a word. */
export const MissionChoiceSkin = skin(
  'MissionChoiceSkin',
  {
    width: 80,
    height: 50,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', left: 0, right: 0, top: 4, height: 42 }),
    image('iconDisplay', { x: 42, y: 9, width: 28, height: 28 }),
    label('labelDisplay', { ...text.icon, size: 20, left: 8, right: 8, centerY: -1, fit: true }),
  ],
);

/** Its frame reaches round the fill. */
export const HeroMissionProgressSkin = skin('HeroMissionProgressSkin', { width: 146, height: 21 }, [
  image('', { source: 'bar_m', left: 0, right: -8, top: 0, height: 21 }),
  image('thumb', { source: 'bar_m_green', x: 4, y: 4, height: 13 }),
  label('labelDisplay', { ...text.bar, size: 14, left: 4, right: -4, centerY: 0, fit: true }),
]);

/** A note on the board: how hard, what to do, what it brings, and how far it is. */
export const HeroMissionItemSkin = skin('HeroMissionItemSkin', { width: 552, height: 124 }, [
  image('bgImg', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  group('missionC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
    image('starImg', { x: 6, y: 14, width: 92, height: 92, ...still }),
    label('titleTxt', { ...text.row, size: 20, x: 106, y: 14, width: 186, height: 54, valign: 'middle', ...still }),
    group('timeC', { x: 106, y: 78, width: 154, height: 30, ...still }, [
      image('', { source: 'hourglass2', x: -4, y: -3, width: 34, height: 34 }),
      label('timeTxt', { ...text.good, x: 34, y: 3, width: 110, fit: true }),
    ]),
    group('barC', { x: 102, y: 80, width: 154, height: 21, ...still }),
    button('suoOpenBtn', { skinName: 'IconButtonSkin', icon: 'sign_unlock', x: 258, y: 66, width: 50, height: 50 }),
    button('suoCloseBtn', { skinName: 'IconButtonSkin', icon: 'sign_lock', x: 258, y: 66, width: 50, height: 50 }),
    prizeRow('prizeC', { x: 308, y: 18, size: PRIZE }),
    button('startBtn', { skinName: 'ButtonBlueMSkin', msg: words.start21562, x: 406, y: 33, width: 134 }),
    button('finishBtn', { skinName: 'ButtonGreenMSkin', msg: words.complete21085, x: 406, y: 33, width: 134 }),
    button('freeBtn', { skinName: 'ButtonGreenMSkin', msg: words.free20017, x: 406, y: 54, width: 134 }),
    group('speedupC', { x: 406, y: 54, width: 134, height: 58 }, [
      image('', { source: 'btn_gold_m', left: 0, right: 0, top: 0, height: 58 }),
      label('', { ...caption, msg: words.speedUp21083, outline: 1.9, outlineColor: '#8a4310', x: 8, y: 5, width: 118 }),
      image('', { source: 'diamond', x: 30, y: 24, width: 26, height: 26 }),
      label('costTxt', {
        ...caption,
        size: 20,
        outline: 2,
        outlineColor: '#8a4310',
        x: 56,
        y: 25,
        width: 48,
        align: 'left',
      }),
    ]),
    button('removeBtn', { skinName: 'MissionCancelSkin', x: 494, y: 2 }),
  ]),
  group('vipC', { left: 0, right: 0, top: 0, bottom: 0, visible: false, ...still }, [
    image('', { source: 'row_plum', left: 0, right: 0, top: 0, bottom: -6 }),
    image('', { source: 'mark_lock', x: 34, y: 30, width: 64, height: 64 }),
    label('vipTxt', { ...text.gold, size: 28, x: 124, y: 42, width: 130, fit: true }),
    label('', { ...text.lightRow, msg: words.unlock21613, size: 22, x: 260, y: 47, width: 240, fit: true }),
    image('', { source: 'btn_next', x: 484, y: 36, width: 52, height: 52 }),
  ]),
]);
export const MissionCancelSkin = skin('MissionCancelSkin', { width: 52, height: 50 }, [
  image('', { source: 'btn_close_s', centerX: 0, centerY: 0, width: 42, height: 42 }),
]);

/** A way to get new missions: with a scroll, or for all with diamonds. */
const renew = <const Button extends string, const Count extends string>(
  id: Button,
  source: string,
  x: number,
  color: 'Blue' | 'Gold' | 'Purple',
  count: Count,
  msg: number,
) =>
  [
    image('', { source: 'panel_sunk', x, y: 0, width: 176, height: 130, ...still }),
    image('', { source, x: x + 18, y: 8, width: 58, height: 58, ...still }),
    label(count, { ...text.heading, ...centred, size: 23, x: x + 78, y: 24, width: 86 }),
    button(id, { skinName: `Button${color}MSkin`, msg, x: x + 12, y: 66, width: 152 }),
  ] as const;

const star = <const Id extends string>(id: Id, count: number, x: number): PartOf<Id, 'button'> =>
  button(id, { skinName: 'MissionChoiceSkin', icon: 'star_gold', label: `${count}    `, x });

const [frame, ...title] = windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.tavern20066 });

/** The tavern: its keeper, all that heroes are asked to do, and ways to hear of more. */
export const HeroMissionSkin = skin('HeroMissionSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 616, height: 1040, centerX: 0, centerY: 16, passThrough: true }, [
    frame,
    image('', { source: 'hero_mission_bg_jpg', x: 24, y: 24, width: 568, height: 210, ...still }),
    image('', { source: 'fade_bottom', x: 24, y: 174, width: 568, height: 60, alpha: 0.5, ...still }),
    image('', { source: 'line', x: 24, y: 231, width: 568, height: 5, ...still }),
    ...title,
    image('', { source: 'capsule_plum', x: 34, y: 190, width: 196, height: 36, ...still }),
    label('numTxt', { ...text.amount, ...centred, x: 42, y: 197, width: 180 }),
    image('', { source: 'capsule_plum', x: 300, y: 190, width: 282, height: 36, ...still }),
    label('ts_timeTxt', {
      ...text.light,
      msg: words.newMissionsIn190192,
      size: 17,
      x: 312,
      y: 199,
      width: 160,
      align: 'right',
      fit: true,
    }),
    label('timeTxt', { ...text.timer, x: 478, y: 198, width: 96, fit: true }),

    button('screenBtn', { skinName: 'MissionFilterSkin', x: 32, y: 244 }),
    button('shuoBtn', {
      skinName: 'IconButtonSkin',
      icon: 'btn_info',
      x: 140,
      y: 240,
      width: 60,
      height: 60,
      scaleX: 0.9,
      scaleY: 0.9,
    }),
    button('helpBtn', { skinName: 'HelpButtonSkin', x: 204, y: 240, scaleX: 0.9, scaleY: 0.9 }),
    button('getAllBtn', { skinName: 'ButtonGreenSSkin', msg: words.claimAll20118, x: 414, y: 247, width: 170 }),
    scroller('listSco', { x: 32, y: 302, width: 552, height: 570 }, [
      list('list', { layout: { kind: 'vertical', gap: 14 } }),
    ]),
    group('', { x: 30, y: 882, width: 556, height: 130, passThrough: true }, [
      ...renew('commRefreshBtn', 'prop11', 0, 'Blue', 'commTxt', words.use21079),
      ...renew('seniorRefreshBtn', 'prop12', 190, 'Purple', 'seniorTxt', words.use21079),
      ...renew('refreshBtn', 'diamond', 380, 'Gold', 'costTxt', words.refresh20099),
    ]),

    rect('closeScreenGp', { left: -400, right: -400, top: -700, bottom: -700, fillAlpha: 0, visible: false }),
    group('screenGp', { x: 30, y: 296, width: 540, height: 146, visible: false }, [
      image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: 0 }),
      group('starTab', { x: 18, y: 18, width: 504, height: 50 }, [
        star('', 3, 0),
        star('', 4, 84),
        star('', 5, 168),
        star('', 6, 252),
        star('', 7, 336),
        star('', 8, 420),
      ]),
      group('stateTab', { x: 18, y: 76, width: 504, height: 50 }, [
        button('', { skinName: 'MissionChoiceSkin', msg: words.done302290, x: 0, width: 248 }),
        button('', { skinName: 'MissionChoiceSkin', msg: words.notDone190096, x: 256, width: 244 }),
      ]),
    ]),
    group('shuomingGp', { x: 30, y: 300, width: 500, height: 170, visible: false, ...still }, [
      image('', { source: 'tip', left: 0, right: 0, top: 0, bottom: 0 }),
      label('shuoTxt', { ...text.body, x: 24, y: 18, width: 452, height: 52 }),
      label('shuoTxt0', { ...text.body, x: 24, y: 76, width: 452, height: 80 }),
    ]),
  ]),
]);
