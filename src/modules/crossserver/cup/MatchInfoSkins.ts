import * as words from '#data/words';
import { button, component, group, image, label, rect, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';

const marks = [0, 1, 2, 3, 4, 5];
/** What helps a side: its power, its pet, and the elements that make its aura. */
const help = (side: 1 | 2) => {
  const first = (side - 1) * 6;
  return group('', { x: side === 1 ? 16 : 328, y: 0, width: 296, height: 84, takesTouch: false }, [
    image('', { source: 'panel_plum', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'attr_power', x: 10, y: 4, width: 36, height: 36 }),
    label(`combatTxt${side}`, { ...text.gold, size: 23, x: 50, y: 8, width: 150, fit: true }),
    group(`buffGroup${side}`, { x: 10, y: 44, width: 200, height: 32 }, [
      ...marks.map((at) => image(`buff${first + at}`, { x: at * 32, y: 0, width: 30, height: 30 })),
    ]),
    group(`auraC${side}`, { x: 106, y: 58, takesTouch: false }),
    image(`buff_on${side}`, { source: 'frame_thread', x: 6, y: 40, width: 200, height: 38, visible: false }),
    image(`petImg${side}`, { source: 'fight_petbg2', x: 218, y: 6, width: 72, height: 72 }),
  ]);
};

/** The fight a player of a cup has before them: both sides stand ready. */
export const CrossServerPVPMatchInfoSkin = skin('CrossServerPVPMatchInfoSkin', { width: 640, height: 1136 }, [
  group('bgGroup', { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false, childrenTakeTouch: false }, [
    image('bgImg', { source: 'crossPVP_fightbg_jpg', centerX: 0, centerY: 0 }),
  ]),
  group('mainC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
    group('topGroup', { x: 0, y: 0, width: 640, height: 380, passThrough: true }, [
      image('', { source: 'ribbon_red_m', centerX: 0, y: 10, takesTouch: false }),
      label('titleLab', { ...text.title, centerX: 0, y: 32, width: 290, fit: true }),
      image('', { source: 'capsule_clear', centerX: 0, y: 90, width: 300, height: 32 }),
      label('stageLab', { ...text.amount, ...centred, size: 19, centerX: 0, y: 95, width: 280 }),
      image('', { source: 'crossPVP_side1', x: 20, y: 134, width: 600, height: 194 }),
      component('upCard', { skinName: 'CrossServerInfoItemSkin', x: 20, y: 134 }),
    ]),
    group('centerC', { left: 0, right: 0, centerY: 20, height: 360, takesTouch: false }),
    group('bottomGroup', { x: 0, width: 640, bottom: 100, height: 300, passThrough: true }, [
      help(1),
      help(2),
      image('', { source: 'crossPVP_side2', x: 20, y: 96, width: 600, height: 194 }),
      component('downCard', { skinName: 'CrossServerInfoItemSkin', x: 20, y: 96 }),
      group('noneC', { x: 20, y: 96, width: 600, height: 190, visible: false, takesTouch: false }, [
        image('noneImg', { source: 'panel_plum', left: 0, right: 0, top: 0, bottom: 0 }),
        label('noneTxt', { ...text.plate, centerX: 0, centerY: 0, width: 500, msg: words.noRival368103 }),
      ]),
    ]),
  ]),
  group('closeGroup', { left: 0, right: 0, bottom: 0, height: 100, passThrough: true }, [
    image('', { source: 'panel_lower_dark', left: -120, right: -120, top: 0, bottom: -20 }),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 16, y: 26, width: 136 }),
    label('timeLab', { ...text.timer, size: 20, right: 24, y: 42, width: 420, align: 'right', fit: true }),
  ]),
]);

/** Asks before diamonds are put on a player. */
export const CrossServerStakeTipsSkin = skin('CrossServerStakeTipsSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: -400, right: -400, top: -700, bottom: -700, fillColor: 0x160c26, fillAlpha: 0.68 }),
  group('winC', { width: 540, height: 474, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.predict368045, ribbon: 'ribbon_gold_m' }),
    image('', { source: 'glow', centerX: 0, y: 42, width: 300, height: 190 }),
    image('', { source: 'crossPVP_crystal', centerX: 0, y: 62 }),
    label('descTxt', { ...text.heading, ...boxed, size: 21, x: 40, y: 218, width: 460, height: 88 }),
    label('numTxt', { ...text.quiet, ...centred, x: 40, y: 318, width: 460 }),
    button('okBtn', { skinName: 'CupStakeButtonSkin', msg: words.predict368045, centerX: 0, y: 360 }),
  ]),
]);
export const CupStakeButtonSkin = skin(
  'CupStakeButtonSkin',
  { width: 320, height: 72, states: { down: { bgImg: { source: 'btn_gold_l_down' } } } },
  [
    image('bgImg', { source: 'btn_gold_l', left: 0, right: 0, top: 0, bottom: 0 }),
    image('iconDisplay', { source: 'diamond', x: 18, y: 12, width: 44, height: 44 }),
    label('costTxt', {
      ...text.count,
      size: 26,
      align: 'left',
      outlineColor: '#8a4310',
      x: 66,
      y: 18,
      width: 70,
      fit: true,
    }),
    label('labelDisplay', {
      ...text.title,
      size: 27,
      outline: 2.8,
      outlineColor: '#8a4310',
      x: 138,
      y: 18,
      width: 166,
      fit: true,
    }),
  ],
);
