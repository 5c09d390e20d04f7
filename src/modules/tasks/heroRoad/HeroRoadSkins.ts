import * as words from '#data/words';
import { arc, button, group, image, label, list, progress, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A deed: its picture stands in a ring that closes as the deed is done. */
export const HeroRoadItemSkin = skin(
  'HeroRoadItemSkin',
  {
    width: 604,
    height: 134,
    states: { ready: { bgImg: { source: 'row_chosen' } }, done: { bgImg: { source: 'row_done' } } },
  },
  [
    image('bgImg', { source: 'row_paper', ...whole, bottom: -4 }),
    image('', { source: 'round_purple', x: 11, y: 9, width: 96, height: 96 }),
    arc('barArc', { x: 20, y: 18 }),
    image('itemImg', { x: 25, y: 23, width: 68, height: 68 }),
    image('stateImg', { x: 68, y: 70, width: 50, height: 50 }),
    label('ptTxt', { ...text.icon, size: 17, x: 8, y: 102, width: 70 }),
    label('titleTxt', {
      ...text.row,
      size: 20,
      x: 124,
      y: 10,
      width: 300,
      height: 46,
      valign: 'middle',
      lineSpacing: -5,
      wordWrap: true,
    }),
    prizeRow('cellC', { x: 124, y: 60, size: 0.6, gap: 5 }),
    label('numTxt', { ...text.quiet, size: 17, right: 16, y: 12, width: 156, align: 'center', fit: true }),
    button('getBtn', { skinName: 'ButtonBSkin', right: 16, y: 40, width: 156 }),
    label('timeTxt', { ...text.good, size: 17, right: 16, y: 104, width: 156, align: 'center' }),
  ],
);

export const HeroRoadBarSkin = skin('HeroRoadBarSkin', { width: 330, height: 28 }, [
  image('', { source: 'bar_l', ...whole }),
  image('thumb', { source: 'bar_l_gold', x: 4, y: 4, height: 20 }),
  label('labelDisplay', { ...text.bar, left: 0, right: 0, centerY: 0 }),
]);

/** Deeds all over the land lead to the great chest. The top bar lies over it. */
export const HeroRoadMainSkin = skin('HeroRoadMainSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'heroroad_bg_jpg', left: 0, right: 0, top: 0, height: 470 }),
  image('heroImg', { source: 'heroroad_hero_png', x: 312, y: 92, width: 300, height: 340, takesTouch: false }),
  group('headC', { x: 0, y: 102, width: 350, height: 190, takesTouch: false }, [
    image('titleImg', { source: 'act_b_913a_en', x: 4, y: 0, width: 350, height: 95 }),
    label('', { ...text.title, size: 29, msg: words.heroRoad302743, x: 104, y: 24, width: 196, fit: true }),
    label('descTxt', { ...text.plate, size: 20, align: 'left', x: 22, y: 104, width: 290, wordWrap: true }),
  ]),
  iconButton('helpBtn', 'btn_help', { x: 18, y: 312, width: 60, height: 60 }),
  group('bodyC', { left: 0, right: 0, top: 402, bottom: 0, passThrough: true }, [
    image('', { source: 'panel_lower', left: -120, right: -120, top: 118, bottom: -20 }),
    image('', { source: 'panel_lower_dark', left: -120, right: -120, top: 0, height: 170 }),
    group('', { x: 18, y: 12, width: 604, height: 100, passThrough: true }, [
      progress('expBar', { skinName: 'HeroRoadBarSkin', x: 22, y: 40, width: 306 }),
      group('barEffGp', { x: 175, y: 54, takesTouch: false }),
      image('', { source: 'star_big', x: -6, y: 24, width: 60, height: 60, takesTouch: false }),
      prizeRow('prizeGp', { x: 346, y: 8, size: 0.85 }),
      group('prizeEffGp', { x: 392, y: 54, takesTouch: false }),
      button('checkBtn', { skinName: 'ButtonGoldMSkin', right: 0, y: 24, width: 152 }),
    ]),
    image('', { source: 'tab_rail', left: 0, right: 0, top: 174 }),
    group('tabGroup', { x: 18, top: 124, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }, [
      button('', { skinName: 'TabButtonSkin', width: 180 }),
      button('', { skinName: 'TabButtonSkin', width: 180 }),
    ]),
    scroller('cellScr', { left: 18, right: 18, top: 194, bottom: 92 }, [
      list('cellList', { layout: { kind: 'vertical', gap: 10 } }),
    ]),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 28, bottom: 22, width: 180 }),
    button('oneKeyBtn', { skinName: 'ButtonGreenMSkin', msg: words.claimAll20118, right: 28, bottom: 22, width: 260 }),
  ]),
]);
