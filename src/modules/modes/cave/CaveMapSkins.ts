import * as words from '#data/words';
import { button, component, group, image, label, progress, rect, scroller, skin, toggle } from '#engine/parts';
import { dimmer } from '#ui/kit/pieces';
import { signButton } from '#ui/kit/SignButtons';
import { text } from '#ui/kit/text';

const art = (name: string): string => `moku_atlas_json.moku_${name}`;
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

export const MokuRankButtonSkin = signButton('MokuRankButtonSkin', art('rank'), 104);

/** Potions that heal the wounded; the label is how many are left. */
export const MokuPotionButtonSkin = skin(
  'MokuPotionButtonSkin',
  { width: 108, height: 108, states: { down: { picImg: { y: 14 } } } },
  [
    image('', { source: 'btn_red_square', ...whole }),
    image('picImg', { source: art('tlico'), x: 16, y: 8, width: 76, height: 76 }),
    image('', { source: 'capsule_plum', x: 28, y: 74, width: 74, height: 28 }),
    label('labelDisplay', { ...text.count, size: 21, align: 'center', x: 34, y: 74, width: 62, fit: true }),
    image('iconDisplay', { right: -6, top: -8 }),
  ],
);

const socket = (at: number) =>
  image('', { source: 'cell_empty', x: 10 + at * 63.6, y: 6, width: 58, height: 58, alpha: 0.5 });

/** A map of the cave. Its roof is 90 high, and the lowest 200 of the picture lie behind the team. */
export const MokuGuankaSkin = skin('MokuGuankaSkin', { width: 640, height: 1136 }, [
  rect('', { ...whole, fillColor: 0x1c1030 }),
  scroller('mapSco', { ...whole, bounces: false }, [
    group('mapG', { width: 640, height: 1870 }, [
      image('bgImg', { width: 640, height: 1870 }),
      group('pointG', { y: 90, width: 640, height: 1780, passThrough: true }),
    ]),
  ]),
  image('', { source: 'fade_top', left: 0, right: 0, top: 0, height: 120, alpha: 0.55, takesTouch: false }),
  button('shuoBtn', { skinName: 'InfoButtonSkin', x: 14, y: 14 }),
  group('stepG', { right: 14, top: 12, width: 168, height: 76 }, [
    image('', { source: 'capsule_plum', left: 26, right: 0, top: 14, height: 48 }),
    image('', { source: art('steps'), x: -8, y: -8, width: 90, height: 90 }),
    label('stepTxt', { ...text.gold, size: 36, align: 'center', x: 76, y: 15, width: 82, fit: true }),
  ]),
  group('extraShopG', { right: 10, top: 6, width: 96, height: 96, visible: false }, [
    image('', { source: art('shop'), width: 96, height: 96 }),
    image('usedImg', { source: 'mark_check', x: 50, y: 46, width: 44, height: 44 }),
  ]),
  group('tipG', { x: 650, y: 104, width: 514, height: 84, takesTouch: false }, [
    image('', { source: 'tip', ...whole }),
    label('tipTxt', { ...text.body, size: 19, left: 22, right: 22, centerY: 0, align: 'center', fit: true }),
  ]),
  button('rankBtn', { skinName: 'MokuRankButtonSkin', msg: words.popular25098, x: 76, y: 6 }),
  button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 14, bottom: 216, width: 160 }),
  group('', { left: 0, right: 0, bottom: 0, height: 206 }, [
    image('', { source: 'panel_lower_dark', left: -20, right: -20, top: 0, bottom: -20 }),
    group('buffG', { x: 2, y: 10, width: 394, height: 70, passThrough: true }, [0, 1, 2, 3, 4, 5].map(socket)),
    label('skipTxt', { ...text.light, size: 18, x: 396, y: 34, width: 140, align: 'right', fit: true }),
    toggle('skipBtn', { skinName: 'SwitchSkin', x: 548, y: 24, width: 78, height: 46 }),
    group('headG', {
      x: 10,
      y: 84,
      width: 500,
      height: 114,
      layout: { kind: 'horizontal', gap: 5 },
      passThrough: true,
    }),
    button('addHpBtn', { skinName: 'MokuPotionButtonSkin', x: 520, y: 86 }),
  ]),
]);

/** What waits at a point. Its foot stands on the map's stone, 26 above the lower edge. */
export const MokuGuankaItemSkin = skin('MokuGuankaItemSkin', { width: 80, height: 80 }, [
  image('openImg', { source: art('open'), x: -35, y: -43, width: 150, height: 150, takesTouch: false, visible: false }),
  image('iconImg', { x: -10, y: -22, width: 100, height: 100 }),
  image('passImg', { source: art('passed'), x: -10, y: -22, width: 100, height: 100, visible: false }),
  image('lockImg', { source: art('lock'), x: 14, y: 14, width: 52, height: 52, visible: false }),
  group('effectG', { width: 80, height: 80, visible: false }),
  rect('container', { x: 0, y: -14, width: 80, height: 90, fillAlpha: 0 }),
]);

/** A hero or a foe with what is left of his health. */
export const MokuHeadItemSkin = skin('MokuHeadItemSkin', { width: 96, height: 114 }, [
  image('bgImg', { source: 'cell_5', x: 3, y: 0, width: 90, height: 90 }),
  image('headImg', { x: 13, y: 10, width: 70, height: 70 }),
  image('qualityImg', { x: 3, y: 0, width: 90, height: 90 }),
  image('elementImg', { x: 4, y: 1, width: 30, height: 30 }),
  label('levelTxt', { ...text.count, size: 18, x: 36, y: 6, width: 50, fit: true }),
  image('blackImg', { source: 'cell_shade', x: 3, y: 0, width: 90, height: 90, visible: false }),
  image('failImg', { source: art('fail'), x: 0, y: 22, width: 96, height: 48, visible: false }),
  group('selectG', { width: 96, height: 114, takesTouch: false, visible: false }, [
    image('', { source: 'cell_ring', x: 3, y: 0, width: 90, height: 90 }),
    image('', { source: 'mark_check', x: 58, y: 52, width: 42, height: 42 }),
  ]),
  progress('hpBar', { skinName: 'MokuHealthBarSkin', x: 3, y: 92, width: 112, height: 26, scaleX: 0.8, scaleY: 0.8 }),
]);
export const MokuHealthBarSkin = skin('MokuHealthBarSkin', { width: 112, height: 26 }, [
  image('', { source: 'bar_m', left: 0, right: 0, top: 3, height: 20 }),
  image('thumb', { source: 'bar_m_green', x: 4, y: 7, height: 12 }),
]);

/** A boost that the team carries, with how often. */
export const MokuBuffBarSkin = skin('MokuBuffBarSkin', { width: 72, height: 72 }, [
  image('', { source: 'cell_4', width: 72, height: 72 }),
  image('iconImg', { x: 11, y: 9, width: 50, height: 50 }),
  label('numTxt', { ...text.count, size: 22, x: 8, y: 45, width: 58, fit: true }),
]);
export const MokuBuffCellSkin = skin('MokuBuffCellSkin', { width: 108, height: 108 }, [
  image('', { source: 'cell_4', width: 108, height: 108 }),
  image('iconImg', { x: 18, y: 16, width: 72, height: 72 }),
  label('numTxt', { ...text.count, x: 6, y: 78, width: 92, fit: true }),
  image('dianImg', { source: 'dot', x: 90, y: -8, visible: false }),
]);

/** What a boost does, in a small window. */
export const MokuBuffInfoSkin = skin('MokuBuffInfoSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 480, height: 210, centerX: 0, centerY: 0 }, [
    image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: -6 }),
    component('cellPos', { x: 28, y: 30, width: 108, height: 108, visible: false }),
    label('nameTxt', { ...text.heading, x: 156, y: 40, width: 296, fit: true }),
    image('', { source: 'line', x: 156, y: 78, width: 296 }),
    label('descTxt', { ...text.good, size: 21, x: 156, y: 92, width: 296, lineSpacing: 8, wordWrap: true }),
  ]),
]);
