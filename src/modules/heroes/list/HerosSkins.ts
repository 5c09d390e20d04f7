import * as words from '#data/words';
import { button, group, image, label, list, rect, scroller, skin, variant } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { centred, text } from '#ui/kit/text';
import { herosCell, nothing } from '#ui/parts';

/** A hero's portrait on the floor of its quality, with its element, class, level and stars. */
export const HeroCardSkin = skin('HeroCardSkin', { width: 138, height: 138 }, [
  herosCell('cell', { scaleX: 1.28, scaleY: 1.28, takesTouch: false }),
  image('classImg', { x: 9, y: 51, width: 33, height: 33 }),
]);

/** One of the six elements. */
const choices = [1, 2, 3, 4, 5, 6].map((element) =>
  button('', { skinName: 'ElementFilterSkin', name: `element_${element - 1}`, icon: `element_${element}` }),
);
const choice = <const Id extends string>(id: Id) =>
  group(id, { left: 24, top: 174, passThrough: true, layout: { kind: 'horizontal', gap: 8 } }, choices);
const help = <const Id extends string>(id: Id) => button(id, { skinName: 'HelpButtonSkin', right: 24, top: 170 });

const cards = { kind: 'tile', columns: 4, gapX: 8, gapY: 8 } as const;
const page = { left: 0, right: 0, top: 0, bottom: 0, passThrough: true } as const;

export const HerosMainSkin = skin('HerosMainSkin', { width: 640, height: 1136 }, [
  image('bgImg', { left: 0, right: 0, bottom: 0, height: 1400 }),
  group('contentC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
    image('', { source: 'panel_lower', left: -120, right: -120, top: 158, bottom: -20 }),
    group('categoryGroup', { left: 23, top: 106, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }, [
      button('', { skinName: 'TabButtonSkin', width: 194 }),
      button('', { skinName: 'TabButtonSkin', width: 194 }),
      button('', { skinName: 'TabButtonSkin', width: 194 }),
    ]),
    image('newImg', { x: 562, y: 98, takesTouch: false }),
    image('listBg', { source: 'panel_sunk', left: 14, right: 14, top: 236, bottom: 186 }),

    group('group0', page, [
      choice('colorGroup0'),
      help('helpBtn0'),
      scroller('scr1', { left: 32, right: 32, top: 242, bottom: 192 }, [
        list('cellList1', { layout: { ...cards, paddingTop: 12, paddingBottom: 6 } }),
      ]),
      nothing('nothing', { centerX: 0, top: 420, icon: 'slot_hero' }),
      group('numGroup', { left: 20, bottom: 124, width: 210, height: 56 }, [
        image('', { source: 'capsule_plum', left: 0, right: 8, top: 7, height: 42 }),
        button('addBtnExt', { skinName: 'IconButtonSkin', left: 0, right: 0, top: 0, bottom: 0, pressTo: 1 }),
        image('', { source: 'nav_heroes', x: 4, y: 4, width: 46, height: 46, takesTouch: false }),
        group('effpos', { x: 100, y: 28, takesTouch: false }),
        label('numTxt', {
          ...text.amount,
          ...centred,
          x: 104,
          y: 17,
          originX: 52,
          width: 104,
          height: 24,
          takesTouch: false,
        }),
        button('addBtn', { skinName: 'PlusButtonSkin', right: 0, top: 2 }),
      ]),
      button('zhenrongBtn', {
        skinName: 'ButtonBlueMSkin',
        msg: words.lineup20208,
        right: 202,
        bottom: 122,
        width: 180,
      }),
      button('sortBtn', { skinName: 'ButtonPurpleMSkin', msg: words.sort20089, right: 20, bottom: 122, width: 172 }),
    ]),

    group('group1', page, [
      choice('colorGroup1'),
      scroller('scr2', { left: 32, right: 32, top: 242, bottom: 130 }, [
        group('cellList2', { layout: { kind: 'vertical', gap: 14, paddingBottom: 10 }, passThrough: true }),
      ]),
    ]),

    group('group2', page, [
      choice('colorGroup2'),
      help('helpBtn'),
      scroller('scr3', { left: 32, right: 32, top: 242, bottom: 130 }, [
        list('cellList3', {
          layout: { kind: 'tile', columns: 3, gapX: 12, gapY: 14, paddingTop: 14, paddingBottom: 6 },
        }),
      ]),
    ]),
  ]),
  group('eleTipGroup', { width: 120, height: 62, takesTouch: false, visible: false }, [
    image('', { source: 'tip', left: 0, right: 0, top: 0, height: 52 }),
    image('', { source: 'tip_tail', centerX: 0, top: 43 }),
    label('eleTipTxt', { ...text.row, ...centred, left: 8, right: 8, top: 13 }),
  ]),
  group('bottomClose', { left: 0, right: 0, bottom: 0, height: 110, visible: false }, [
    image('', { source: 'bar_bottom', left: 0, right: 0, bottom: 0, height: 94 }),
    button('closeBtn0', { skinName: 'ButtonBlueMSkin', msg: words.back21378, centerX: 0, bottom: 16, width: 190 }),
  ]),
]);
export const HerosMainPadSkin = variant(HerosMainSkin, 'HerosMainPadSkin', {});

/** The heroes of some stars in the collection. */
export const HeroTopCellListSkin = skin('HeroTopCellListSkin', { width: 576 }, [
  image('titleBg', { left: 0, right: 0, top: 6, height: 46 }),
  label('titleTxt', { ...text.plate, size: 23, left: 20, right: 20, top: 13, fit: true }),
  group('cellC', { left: 0, top: 64, width: 576, passThrough: true, layout: cards }),
]);

/** A skin's card with the hero who wears it. */
export const SkinCellItemSkin = skin('SkinCellItemSkin', { width: 184, height: 224 }, [
  image('bg', { left: 0, right: 0, top: 0, bottom: 0 }),
  image('icon', { x: 20, y: 24, width: 144, height: 176 }),
  group('effC', { x: 92, y: 112, takesTouch: false }),
  image('iconLockBg', { source: 'cell_shade', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.6 }),
  image('lockImg', { source: 'mark_lock', right: 16, bottom: 20 }),
  image('isEquipped', { source: 'mark_check', right: 14, bottom: 18 }),
  image('newImg', { x: 2, y: 0 }),
]);

/** A skin that the player has just bought, on a hero of its element's hall. */
export const HeroSkinAlterSkin = skin('HeroSkinAlterSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: -200, right: -200, top: -200, bottom: -200, fillColor: 0x160c26, fillAlpha: 0.86 }),
  group('hallC', { left: 0, centerY: -40, width: 640, height: 640, takesTouch: false, childrenTakeTouch: false }, [
    image('hallImg', { x: 0, y: 0, width: 640, height: 640 }),
    image('', { source: 'frame_thread', left: -6, right: -6, top: -4, bottom: -4 }),
    group('roleC', { x: 320, y: 474, originX: 320, originY: 350, width: 640, height: 400, scaleX: 1.5, scaleY: 1.5 }),
    group('lightC', { x: 320, y: 320 }),
    image('', { source: 'ribbon_gold_m', centerX: 0, y: -46 }),
    label('nameTxt', { ...text.title, outlineColor: '#8a4310', centerX: 0, y: -26, width: 290, fit: true }),
    closeHint('', { y: 670 }),
  ]),
]);
