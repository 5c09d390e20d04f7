import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { bar, dimmer } from '#ui/kit/pieces';
import { sceneFrame } from '#ui/kit/sceneFrame';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** "down" is the chosen tab; its icon is then the second one of its pair. */
export const AchievementBtnItemSkin = skin(
  'AchievementBtnItemSkin',
  {
    width: 108,
    height: 104,
    states: {
      down: {
        bgImg: { source: 'tab_on', visible: true },
        icon: { y: 4 },
        labelTxt: { color: '#6b3512', outline: 0, weight: 800 },
      },
    },
  },
  [
    image('bgImg', { source: 'tab_off', left: 2, right: 2, top: 0, bottom: 0, visible: false }),
    image('icon', { x: 18, y: 6, width: 72, height: 72 }),
    label('labelTxt', { ...text.icon, size: 19, left: 4, right: 4, bottom: 4, fit: true }),
    image('dianImg', { source: 'dot', right: 8, top: 2, takesTouch: false }),
  ],
);

/** "ready" when the reward waits, "done" when it was taken. */
export const AchievementItemSkin = skin(
  'AchievementItemSkin',
  {
    width: 532,
    height: 136,
    states: { ready: { bgImg: { source: 'row_chosen' } }, done: { bgImg: { source: 'row_done' } } },
  },
  [
    image('bgImg', { source: 'row_paper', ...whole, bottom: 0 }),
    label('titleTxt', {
      ...text.row,
      size: 20,
      x: 18,
      y: 9,
      width: 344,
      height: 44,
      valign: 'middle',
      lineSpacing: -5,
      wordWrap: true,
    }),
    prizeRow('cellC', { x: 16, y: 54, size: 0.64 }),
    bar('barPro', { right: 14, y: 18, width: 146 }, 'green'),
    button('goBtn', { skinName: 'ButtonBlueMSkin', msg: words.go20183, right: 14, y: 58, width: 146 }),
    button('getBtn', { skinName: 'ButtonGreenMSkin', right: 14, y: 58, width: 146 }),
  ],
);

export const AchievementMainSkin = skin('AchievementMainSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('contentGroup', { width: 600, centerX: 0, top: 92, bottom: 56 }, [
    ...sceneFrame('achievement_top_png', 200, { title: 'titleTxt', close: 'closeBtn', msg: words.achievements20047 }),
    image('', { source: 'bar_bottom', left: 22, right: 22, top: 216, height: 118 }),
    image('', { source: 'tab_rail', left: 22, right: 22, top: 326 }),
    scroller('tabScr', { left: 28, right: 28, top: 226, height: 104 }, [
      group('tabGroup', { passThrough: true, layout: { kind: 'horizontal', gap: 1 } }),
    ]),
    group('headGroup', { left: 34, right: 34, top: 346, height: 92, passThrough: true }, [
      image('', { source: 'panel_sunk', ...whole }),
      image('tabImg', { x: 8, y: 8, width: 76, height: 76 }),
      label('headTxt', { ...text.row, x: 94, y: 12, width: 250, height: 30, valign: 'middle', fit: true }),
      bar('headPro', { x: 94, y: 50, width: 250 }, 'gold'),
      button('getAllBtn', { skinName: 'ButtonGreenMSkin', msg: words.quickClaim23301, right: 12, y: 17, width: 158 }),
    ]),
    scroller('scr', { left: 34, right: 34, top: 450, bottom: 28 }, [
      list('itemList', { layout: { kind: 'vertical', gap: 10 } }),
    ]),
  ]),
]);
