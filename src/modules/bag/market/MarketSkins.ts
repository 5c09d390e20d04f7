import { people } from '#core/parts';
import * as words from '#data/words';
import { type Part, button, group, image, label, skin } from '#engine/parts';
import { centred, text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

/** The price on a button, behind the sign of what it is paid in. */
export const MarketPriceSkin = skin(
  'MarketPriceSkin',
  {
    width: 124,
    height: 46,
    states: { down: { bgImg: { source: 'btn_gold_s_down' } }, disabled: { bgImg: { source: 'btn_grey_s' } } },
  },
  [
    image('bgImg', { source: 'btn_gold_s', left: 0, right: 0, top: 0, bottom: 0 }),
    image('iconDisplay', { x: 10, centerY: -3, width: 30, height: 30 }),
    label('labelDisplay', { ...text.count, ...centred, size: 20, left: 40, right: 8, centerY: -3 }),
  ],
);

export const SaleComponentSkin = skin('SaleComponentSkin', { width: 56, height: 50 }, [
  image('', { source: 'round_red', left: 0, right: 0, top: 0, bottom: 0 }),
  label('saleTxt', { ...text.icon, size: 15, left: 2, right: 2, centerY: 0, align: 'center' }),
]);

export const MarketItemSkin = skin('MarketItemSkin', { width: 128, height: 190 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  prizeRow('cellC', { x: 14, y: 14, width: 100, height: 100, size: 0.92 }),
  image('hotImg', { source: 'comment_hot', right: -8, top: -16, width: 44, height: 44 }),
  group('saleC', { x: -12, y: -14, takesTouch: false, childrenTakeTouch: false }),
  button('buyBtn', { skinName: 'MarketPriceSkin', x: 2, y: 132 }),
]);

interface Stall {
  title: number;
  /** A hero's art, and the size. */
  seller: readonly [string, number];
  ribbon: string;
  /** Where it stands, and its awning. */
  place: string;
  awning: string;
}

/** A seller on the market square, behind his stall. Taller screens show more of the sky. */
const market = <const P extends readonly Part[]>({ title, seller, ribbon, place, awning }: Stall, parts: P) =>
  [
    group('squareC', { left: 0, right: 0, top: 0, bottom: 764, takesTouch: false }, [
      image('', { source: place, x: 0, bottom: -780 }),
      group('sellerC', { x: 165, bottom: -15, width: 0, height: 0 }, [
        image('', { source: 'battlegift_di_png', x: -175, y: -291, width: 330, height: 330 }),
        people('', {}, [[seller[0], 0, 0, seller[1]]]),
      ]),
      group('', { x: 300, bottom: 92, width: 326, height: 64 }, [
        image('', { source: ribbon, centerX: 0, y: -18, width: 334, height: 84 }),
        label('', { ...text.title, msg: title, centerX: 0, y: 4, width: 216, fit: true }),
      ]),
    ]),
    group('stallC', { left: 0, right: 0, bottom: 0, height: 764, passThrough: true }, [
      image('', { source: 'panel_lower', left: -120, right: -120, top: 0, bottom: -20 }),
      image('', { source: awning, x: -10, y: -14, takesTouch: false }),
      group('goodsC', { x: 28, y: 64, width: 584, height: 410, passThrough: true }),
      label('countDownTxt', { ...text.good, centerX: 0, y: 574, width: 300, align: 'center' }),
      button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 28, bottom: 28, width: 180 }),
      ...parts,
    ]),
  ] as const;

export const MarketSkin = skin('MarketSkin', { width: 640, height: 1136 }, [
  ...market(
    {
      title: words.market20065,
      seller: ['m553', 1.28],
      ribbon: 'ribbon_red_s',
      place: 'scene_1_2_jpg',
      awning: 'market_awning_png',
    },
    [
      group('footC', { left: 0, right: 0, y: 494, height: 72, passThrough: true }, [
        button('freeBtn', { skinName: 'ButtonGreenLSkin', centerX: 0, width: 270 }),
        button('refreshBtn', { skinName: 'ButtonGoldLSkin', centerX: 0, width: 270 }),
      ]),
      button('superBtn', { skinName: 'ButtonPurpleMSkin', right: 28, bottom: 28, width: 230 }),
    ],
  ),
]);

/** Two pages of goods, which change by themselves. */
export const SuperMarketSkin = skin('SuperMarketSkin', { width: 640, height: 1136 }, [
  ...market(
    {
      title: words.grandMarket417300,
      seller: ['m520', 1.39],
      ribbon: 'ribbon_gold_m',
      place: 'scene_1_4_jpg',
      awning: 'market_grand_awning_png',
    },
    [
      group('footC', { left: 0, right: 0, y: 494, height: 72, passThrough: true }, [
        button('leftBtn', { skinName: 'IconButtonSkin', icon: 'arrow_left', x: 28, width: 72, height: 68 }),
        button('rightBtn', { skinName: 'IconButtonSkin', icon: 'arrow_right', right: 28, width: 72, height: 68 }),
      ]),
      button('marketBtn', { skinName: 'ButtonPurpleMSkin', right: 28, bottom: 28, width: 180 }),
    ],
  ),
]);
