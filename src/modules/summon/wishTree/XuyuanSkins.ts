import * as words from '#data/words';
import { type Place, button, group, image, label, list, scroller, skin } from '#engine/parts';
import { elementFilters } from '#ui/kit/elements';
import { centred, text } from '#ui/kit/text';
import { heroComposeCell, nothing } from '#ui/parts';
import { wonHeroes } from '#ui/kit/wonHeroes';

/** How far the element's favour has grown. */
export const XuyuanProgressSkin = skin('XuyuanProgressSkin', { width: 319, height: 28 }, [
  image('', { source: 'bar_l', left: 0, right: 0, top: 0, bottom: 0 }),
  image('thumb', { source: 'bar_l_green', x: 4, y: 4, width: 311, height: 20 }),
  label('labelDisplay', { ...text.bar, left: 0, right: 0, centerY: 0 }),
]);

/** A hero on a pedestal, or the shape of one who isn't known yet. Its figure stands at 221, 327 of `roleC`. */
export const XuyuanDisplaceSkin = skin('XuyuanDisplaceSkin', { width: 300, height: 400 }, [
  image('', { source: 'glow', x: 20, y: 90, width: 260, height: 250, alpha: 0.8 }),
  image('', { source: 'ajiuguan_taizi', x: 40, y: 300, width: 220, height: 88 }),
  image('roleImg', { source: 'xuyuan_shape_png', x: 50, y: 115, width: 200, height: 230 }),
  group('contentC', { x: 0, y: 0, takesTouch: false }),
  group('roleC', { x: -71, y: 8, takesTouch: false, childrenTakeTouch: false }),
  image('', { source: 'plate_name', x: 40, y: 44, width: 220, height: 44 }),
  image('elementImg', { x: 30, y: 44, width: 44, height: 44 }),
  label('nameTxt', { ...text.plate, size: 21, x: 76, y: 52, width: 148, fit: true }),
  image('starImg', { x: 96, y: 6, width: 108, height: 108 }),
  image('', { source: 'capsule_plum', x: 106, y: 350, width: 88, height: 28 }),
  label('levelTxt', { ...text.icon, size: 18, x: 110, y: 354, width: 80, fit: true }),
  button('infoBtn', { skinName: 'IconButtonSkin', icon: 'sign_info', x: 228, y: 276, width: 50, height: 50 }),
]);

/** A hero who comes back, and how often. */
export const XuyuanCellSkin = skin('XuyuanCellSkin', { width: 108, height: 134 }, [
  group('effG', { x: 0, y: 0, takesTouch: false }),
  image('', { source: 'capsule_plum', x: 22, y: 104, width: 64, height: 28 }),
  label('levelTxt', { ...text.icon, size: 18, x: 26, y: 108, width: 56 }),
]);

const purse = <const Area extends string, const Value extends string>(
  area: Area,
  value: Value,
  source: string,
  x: number,
) =>
  group(area, { x, y: 4, width: 146, height: 46 }, [
    image('', { source: 'capsule', left: 8, right: 0, top: 4, height: 38 }),
    image('', { source, x: -6, y: -1, width: 48, height: 48 }),
    label(value, { ...text.amount, ...centred, x: 42, y: 12, width: 90 }),
  ]);

const whole = { left: 0, right: 0, top: 0, bottom: 0, passThrough: true } as const;
const tab = (msg: number, width = 142) => button('', { skinName: 'TabButtonSkin', msg, width });
const filter = { left: 22, top: 44, passThrough: true, layout: { kind: 'horizontal', gap: 8 } } as const;
const act = (place: Place) => ({ skinName: 'SummonTenSkin', y: -44, width: 220, height: 84, ...place });

/** The tree with the five elements around it, and the reward cells that float above. */
const summoning = group('zhaohuanC', whole, [
  group('itemC', { x: 0, centerY: 0, width: 640, height: 1136 }),
  group('', { x: 0, centerY: -262, width: 640, height: 140, passThrough: true }, [
    group('mysteryG', { x: 0, y: 0, passThrough: true }),
    group('effectG', { x: 0, y: 0, takesTouch: false, childrenTakeTouch: false }),
  ]),
  button('leftBtn', { skinName: 'IconButtonSkin', icon: 'arrow_left', x: 8, centerY: 66, width: 60, height: 84 }),
  button('rightBtn', { skinName: 'IconButtonSkin', icon: 'arrow_right', right: 8, centerY: 66, width: 60, height: 84 }),
  group('barC', { centerX: 0, bottom: 176, width: 400, height: 42, takesTouch: false }, [
    image('', { source: 'round_green', x: -8, y: -16, width: 72, height: 72 }),
    image('', { source: 'icon_prop_17', x: 4, y: -4, width: 48, height: 48 }),
    group('pBarC', { x: 58, y: 8, width: 319, height: 28 }),
  ]),
  button('zhaohuanBtn', {
    skinName: 'SummonOnceSkin',
    msg: words.summon20012,
    left: 44,
    bottom: 92,
    width: 264,
    height: 78,
  }),
  button('zhaohuanBtn0', {
    skinName: 'SummonTenSkin',
    msg: words.summon20012,
    right: 44,
    bottom: 92,
    width: 264,
    height: 78,
  }),
]);

/** Two heroes side by side, before and after, over the player's own. */
const heroPage = group('zhihuanC', { ...whole, visible: false }, [
  group('heroUpGroup', { x: 0, top: 92, width: 640, height: 500, passThrough: true }, [
    image('', { source: 'ajiuguan_taizi', x: 45, y: 405, width: 220, height: 88 }),
    image('standImg', { source: 'ajiuguan_taizi', x: 362, y: 405, width: 220, height: 88 }),
    group('roleC', { x: 0, y: -17, passThrough: true }),
    image('jiantou', { source: 'arrow_to', x: 284, y: 300, width: 72, height: 60 }),
    group('selectG', { x: 252, y: 236, width: 136, height: 172, passThrough: true }, [heroComposeCell('', { x: 0 })]),
    group('heroBackG', { x: 316, y: 144, width: 312, height: 314, passThrough: true }, [
      image('', { source: 'panel_clear', left: 0, right: 0, top: 0, bottom: 0 }),
      label('heroPv', { ...text.gold, size: 22, msg: words.preview20031, left: 16, right: 76, top: 16, fit: true }),
      group('heroG', {
        left: 9,
        right: 9,
        top: 66,
        height: 240,
        layout: { kind: 'tile', columns: 3, cellWidth: 98, cellHeight: 118 },
      }),
      button('backPvBtn', { skinName: 'IconButtonSkin', icon: 'btn_search', right: 8, top: 4, width: 60, height: 60 }),
    ]),
    button('allHeroBtn', { skinName: 'IconButtonSkin', icon: 'btn_search', x: 290, y: 216, width: 60, height: 60 }),
  ]),
  group('heroGroup', { x: 0, width: 640, top: 624, bottom: 0, passThrough: true }, [
    image('', { source: 'panel_lower', left: -120, right: -120, top: 0, bottom: -50 }),
    image('', { source: 'panel_sunk', left: 14, right: 14, top: 104, bottom: 88 }),
    group('zhenyingG', filter, elementFilters.slice(0, 4)),
    group('zhenyingG0', { ...filter, visible: false }, elementFilters),
    scroller('zhihuanScr', { left: 38, right: 34, top: 108, bottom: 92 }, [
      list('heroList', { layout: { kind: 'tile', columns: 5, gapX: 6, gapY: 1, paddingTop: 10, paddingBottom: 6 } }),
    ]),
    nothing('notHasTen', { centerX: 0, top: 160, icon: 'slot_hero', visible: false }),
    label('zhihuanDesTxt', {
      ...text.light,
      ...centred,
      size: 19,
      left: 40,
      right: 40,
      top: -34,
      outline: 2,
      outlineColor: '#0f2440',
    }),
    button('zhihuanBtn', { ...act({ centerX: 0 }), msg: words.swap21363 }),
    // Golden star cores would be lost on gold.
    button('exchangeBtn', { ...act({ centerX: 0 }), skinName: 'SummonOnceSkin', msg: words.swap21363 }),
    button('heroBackBtn', { ...act({ centerX: 0 }), skinName: 'SummonOnceSkin', msg: words.rewind190459 }),
    button('cancelZhihuanBtn', { skinName: 'ButtonBlueLSkin', msg: words.cancel20021, x: 76, y: -42, width: 230 }),
    button('saveZhihuanBtn', { skinName: 'ButtonGreenLSkin', msg: words.save21298, x: 334, y: -42, width: 230 }),
  ]),
]);

/** Wishes told to the tree, and the arts that change heroes. */
export const XuyuanSkin = skin('XuyuanSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'smsj_bg_jpg', centerX: 0, centerY: 0, width: 640, height: 1400 }),
  summoning,
  heroPage,
  group('topC', { left: 0, right: 0, top: 98, height: 110, passThrough: true }, [
    group('tabGroup', { x: 12, y: 0, passThrough: true, layout: { kind: 'horizontal', gap: 4 } }, [
      tab(words.elementSummon21360, 184),
      tab(words.heroSwap21362),
      tab(words.starSwap23283),
      tab(words.heroRewind190460),
    ]),
    image('', { source: 'tab_rail', left: -10, right: -10, y: 52, takesTouch: false }),
    group('', { x: 18, y: 64, passThrough: true }, [
      purse('crystalGroup1', 'prop1Txt', 'prop17', 0),
      purse('crystalGroup2', 'prop2Txt', 'prop18', 158),
      purse('crystalGroup0', 'prop0Txt', 'prop28', 316),
    ]),
    button('helpBtn', { skinName: 'HelpButtonSkin', right: 10, y: 62 }),
    button('helpBtn0', { skinName: 'InfoButtonSkin', right: 76, y: 62, visible: false }),
  ]),
  button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 20, bottom: 18, width: 176 }),
  button('logBtn', { skinName: 'ButtonPurpleMSkin', msg: words.summonLog190020, centerX: 0, bottom: 18, width: 200 }),
  button('zhenrongBtn', { skinName: 'ButtonPurpleMSkin', msg: words.lineup20208, right: 20, bottom: 18, width: 176 }),
  wonHeroes([
    group('effG', { x: 20, y: 94, takesTouch: false, childrenTakeTouch: false }),
    button('showMoreBtn', { skinName: 'SummonTenSkin', msg: words.summon20012, x: 340, y: 392, width: 230 }),
  ]),
]);
