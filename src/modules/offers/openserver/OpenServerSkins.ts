import * as words from '#data/words';
import { button, group, image, label, rect, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { bar } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { timeLeft, whole } from '#ui/offers/pieces';
import { count, dealRow, main } from '#ui/offers/rows';

/** Seven days above what the chosen one offers; tablets are lower, so that there the days stand closer. */
const window = <const Name extends string>(name: Name, top: number, heroes: object = {}) =>
  skin(name, { width: 640, height: 1136 }, [
    rect('bgImg', { ...whole, fillColor: 0x2e1c47 }),
    image('', { source: 'bag_bg_jpg', left: 0, right: 0, bottom: 0, height: 1400 }),
    group('', { x: 4, y: top + 66, width: 216, height: 130, takesTouch: false }, [
      image('', { source: 'ribbon_red_s', x: -4, y: 0, width: 214, height: 66 }),
      label('titleTxt', { ...text.title, size: 22, x: 42, y: 19, width: 122, fit: true }),
      timeLeft('timeTxt', { x: 3, y: 84 }, 'timeC'),
    ]),
    image('', { source: 'opening_heroes_png', x: 8, y: top + 190 }),
    group('cellList1', { x: 222, y: top, width: 415, height: 282, passThrough: true }),
    group('centerGroup', { x: 12, width: 616, top: top + 296, bottom: 96 }, [
      image('', { source: 'frame_window', ...whole, bottom: -8 }),
      group('cellList0', { x: 28, y: 26, width: 560, height: 70, layout: { kind: 'horizontal', gap: 4 } }),
      image('', { source: 'tab_rail', left: 24, right: 24, y: 94 }),
      scroller('cellScroller2', { left: 28, right: 28, top: 106, bottom: 26 }, [
        group('cellList2', { layout: { kind: 'vertical', gap: 10, paddingTop: 4, paddingBottom: 12 } }),
      ]),
      label('cellList3Txt', {
        ...text.heading,
        msg: words.pickAHeroYou21514,
        left: 30,
        right: 30,
        top: 112,
        align: 'center',
      }),
      scroller(
        'cellScroller3',
        { x: 28, y: 146, width: 560, height: 400, policyX: 'auto', policyY: 'off', ...heroes },
        [group('cellList3', { layout: { kind: 'horizontal', gap: 14, paddingLeft: 4 } })],
      ),
    ]),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 28, bottom: 20, width: 180 }),
  ]);
export const OpenServiceActMainSkin = window('OpenServiceActMainSkin', 104);
export const OpenServiceActMainPadSkin = window('OpenServiceActMainPadSkin', 16, {
  x: 108,
  scaleX: 0.71,
  scaleY: 0.71,
});

/** A day, with something that it brings; the buoy swims below today's. */
export const DayTabItemSkin = skin(
  'DayTabItemSkin',
  { width: 100, height: 138, states: { down: { ringImg: { visible: true } } } },
  [
    image('bg1', { source: 'frame_card', ...whole, bottom: -4 }),
    image('bg2', { source: 'frame_card_dark', ...whole, bottom: -4 }),
    image('ringImg', { source: 'frame_thread', left: -3, right: -3, top: -3, bottom: -6, visible: false }),
    label('nameTxt', { ...text.icon, x: 4, y: 12, width: 92, fit: true }),
    group('cellC', { x: 12, y: 40, width: 76, height: 76, takesTouch: false, childrenTakeTouch: false }),
    image('day7icon', { source: 'tenDays_gift', x: 14, y: 42, width: 72, height: 72 }),
    image('gouImg', { source: 'mark_check', x: 66, y: 96, width: 32, height: 32 }),
    image('comImg', { source: 'mark_check', x: 16, y: 44, width: 68, height: 68 }),
    image('buoyImg', { source: 'mark_down', x: 45, y: 113, width: 28, height: 28, originX: 9 }),
    image('dianImg', { source: 'dot', right: -4, top: -6 }),
  ],
);
export const DayTab2ItemSkin = skin('DayTab2ItemSkin', { width: 120, height: 70 }, [
  image('', { source: 'tab_off', ...whole }),
  label('nameTxt', { ...text.icon, x: 6, y: 10, width: 108, fit: true }),
  label('nameTxt2', { ...text.icon, size: 15, msg: words.rewards190335, x: 6, y: 36, width: 108, fit: true }),
  image('gouImg', { source: 'mark_check', right: 2, bottom: 2, width: 28, height: 28 }),
  image('dianImg', { source: 'dot', right: -4, top: -6 }),
]);

/** What the day offers of one kind. */
export const DayBtnItemSkin = skin(
  'DayBtnItemSkin',
  {
    width: 108,
    height: 68,
    states: { down: { bgImg: { source: 'tab_on' }, nameTxt: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'tab_off', ...whole }),
    label('nameTxt', { ...text.icon, x: 6, y: 6, width: 96, height: 56, valign: 'middle', fit: true }),
    image('compImg', { source: 'mark_check', right: 0, bottom: 0, width: 28, height: 28 }),
    image('dianImg', { source: 'dot', right: -2, top: -4 }),
  ],
);

/** It looks locked, and says so when it is tapped. */
export const DayLockedButtonSkin = skin('DayLockedButtonSkin', { width: 150, height: 58 }, [
  image('bgImg', { source: 'btn_grey_m', ...whole }),
  label('labelDisplay', {
    ...text.bar,
    size: 24,
    outlineColor: '#5a5166',
    left: 14,
    right: 14,
    centerY: -3,
    fit: true,
  }),
]);

const claim = button('getBtn', { skinName: 'ButtonBSkin', msg: words.claim20088, ...main, bottom: 6 });
export const DayProgressItemSkin = dealRow('DayProgressItemSkin', [
  bar('expBar', { right: 14, top: 44, width: 162, height: 24 }),
  claim,
]);
export const DenefitItemSkin = dealRow('DenefitItemSkin', [claim]);

const deal = <const Name extends string>(name: Name) =>
  dealRow(name, [
    count('limitTxt'),
    label('oriTxt', { ...text.quiet, size: 16, right: 14, top: 46, width: 162, align: 'center', fit: true }),
    label('curTxt', { ...text.row, size: 17, right: 14, top: 64, width: 162, align: 'center', fit: true }),
    button('buyBtn', { skinName: 'ButtonFSkin', msg: words.buy21221, ...main, bottom: 6, height: 46 }),
  ]);
export const LimitBuyItemSkin = deal('LimitBuyItemSkin');
export const HalfBuyItemSkin = deal('HalfBuyItemSkin');

/** A hero who can be had for diamonds. */
export const DiamondChooseItemSkin = skin('DiamondChooseItemSkin', { width: 176, height: 396 }, [
  image('', { source: 'frame_card', ...whole, bottom: -6 }),
  image('heroImg', { x: 10, y: 10, width: 156, height: 290 }),
  iconButton('infoBtn', 'btn_info', { x: 6, y: 6, width: 56, height: 56, scaleX: 0.86, scaleY: 0.86 }),
  button('prizeBtn', { skinName: 'ButtonBlueSSkin', msg: words.rewards190335, x: 30, y: 254, width: 116 }),
  label('limitTxt', { ...text.quiet, size: 17, x: 10, y: 306, width: 156, align: 'center', fit: true }),
  button('buyBtn', { skinName: 'ButtonFSkin', msg: words.get20211, x: 12, y: 330, width: 152 }),
]);
