import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import type { PartOf } from '#engine/skin';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';
import { PRIZE } from './MissionSkins';

const still = { takesTouch: false } as const;
const whole = { x: 0, y: 0, width: 108, height: 108 } as const;

const head = [
  image('gridImg', { source: 'base-cellNormal1', ...whole }),
  image('headImg', { x: 12, y: 12, width: 84, height: 84 }),
  image('starImg', whole),
  image('elementImg', { x: 4, y: 4, width: 34, height: 34 }),
  image('professionImg', { x: 72, y: 34, width: 32, height: 32 }),
  label('levelTxt', { ...text.count, size: 20, x: 40, y: 7, width: 58 }),
] as const;

/** A hero to choose, with a tick when away or chosen. */
export const HeroHeadItem2Skin = skin('HeroHeadItem2Skin', { width: 108, height: 108 }, [
  ...head,
  group('gotC', { ...whole, visible: false, ...still }, [
    image('', { source: 'cell_shade', ...whole }),
    image('', { source: 'mark_check', x: 26, y: 26 }),
  ]),
]);

/** A place for a hero on the way. */
export const HeroMisSelectItemSkin = skin('HeroMisSelectItemSkin', { width: 108, height: 108 }, [
  ...head,
  image('addImg', { source: 'mark_plus', x: 54, y: 54, originX: 24, originY: 24, width: 48, height: 48 }),
]);

/** What somebody in the team has to be. */
export const HMConditionItemSkin = skin('HMConditionItemSkin', { width: 62, height: 62 }, [
  image('', { source: 'round_purple', x: 0, y: 0, width: 62, height: 62 }),
  image('starBg', { source: 'star_gold', x: 7, y: 5, width: 48, height: 48 }),
  label('starTxt', { ...text.icon, size: 20, x: 6, y: 19, width: 50 }),
  image('iconImg', { x: 10, y: 8, width: 42, height: 42 }),
  image('gouImg', { source: 'mark_check', x: 32, y: 30, width: 38, height: 38 }),
]);

const element = <const Id extends string>(id: Id, number: number): PartOf<Id, 'button'> =>
  button(id, { skinName: 'MissionElementSkin', icon: `element_${number}`, x: (number - 1) * 74 });
export const MissionElementSkin = skin(
  'MissionElementSkin',
  { width: 68, height: 50, states: { down: { bgImg: { source: 'pill_on' } } } },
  [
    image('bgImg', { source: 'pill_off', left: 0, right: 0, top: 4, height: 42 }),
    image('iconDisplay', { x: 15, y: 6, width: 38, height: 38 }),
  ],
);

const [frame, ...title] = windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.sendHeroes190154 });

/** Who goes: the places with what is asked for above them, and all heroes below. */
export const HeroDoMissionSkin = skin('HeroDoMissionSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 616, height: 1010, centerX: 0, centerY: 14, passThrough: true }, [
    frame,
    image('', { source: 'panel_night', x: 26, y: 26, width: 564, height: 404, ...still }),
    image('', { source: 'glow', x: 70, y: 130, width: 476, height: 260, alpha: 0.35, ...still }),
    ...title,
    group('timeC', { x: 48, y: 62, width: 190, height: 86, ...still }, [
      image('', { source: 'hourglass2', x: 0, y: 18, width: 56, height: 56 }),
      label('ts_timeTxt', { ...text.light, msg: words.time190197, size: 18, x: 62, y: 18, width: 120, fit: true }),
      label('timeTxt', { ...text.timer, size: 24, x: 62, y: 42, width: 124, fit: true }),
    ]),
    group('conditionC', {
      x: 214,
      y: 72,
      width: 250,
      height: 62,
      layout: { kind: 'horizontal', gap: 10, pack: 'center' },
    }),
    prizeRow('prizeC', { x: 480, y: 60, size: PRIZE }),
    image('', { source: 'line_dark', x: 50, y: 162, width: 516, ...still }),
    group('slotC', {
      x: 30,
      y: 184,
      width: 556,
      height: 108,
      passThrough: true,
      layout: { kind: 'horizontal', gap: 4, pack: 'center' },
    }),
    button('onekeyBtn', {
      skinName: 'ButtonBlueMSkin',
      msg: words.autoFill21470,
      x: 52,
      y: 328,
      width: 196,
      height: 72,
    }),
    button('startBtn', { skinName: 'ButtonGoldLSkin', msg: words.start21562, x: 264, y: 324, width: 300, height: 80 }),

    group('zhenyingG', { x: 89, y: 440, width: 438, height: 50, passThrough: true }, [
      element('', 1),
      element('', 2),
      element('', 3),
      element('', 4),
      element('', 5),
      element('', 6),
    ]),
    image('', { source: 'panel_sunk', x: 22, y: 496, width: 572, height: 488, ...still }),
    scroller('listSco', { x: 28, y: 504, width: 560, height: 472 }, [
      list('list', { layout: { kind: 'tile', columns: 5, gapX: 5, gapY: 5 } }),
    ]),
  ]),
]);
