import { numberBox } from '#core/parts';
import * as words from '#data/words';
import { type Part, button, group, image, label, list, scroller, skin } from '#engine/parts';
import { centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { dim, whole } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';

const screen = { width: 640, height: 1136 };

/** How much the player has of what a shop takes. */
const purse = <const Id extends string, const Icon extends string, const Value extends string>(
  id: Id,
  icon: Icon,
  value: Value,
  x: number,
  visible = true,
) =>
  group(id, { x, top: 172, width: 150, height: 42, visible }, [
    image('', { source: 'capsule', left: 8, right: 0, top: 2, bottom: 2 }),
    image(icon, { x: -4, centerY: 0, width: 46, height: 46 }),
    label(value, { ...text.amount, ...centred, left: 44, right: 12, centerY: 0 }),
  ]);

/** Behind the wares, and as far down as any shop reaches. */
const boards = (source: string) =>
  Array.from({ length: 12 }, (_, row) => image('', { source: `commonshop_atlas_json.${source}`, y: 138 + 200 * row }));

/** The keeper at the counter, the shelves, and how long the goods stay. `tabs` stand between the two. */
const shop = <const P extends readonly Part[]>(
  tabs: P,
  { view = 'commonshop_bg_png', board = 'shop_board', top = 226, bottom = 106 },
) =>
  [
    dim,
    group('group', { left: 10, right: 10, top: 96, bottom: 82 }, [
      image('', { source: 'frame_window', ...whole, bottom: -8 }),
      image('', { source: view, x: 22, y: 22, width: 576, height: 204 }),
      ...tabs,
      scroller('cellScroller0', { left: 22, right: 22, top, bottom, takesTouch: false }, [
        group('cellList0', { childrenTakeTouch: false }, boards(board)),
      ]),
      scroller('cellScroller1', { left: 24, right: 24, top, bottom }, [
        list('cellList1', {
          layout: { kind: 'tile', columns: 4, gapX: 10, gapY: 22, paddingLeft: 3, paddingTop: 22, paddingBottom: 14 },
        }),
      ]),
      group('cellList', { visible: false }),
      image('', { source: 'line_dark', left: 22, right: 22, bottom: bottom - 2 }),
      label('timeTxt', { ...text.good, x: 40, bottom: 50, width: 270, fit: true }),
      button('freeRefreshBtn', {
        skinName: 'ButtonGreenMSkin',
        msg: words.refresh20099,
        right: 36,
        bottom: 32,
        width: 220,
      }),
      button('costrefreshBtn', { skinName: 'RefreshButtonSkin', msg: words.refresh20099, right: 36, bottom: 32 }),
      image('', { source: 'frame_inset', left: 20, right: 20, top: 20, bottom: 20, takesTouch: false }),
      purse('resGroup', 'ownerResIcon', 'ownerResNumtxt', 40),
      image('', { source: 'ribbon_red_l', centerX: 0, top: -40 }),
      label('titleTxt', { ...text.title, msg: words.shop190278, centerX: 0, top: -18, width: 370, fit: true }),
      button('closeBtn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
    ]),
  ] as const;

const tab = <const Id extends string>(id: Id, icon: string, msg: number) =>
  button(id, { skinName: 'ShopTabSkin', icon, msg });

/** Seven shops, each with its own coin. */
export const CommonShopMainSkin = skin(
  'CommonShopMainSkin',
  screen,
  shop(
    [
      image('', { source: 'tabs_strip', left: 22, right: 22, top: 214, height: 104 }),
      scroller('btnScroller', { left: 24, right: 24, top: 216, height: 92, policyX: 'auto', policyY: 'off' }, [
        group('categoryGroup', { height: 92, layout: { kind: 'horizontal', gap: 0 } }, [
          tab('tabBtn0', 'prop16', words.arena20058),
          tab('tabBtn1', 'prop14', words.guild20052),
          tab('tabBtn2', 'prop21', words.heroTrial20057),
          tab('tabBtn3', 'prop8', words.wishPool20062),
          tab('tabBtn4', 'prop3', words.heroRelease20316),
          tab('tabBtn5', 'prop32', words.summon190058),
          tab('tabBtn6', 'prop26', words.elementCamps306513),
        ]),
      ]),
      purse('resGroup0', 'ownerResIcon0', 'ownerResNumtxt0', 210, false),
      button('helpBtn', { skinName: 'HelpButtonSkin', right: 36, top: 164, scaleX: 0.84, scaleY: 0.84 }),
    ],
    { top: 318 },
  ),
);
export const MonthActShopMainSkin = skin(
  'MonthActShopMainSkin',
  screen,
  shop([], { view: 'monthshop_bg_png', board: 'monthshop_board' }),
);
export const ConyonActShopMainSkin = skin('ConyonActShopMainSkin', screen, shop([], { bottom: 24 }));

export const ShopTabSkin = skin(
  'ShopTabSkin',
  {
    width: 115,
    height: 92,
    states: {
      down: { bgImg: { visible: true }, labelDisplay: { color: '#6b3512', outline: 0 } },
      disabled: { iconDisplay: { alpha: 0.5 }, labelDisplay: { alpha: 0.6 } },
    },
  },
  [
    image('bgImg', { source: 'tab_on', left: 2, right: 2, top: 0, bottom: 0, visible: false }),
    image('iconDisplay', { centerX: 0, y: 6, width: 54, height: 54 }),
    label('labelDisplay', { ...text.icon, x: 4, y: 60, width: 107, height: 30, fit: true }),
  ],
);

/** What another look at the shelves costs. */
export const RefreshButtonSkin = skin(
  'RefreshButtonSkin',
  {
    width: 220,
    height: 58,
    states: { down: { bgImg: { source: 'btn_gold_m_down' } }, disabled: { bgImg: { source: 'btn_grey_m' } } },
  },
  [
    image('bgImg', { source: 'btn_gold_m', ...whole }),
    label('labelDisplay', {
      ...text.title,
      size: 22,
      outline: 2.2,
      outlineColor: '#8a4310',
      x: 14,
      width: 108,
      centerY: -4,
      fit: true,
    }),
    image('resIcon', { source: 'diamond', x: 124, centerY: -4, width: 34, height: 34 }),
    label('needNUmTxt', { ...text.count, size: 21, align: 'left', x: 160, centerY: -4, width: 50, fit: true }),
  ],
);

/** A ware on its shelf; the reward's cell comes where `cellPos` stands. State "done": sold out. */
const ware = <const Name extends string>(name: Name) =>
  skin(name, { width: 134, height: 178 }, [
    image('bg', { source: 'commonshop_atlas_json.shop_smallbg' }),
    prizeRow('cellPos', { x: 13, y: 12, width: 108, height: 108, size: 1 }),
    button('buyBtn', { skinName: 'WarePriceSkin', x: 8, y: 128 }),
    image('limitImg', { source: 'commonshop_atlas_json.shop_tag', x: -4, y: -16, visible: false }),
    label('limitLab', { ...text.icon, size: 14, x: 2, y: -10, width: 64, fit: true, visible: false }),
    image('hotImg', { source: 'comment_hot', right: -8, top: -14, width: 44, height: 44, visible: false }),
    image('newImg', { right: -4, top: -8, visible: false }),
    group('soldoutImg', { x: 5, y: 44, width: 124, height: 48, rotation: -10, visible: false }, [
      image('', { source: 'capsule_paper', left: 4, right: 4, top: 5, bottom: 5 }),
      image('', { source: 'stamp_red', ...whole }),
      label('', {
        ...text.short,
        ...centred,
        size: 18,
        weight: 800,
        msg: words.soldOut190004,
        x: 12,
        width: 100,
        centerY: 0,
      }),
    ]),
    label('timeTxt', {
      ...text.timer,
      size: 14,
      outline: 2,
      outlineColor: '#3b2147',
      x: 4,
      y: 104,
      width: 126,
      align: 'center',
      visible: false,
    }),
  ]);
export const CommonShopCellSkin = ware('CommonShopCellSkin');
export const ConyonACTShopCellSkin = ware('ConyonACTShopCellSkin');
export const ActBaseItem8Skin = ware('ActBaseItem8Skin');

export const WarePriceSkin = skin(
  'WarePriceSkin',
  {
    width: 118,
    height: 46,
    states: {
      down: { bgImg: { source: 'btn_gold_s_down' } },
      disabled: { bgImg: { source: 'btn_grey_s' }, resIcon: { alpha: 0.5 } },
    },
  },
  [
    image('bgImg', { source: 'btn_gold_s', ...whole }),
    image('resIcon', { source: 'diamond', x: 8, centerY: -3, width: 32, height: 32 }),
    label('labelDisplay', { ...text.count, ...centred, size: 19, left: 40, right: 8, centerY: -3 }),
  ],
);

/** Something that is missing, bought on the spot. */
export const BuySkin = windowSkin('BuySkin', { width: 500, height: 470, titleMsg: words.purchase21030 }, [
  image('', { source: 'panel_sunk', left: 40, right: 40, top: 62, bottom: 122 }),
  image('', { source: 'glow', centerX: 0, y: 44, width: 260, height: 190 }),
  image('propImg', { centerX: 0, y: 82, width: 116, height: 116 }),
  numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, y: 216 }),
  image('', { source: 'capsule_paper', centerX: 0, y: 286, width: 190, height: 46 }),
  image('', { source: 'diamond', x: 168, y: 288, width: 42, height: 42 }),
  label('zuanshiTxt', { ...text.heading, ...centred, x: 214, y: 297, width: 120 }),
  button('buyBtn', { skinName: 'ButtonGreenLSkin', msg: words.buy20037, centerX: 0, bottom: 36, width: 260 }),
]);
