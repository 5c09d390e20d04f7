import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

const screen = { width: 640, height: 1136 };
const backdrop = { x: 0, y: 0, width: 640, height: 1136, fillColor: 0x160c26 };

/** Plates that spring up from their middle, around (265, 180). */
const plates = (msg: number) =>
  [
    image('bg3', { source: 'glow', x: 265, y: 180, originX: 290, originY: 240, width: 580, height: 480 }),
    image('bg2', { source: 'frame_window_dark', x: 265, y: 190, originX: 215, originY: 170, width: 430, height: 340 }),
    image('bg1', { source: 'panel_gold', x: 265, y: 176, originX: 85, originY: 60, width: 170, height: 120 }),
    group('bghead', { x: 0, y: 0, width: 530, height: 84, takesTouch: false }, [
      image('', { source: 'ribbon_red_l', centerX: 0, y: -20 }),
      label('', { ...text.title, centerX: 0, y: 2, width: 370, fit: true, msg }),
    ]),
    label('levelTxt', { ...text.title, x: 246, y: 148 }),
  ] as const;

const feature = <const I extends string, const N extends string, const H extends string>(icon: I, name: N, hint: H) =>
  [
    image(icon, { x: 14, y: 22, width: 72, height: 72 }),
    label(name, { ...text.lightRow, x: 96, y: 28, width: 160, fit: true }),
    label(hint, { ...text.timer, x: 96, y: 60, width: 160, fit: true }),
  ] as const;

export const LevelupSkin = skin('LevelupSkin', screen, [
  rect('bgRect', backdrop),
  group('bgC', { width: 530, height: 520, centerX: 0, centerY: -40 }, [
    ...plates(words.levelUp413000),
    group('', { x: 175, y: 270, width: 180, height: 46, takesTouch: false }, [
      image('', { source: 'capsule', left: 10, right: 0, top: 2, height: 42 }),
      image('', { source: 'diamond', x: 0, y: -2, width: 50, height: 50 }),
      label('zuanshiTxt', { ...text.gold, left: 54, right: 12, y: 10, align: 'center', fit: true }),
    ]),
    image('lrGroupBg', { source: 'panel_plum', x: 0, y: 384, width: 530, height: 116 }),
    group('leftGroup', { x: 0, y: 384, width: 265, height: 116 }, feature('funcIcon0', 'funcName0', 'funcHInt0')),
    group('rightGroup', { x: 265, y: 384, width: 265, height: 116 }, feature('funcIcon1', 'funcName1', 'funcHInt1')),
  ]),
]);

export const VipUpSkin = skin('VipUpSkin', screen, [
  rect('bgRect', backdrop),
  // It stands above the middle of the screen, where the purchase that brought it is confirmed.
  group('bgC', { width: 530, height: 400, centerX: 0, centerY: -210 }, [
    ...plates(words.vipLevel190275),
    label('zuanshiTxt', { ...text.gold, x: 80, y: 262, width: 370, align: 'center', fit: true }),
    label('descTxt', { ...text.light, x: 80, y: 300, width: 370, align: 'center', wordWrap: true }),
  ]),
]);

export const FunctionSkin = skin('FunctionSkin', screen, [
  rect('bgImg', { ...backdrop, fillAlpha: 0.85 }),
  group('group', { width: 530, height: 560, centerX: 0, centerY: 0 }, [
    image('', { source: 'glow', x: -35, y: -80, width: 600, height: 480 }),
    group('buildingC', { x: 265, y: 250, takesTouch: false }),
    image('', { source: 'ribbon_gold_m', centerX: 0, y: -90 }),
    label('ts_titleTxt', { ...text.title, outlineColor: '#8a4310', centerX: 0, y: -68, width: 290, fit: true }),
    image('', { source: 'plate_name', centerX: 0, y: 330, width: 320, height: 44 }),
    label('nameTxt', { ...text.plate, centerX: 0, y: 338, width: 270, fit: true }),
    label('descTxt', { ...text.light, x: 40, y: 392, width: 450, align: 'center', wordWrap: true }),
    button('okBtn', { skinName: 'ButtonGreenLSkin', centerX: 0, bottom: 0, width: 240 }),
  ]),
]);
