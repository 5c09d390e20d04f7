import * as words from '#data/words';
import { type Place, button, group, image, label, skin } from '#engine/parts';
import { centred, text } from '#ui/kit/text';
import { wonHeroes } from '#ui/kit/wonHeroes';

/** The wheel's middle on the screen. */
const [MIDDLE_X, MIDDLE_Y] = [320, 468];

/** A round sign over its name. */
export const WishSignSkin = skin('WishSignSkin', { width: 96, height: 104 }, [
  image('discImg', { source: 'round_gold', x: 12, y: 0, width: 72, height: 72 }),
  image('resIcon', { x: 22, y: 9, width: 52, height: 52 }),
  group('effGp', { x: 1, y: -6, takesTouch: false, childrenTakeTouch: false }),
  label('labelDisplay', { ...text.icon, size: 18, left: 0, right: 0, top: 74, fit: true }),
  image('iconDisplay', { right: 6, top: -4 }),
]);

/** How many wishes, and below it their price in coins. */
const wishes = (name: string, color: 'blue' | 'gold', outlineColor: string) =>
  skin(
    name,
    {
      width: 272,
      height: 92,
      states: { down: { bgImg: { source: `btn_${color}_l_down` } }, disabled: { bgImg: { source: 'btn_grey_l' } } },
    },
    [
      image('bgImg', { source: `btn_${color}_l`, left: 0, right: 0, top: 0, bottom: 0 }),
      label('labelDisplay', {
        ...centred,
        size: 28,
        weight: 800,
        color: '#fffdf0',
        outline: 2.8,
        outlineColor,
        left: 16,
        right: 16,
        top: 7,
      }),
      image('iconDisplay', { right: -6, top: -8 }),
    ],
  );
export const WishOnceSkin = wishes('WishOnceSkin', 'blue', '#184680');
export const WishTenSkin = wishes('WishTenSkin', 'gold', '#8a4310');

/** New prizes, at once: for nothing, or for diamonds. */
export const WishFreshSkin = skin(
  'WishFreshSkin',
  { width: 176, height: 50, states: { down: { bgImg: { source: 'btn_green_s_down' } } } },
  [
    image('bgImg', { source: 'btn_green_s', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'pic_refresh', x: 14, centerY: -3 }),
    label('labelDisplay0', { ...text.count, ...centred, msg: words.free20017, left: 44, right: 12, centerY: -3 }),
  ],
);
export const WishFreshCostSkin = skin(
  'WishFreshCostSkin',
  { width: 176, height: 50, states: { down: { bgImg: { source: 'btn_blue_s_down' } } } },
  [
    image('bgImg', { source: 'btn_blue_s', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'pic_refresh', x: 14, centerY: -3 }),
    image('resIcon', { source: 'diamond', x: 48, centerY: -3, width: 34, height: 34 }),
    label('costLb', { ...text.count, ...centred, left: 84, right: 12, centerY: -3 }),
  ],
);

const price = (coin: string, place: Place) =>
  image('', { source: coin, width: 34, height: 34, takesTouch: false, ...place });
const count = { ...text.count, size: 22, align: 'left', width: 60, takesTouch: false } as const;

/** The wheel with its prizes, needle and price. The places of the prizes are those of the table that turns the needle. */
const wheel = <const Tip extends string>(disc: string, coin: string, tip: Tip) =>
  [
    image('', { source: disc, x: MIDDLE_X, y: MIDDLE_Y, originX: 292, originY: 286, takesTouch: false }),
    group('prizeGp', { x: MIDDLE_X - 292.5, y: MIDDLE_Y - 280, width: 585, height: 560, passThrough: true }),
    group('cricleOGp', { x: MIDDLE_X, y: MIDDLE_Y, takesTouch: false, childrenTakeTouch: false }, [
      image('', { source: 'willPool_json.will_ring', x: -153, y: -153 }),
    ]),
    group('cricleTGp', { x: MIDDLE_X, y: MIDDLE_Y, takesTouch: false, childrenTakeTouch: false }, [
      image('', { source: 'willPool_json.will_needle', x: -160, y: -160 }),
    ]),
    group(tip, { x: 228, y: 774, width: 184, height: 52 }, [
      image('', { source: 'capsule', left: 0, right: 0, top: 5, height: 42 }),
      image('', { source: coin, x: -10, y: -2, width: 56, height: 56 }),
      label('numLb', { ...text.gold, ...centred, x: 50, y: 12, width: 84 }),
    ]),
    button('oneBtn', { skinName: 'WishOnceSkin', msg: words.once20105, x: 36, y: 846 }),
    button('tenBtn', { skinName: 'WishTenSkin', msg: words.times20106, x: 332, y: 846 }),
    price(coin, { x: 136, y: 889 }),
    label('oneNoTxt', { ...count, text: '1', x: 176, y: 892 }),
    price(coin, { x: 430, y: 889 }),
    label('tenNoTxt', { ...count, x: 470, y: 892 }),
    image('', { source: 'panel_clear', x: 36, y: 958, width: 568, height: 62, takesTouch: false }),
    label('ts_flushTxt', { ...text.light, msg: words.newPrizesIn190091, x: 60, y: 977, width: 196, fit: true }),
    label('daoLb', { ...text.timer, size: 22, x: 262, y: 975, width: 140 }),
    button('freeBtn', { skinName: 'WishFreshSkin', x: 416, y: 964 }),
    button('costBtn', { skinName: 'WishFreshCostSkin', x: 416, y: 964 }),
    // The bubble over the coins stands 180 below their place.
    group('topGroup', { y: -188, takesTouch: false }),
  ] as const;

/** What stands above the wheel; its corners leave room for signs. */
const above = (ribbon: string, outlineColor: string) =>
  [
    image('', { source: ribbon, centerX: 0, y: -14, takesTouch: false }),
    label('titleTxt', {
      ...text.title,
      outlineColor,
      msg: words.wishPool20062,
      centerX: 0,
      y: 8,
      width: 290,
      fit: true,
    }),
    button('wenBtn', { skinName: 'HelpButtonSkin', x: 12, y: -2 }),
    button('shuoBtn', { skinName: 'InfoButtonSkin', x: 12, y: 64 }),
  ] as const;

const foot = [
  button('backBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 24, bottom: 22, width: 176 }),
  button('logBtn', { skinName: 'ButtonPurpleMSkin', msg: words.log21011, centerX: 0, bottom: 22, width: 176 }),
  button('shopBtn', { skinName: 'WishSignSkin', msg: words.exchange21481, right: 28, bottom: 8 }),
] as const;

const result = wonHeroes([
  button('showMoreBtn', { skinName: 'ButtonGoldLSkin', msg: words.again21027, x: 340, y: 392, width: 230 }),
]);

/** The coins that come along float up below the prizes. */
const coins = group('coinC', { y: 468, takesTouch: false, childrenTakeTouch: false });

const whole = { left: 0, right: 0, top: 0, bottom: 0, passThrough: true } as const;

/** The wish pool: a wheel in a garden's fountain. */
export const WillPuTongSkin = skin('WillPuTongSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'will_bg_jpg', centerX: 0, centerY: 0, width: 640, height: 1400 }),
  group('group', whole, [
    group('contentGroup', { x: 0, y: 0, width: 640, height: 1016, passThrough: true }, [
      ...wheel('will_bg2_png', 'prop6', 'tipGroup'),
      button('addBtn', { skinName: 'PlusButtonSkin', x: 372, y: 778, scaleX: 0.86, scaleY: 0.86 }),
      group('duiGp', { x: 540, y: 826, width: 80, height: 56 }, [
        image('', { source: 'capsule_red', x: -6, y: 8, width: 92, height: 32 }),
        label('off80Txt', { ...text.icon, x: 2, y: 14, width: 76, msg: words.off302705, fit: true }),
        image('duiImg', { source: 'mark_check', x: 24, y: 6, width: 40, height: 40, visible: false }),
      ]),
    ]),
    group('otherGroup', { left: 0, right: 0, y: 109, height: 180, passThrough: true }, [
      ...above('ribbon_blue_m', '#184680'),
      button('superBtn', { skinName: 'WishSignSkin', right: 8, y: 0 }),
      label('gaojiTxt', {
        ...text.icon,
        size: 18,
        right: 8,
        y: 74,
        width: 96,
        msg: words.deluxe190399,
        fit: true,
        takesTouch: false,
      }),
    ]),
    ...foot,
  ]),
  result,
  coins,
]);

/** The greater pool, at dusk. */
export const WillSuperSkin = skin('WillSuperSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'super_will_bg_jpg', centerX: 0, centerY: 0, width: 640, height: 1400 }),
  group('group', whole, [
    group('contentGroup', { x: 0, y: 0, width: 640, height: 1016, passThrough: true }, [
      image('', { source: 'super_zhuanbg_png', x: MIDDLE_X - 320, y: MIDDLE_Y - 320, takesTouch: false }),
      image('', { source: 'super_will_bg2_png', x: MIDDLE_X - 220, y: MIDDLE_Y + 226, takesTouch: false }),
      ...wheel('super_zhuanpan_png', 'prop7', 'htipGroup'),
    ]),
    group('otherGroup', { left: 0, right: 0, y: 109, height: 180, passThrough: true }, [
      ...above('ribbon_gold_m', '#8a4310'),
      button('superBtn', { skinName: 'WishSignSkin', right: 8, y: 0 }),
      label('putongTxt', {
        ...text.icon,
        size: 18,
        right: 8,
        y: 74,
        width: 96,
        msg: words.standard190394,
        fit: true,
        takesTouch: false,
      }),
    ]),
    ...foot,
  ]),
  result,
  coins,
]);
