import { numberBox } from '#core/parts';
import * as words from '#data/words';
import { type Part, button, group, image, label, list, scroller, skin, variant } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { nothing } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** Fragments of a hero, an artifact or a skin, and how many of them are needed. */
export const FragCellSkin = skin('FragCellSkin', { width: 108, height: 108 }, [
  image('', { source: 'base_kuang', ...whole }),
  image('quality', whole),
  image('icon', { x: 12, y: 12, width: 84, height: 84 }),
  image('star', { ...whole, top: -18 }),
  image('element', { x: 2, y: 2, width: 34, height: 34 }),
  image('chip', { right: 2, y: 2 }),
  group('barC', { x: 0, y: 88, width: 108, height: 20, takesTouch: false }, [
    image('barBg', { source: 'capsule_clear', x: 0, y: 0, width: 108, height: 20 }),
    image('barImg', { x: 0, y: 2, height: 16 }),
  ]),
  label('numTxt', { ...text.bar, size: 16, x: 4, y: 88, width: 100, fit: true, takesTouch: false }),
]);

const tab = button('', { skinName: 'TabButtonSkin', width: 144 });
const qualities = ['grey', 'green', 'blue', 'purple', 'gold', 'red'].map((color, at) =>
  button('', { skinName: 'ElementFilterSkin', name: `quality_${at + 1}`, icon: `round_${color}` }),
);
const grid = { kind: 'tile', columns: 5, gapX: 8, gapY: 10, paddingTop: 10, paddingBottom: 10 } as const;
const lists = { left: 30, right: 30, top: 242, bottom: 130 } as const;

export const BagMainSkin = skin('BagMainSkin', { width: 640, height: 1136 }, [
  image('bgImg', { left: 0, right: 0, bottom: 0, height: 1400 }),
  group('contentC', { ...whole, passThrough: true }, [
    image('', { source: 'panel_lower', left: -120, right: -120, top: 158, bottom: -20 }),
    group('tabC', { left: 23, top: 106, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }, [
      tab,
      tab,
      tab,
      tab,
    ]),
    button('allBtn', { skinName: 'ButtonBlueSSkin', left: 22, top: 176, width: 96 }),
    group('qualityC', { left: 128, top: 174, passThrough: true, layout: { kind: 'horizontal', gap: 4 } }, qualities),
    image('', { source: 'panel_sunk', left: 14, right: 14, top: 236, bottom: 124 }),
    scroller('scr1', lists, [list('cellList1', { layout: grid })]),
    scroller('scr2', lists, [list('cellList2', { layout: grid })]),
    button('artifactBtn', {
      skinName: 'ButtonPurpleMSkin',
      msg: words.artifactAlbum21605,
      centerX: 0,
      bottom: 138,
      width: 300,
    }),
    group('nothing', { left: 0, right: 0, top: 440, height: 170, takesTouch: false }, [
      image('', { source: 'nav_bag', centerX: 0, top: 0, width: 100, height: 100, alpha: 0.35 }),
      label('nothingTxt', { ...text.quiet, left: 40, right: 40, top: 116, align: 'center' }),
    ]),
  ]),
]);
export const BagMainPadSkin = variant(BagMainSkin, 'BagMainPadSkin', {});

/** All artifacts that there are. */
export const BagArtifactPreSkin = windowSkin(
  'BagArtifactPreSkin',
  { width: 600, height: 660, titleMsg: words.artifactAlbum21605 },
  [
    group('qualityC', { centerX: 0, y: 66, passThrough: true, layout: { kind: 'horizontal', gap: 4 } }, qualities),
    image('', { source: 'panel_sunk', left: 36, right: 36, top: 124, bottom: 36 }),
    scroller('scr', { left: 50, right: 50, top: 130, bottom: 42 }, [
      list('list', {
        layout: { kind: 'tile', columns: 4, gapX: 20, gapY: 14, paddingLeft: 4, paddingTop: 12, paddingBottom: 12 },
      }),
    ]),
    nothing('nothing', { centerX: 0, top: 260, titleMsg: words.nothingHereYet190480 }),
  ],
);

/** A feature in which more of the item can be found. */
export const BagWayBtnSkin = skin(
  'BagWayBtnSkin',
  {
    width: 300,
    height: 58,
    states: { down: { bgImg: { source: 'btn_blue_m_down' } }, disabled: { bgImg: { source: 'btn_grey_m' } } },
  },
  [
    image('bgImg', { source: 'btn_blue_m', ...whole }),
    label('labelDisplay', { ...text.plate, size: 22, left: 14, right: 14, centerY: -3, fit: true }),
  ],
);

const line = { size: 19, weight: 700, color: '#7e7e7e', width: 404 } as const;

/** An item and what can be done with it. The panel is as high as its text. */
export const BagTipsSkin = skin('BagTipsSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 480, height: 380, centerX: 0, centerY: -60 }, [
    image('', { source: 'frame_card', ...whole }),
    group('cellPos', { x: 26, y: 26, width: 108, height: 108 }),
    label('nameTxt', { ...text.heading, x: 152, y: 28, width: 232, height: 54, valign: 'middle' }),
    label('typeTxt', { ...text.quiet, x: 152, y: 84, width: 232, fit: true }),
    label('countTxt', { ...text.row, x: 152, y: 108, width: 232, fit: true }),
    button('wayBtn', { skinName: 'IconButtonSkin', icon: 'sign_search', right: 18, top: 18, width: 56, height: 56 }),
    image('', { source: 'line', left: 24, right: 24, top: 148 }),
    group('lines', { x: 32, y: 162, width: 416, layout: { kind: 'vertical', gap: 6 } }, [
      label('descTxt', { ...text.body, width: 416, lineSpacing: 4 }),
      label('suitNameTxt', { ...text.row, width: 416 }),
      label('suitNameTxt0', line),
      label('suitNameTxt1', line),
      label('suitNameTxt2', line),
      label('timeTxt', { ...text.good, width: 416 }),
      label('hintTxt', { ...text.quiet, msg: words.thisItemCantBe20024, width: 416 }),
    ]),
    group('buttonC', { centerX: 0, bottom: 22, height: 58, layout: { kind: 'horizontal', gap: 14 } }, [
      button('sellBtn', { skinName: 'ButtonBlueMSkin', msg: words.sell20005, width: 190 }),
      button('infoBtn', { skinName: 'ButtonBlueMSkin', msg: words.details20188, width: 190 }),
      button('useBtn', { skinName: 'ButtonGreenMSkin', msg: words.use21079, width: 190 }),
      button('composeBtn', { skinName: 'ButtonGreenMSkin', msg: words.summon20012, width: 190 }),
    ]),
  ]),
  group('wayC', { width: 360, height: 330, centerX: 0, centerY: 0 }, [
    ...windowFrame({
      title: 'wayTitleTxt',
      close: 'wayCloseBtn',
      msg: words.whereToGetIt190104,
      ribbon: 'ribbon_blue_m',
    }),
    group('wayList', { x: 30, y: 62, width: 300, layout: { kind: 'vertical', gap: 10 } }),
  ]),
]);

/** What a pack offers; the buttons are there while the player chooses. */
export const BagSelectSkin = skin('BagSelectSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 580, height: 640, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', ribbon: 'ribbon_red_l' }),
    image('', { source: 'panel_sunk', left: 32, right: 32, top: 66, bottom: 122 }),
    scroller('scr', { left: 40, right: 40, top: 74, bottom: 130 }, [group('list', { width: 500 })]),
    button('cancelBtn', { skinName: 'ButtonBlueMSkin', msg: words.cancel20021, left: 60, bottom: 36, width: 210 }),
    button('okBtn', { skinName: 'ButtonGreenMSkin', right: 60, bottom: 36, width: 210 }),
  ]),
]);

/** Asks for how many of an item something shall be done. */
const quantity = <const P extends readonly Part[]>(name: string, msg: number, parts: P) =>
  skin(name, { width: 640, height: 1136 }, [
    dimmer('bgImg'),
    group('group', { width: 460, height: 430, centerX: 0, centerY: 0 }, [
      ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg }),
      group('cellPos', { centerX: 0, y: 66, width: 108, height: 108 }),
      label('nameTxt', { ...text.heading, ...centred, left: 40, right: 40, y: 184, visible: false }),
      button('okBtn', { skinName: 'ButtonGreenLSkin', msg, centerX: 0, bottom: 34, width: 220 }),
      numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, y: 224 }),
      ...parts,
    ]),
  ]);
export const BagSellSkin = quantity('BagSellSkin', words.sell20005, [
  group('', { centerX: 0, y: 284, height: 40, layout: { kind: 'horizontal', gap: 8, align: 'center' } }, [
    image('', { source: 'coin', width: 36, height: 36 }),
    label('priceTxt', text.number),
  ]),
]);
export const BagUseSkin = quantity('BagUseSkin', words.use21079, []);
export const BagCallSkin = quantity('BagCallSkin', words.summon20012, []);
