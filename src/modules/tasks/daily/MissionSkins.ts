import * as words from '#data/words';
import { button, group, image, label, list, progress, scroller, skin } from '#engine/parts';
import { bar, dimmer } from '#ui/kit/pieces';
import { sceneFrame } from '#ui/kit/sceneFrame';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** One task of the day. "ready" when its reward waits, "done" when it was taken. */
export const MissionItemSkin = skin(
  'MissionItemSkin',
  {
    width: 532,
    height: 112,
    states: { ready: { bgImg: { source: 'row_chosen' } }, done: { bgImg: { source: 'row_done' } } },
  },
  [
    group('contentGroup', { width: 532, height: 106, passThrough: true }, [
      image('bgImg', { source: 'row_paper', ...whole, bottom: -6 }),
      prizeRow('cellC', { x: 13, y: 12, size: 0.76 }),
      label('titleTxt', {
        ...text.row,
        size: 20,
        x: 108,
        y: 10,
        width: 262,
        height: 50,
        valign: 'middle',
        lineSpacing: -4,
        wordWrap: true,
      }),
      bar('barPro', { x: 108, y: 66, width: 258 }, 'green'),
      button('goBtn', { skinName: 'ButtonBlueMSkin', msg: words.go20183, right: 14, y: 24, width: 138 }),
      button('getBtn', { skinName: 'ButtonGreenMSkin', right: 14, y: 24, width: 138 }),
      image('maskImg', { source: 'panel_clear', ...whole, alpha: 0.22, visible: false, takesTouch: false }),
    ]),
  ],
);

/** The bar of the day's chest, with a mark for each task. */
export const MissionProgressSkin = skin('MissionProgressSkin', { width: 250, height: 28 }, [
  image('', { source: 'bar_l', ...whole }),
  image('thumb', { source: 'bar_l_gold', x: 4, y: 4, height: 20 }),
  label('labelDisplay', { ...text.bar, left: 0, right: 0, centerY: 0 }),
]);

export const MissionSkin = skin('MissionSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('contentGroup', { width: 600, centerX: 0, top: 92, bottom: 56 }, [
    ...sceneFrame('mission_top_png', 226, { title: 'titleTxt', close: 'closeBtn', msg: words.tasks23231 }),
    group('shareGroup', { x: 34, y: 34, width: 118, height: 54 }, [
      image('fbImg', { source: 'mission_fb', x: 0, y: 0, width: 54, height: 54 }),
      image('', { source: 'capsule_clear', x: 46, y: 13, width: 72, height: 30 }),
      image('diamondImg', { source: 'base_icon2', x: 52, y: 12, width: 30, height: 30 }),
      label('shareTxt', { ...text.amount, size: 17, text: '20', x: 82, y: 17, width: 30 }),
    ]),
    group('totalGroup', { x: 22, y: 248, width: 556, height: 112, passThrough: true }, [
      image('', { source: 'panel_plum', left: -4, right: -4, top: -4, bottom: 0 }),
      image('', { source: 'line', left: 0, right: 0, top: -2 }),
      label('totalTxt', { ...text.lightRow, x: 18, y: 12, width: 226, fit: true }),
      progress('totalPro', { skinName: 'MissionProgressSkin', x: 16, y: 56, width: 228, height: 28 }),
      prizeRow('totalCellC', { x: 256, y: 18, size: 0.68 }),
      button('totalGetBtn', { skinName: 'ButtonGreenMSkin', right: 12, y: 28, width: 130 }),
    ]),
    image('chestImg', { source: 'chest_gold', x: 154, y: 212, originX: 48, originY: 90, scaleX: 1.64, scaleY: 1.64 }),
    group('taskGroup', { left: 22, right: 22, top: 364, bottom: 28 }, [
      group('', { centerX: 0, top: 6, layout: { kind: 'horizontal', gap: 8 }, takesTouch: false }, [
        label('timeTitleTxt', text.quiet),
        label('timeTxt', { ...text.good, size: 18 }),
      ]),
      scroller('scr', { left: 12, right: 12, top: 36, bottom: 0 }, [
        list('itemList', { layout: { kind: 'vertical', gap: 10 } }),
      ]),
    ]),
  ]),
]);
