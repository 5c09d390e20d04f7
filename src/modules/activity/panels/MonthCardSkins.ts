import * as words from '#data/words';
import { type Part, button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { panelSize, whole } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';

interface Names<C, R, D, T, V, B, P, L, N> {
  card: C;
  remain: R;
  daily: D;
  total: T;
  vip: V;
  buy: B;
  price: P;
  line: L;
  title: N;
}

const cells = <const Id extends string>(id: Id, msg: number, y: number) =>
  [
    label('', { ...text.quiet, size: 17, msg, x: 16, y, width: 240, fit: true }),
    image('', { source: 'panel_sunk', x: 10, y: y + 24, width: 256, height: 96 }),
    prizeRow(id, { x: 18, y: y + 36, size: 0.66, gap: 6 }),
  ] as const;

/** One card from its view down to its price. The big one lies on golden paper. */
const card = <
  const C extends string,
  const R extends string,
  const D extends string,
  const T extends string,
  const V extends string,
  const B extends string,
  const P extends string,
  const L extends string,
  const N extends string,
>(
  x: number,
  look: { view: string; paper: string; band: string; msg: number },
  names: Names<C, R, D, T, V, B, P, L, N>,
) =>
  group(names.card, { x, top: 10, width: 276, height: 730 }, [
    image('', { source: look.paper, ...whole, bottom: -4 }),
    image('', { source: look.view, x: 3, y: 3 }),
    image('', { source: look.band, x: 4, y: 192, width: 268 }),
    label(names.title, {
      ...text.title,
      size: 23,
      outline: 2.6,
      outlineColor: '#35165f',
      msg: look.msg,
      x: 34,
      y: 203,
      width: 208,
      fit: true,
    }),
    image('', { source: 'capsule_plum', x: 48, y: 242, width: 180, height: 32 }),
    label(names.remain, { ...text.timer, x: 60, y: 248, width: 156, align: 'center', fit: true }),
    ...cells(names.daily, words.giftsEveryDay302450, 278),
    ...cells(names.total, words.dayTotal312228, 406),
    image('', { source: 'capsule_paper', x: 10, y: 540, width: 256, height: 44 }),
    label('', { ...text.body, size: 18, msg: words.bonusVipExp302442, x: 26, y: 550, width: 150, fit: true }),
    label(names.vip, { ...text.number, size: 22, x: 176, y: 547, width: 74, align: 'right' }),
    label(names.price, { ...text.quiet, x: 10, y: 598, width: 256, align: 'center' }),
    image(names.line, { source: 'line', x: 98, y: 607, width: 80 }),
    button(names.buy, {
      skinName: 'OfferButtonSkin',
      msg: words.get20211,
      x: 138,
      y: 672,
      originX: 122,
      originY: 38,
      width: 244,
      height: 76,
    }),
  ] satisfies readonly Part[]);

export const BigMonthCardPanelSkin = skin('BigMonthCardPanelSkin', panelSize, [
  card(
    8,
    { view: 'card_small', paper: 'row_paper', band: 'band_blue', msg: words.smallMonthlyCard319002 },
    {
      card: 'smallC',
      title: 'titleTxt0',
      remain: 'remainTxt0',
      daily: 'prizeG',
      total: 'prizeG1',
      vip: 'desc1',
      buy: 'buyBtn0',
      price: 'oldPriceTxt0',
      line: 'oldPriceImg0',
    },
  ),
  card(
    292,
    { view: 'card_big', paper: 'row_chosen', band: 'band_purple', msg: words.bigMonthlyCard319001 },
    {
      card: 'bigC',
      title: 'titleTxt',
      remain: 'remainTxt',
      daily: 'prizeG2',
      total: 'prizeG3',
      vip: 'desc5',
      buy: 'buyBtn',
      price: 'oldPriceTxt',
      line: 'oldPriceImg',
    },
  ),
]);

const line = (msg: number, y: number) =>
  [
    image('', { source: 'mark_check', x: 300, y: y - 4, width: 30, height: 30 }),
    label('', { ...text.row, size: 19, msg, x: 336, y, width: 190, height: 48, wordWrap: true }),
  ] as const;

/** The big card alone. */
export const BigMonthCardViewSkin = windowSkin(
  'BigMonthCardViewSkin',
  { width: 580, height: 500, titleMsg: words.bigMonthlyCard319001 },
  [
    image('', { source: 'row_chosen', x: 30, y: 64, width: 520, height: 300 }),
    image('', { source: 'card_big', x: 44, y: 82, width: 236 }),
    label('', {
      ...text.number,
      size: 22,
      msg: words.diamondsInDays302453,
      x: 44,
      y: 322,
      width: 492,
      align: 'center',
      fit: true,
    }),
    ...line(words.diamondsRightAway302451, 92),
    ...line(words.diamondsEveryDay302452, 146),
    ...line(words.giftsEveryDay302450, 200),
    ...line(words.bonusVipExp302442, 254),
    label('remainTxt', { visible: false }),
    label('cTxt', { ...text.number, x: 60, y: 396, width: 180, align: 'center', fit: true }),
    button('buyBtn', { skinName: 'OfferButtonSkin', x: 262, y: 380, width: 260, height: 76 }),
  ],
);

/** Asks before a card that still runs is bought again. */
export const MonthCardAlertSkin = windowSkin(
  'MonthCardAlertSkin',
  { width: 520, height: 420, titleMsg: words.monthlyCard312229 },
  [
    image('', { source: 'panel_sunk', x: 32, y: 62, width: 456, height: 150 }),
    image('icon', { x: 60, y: 86 }),
    label('numTxt', { ...text.number, size: 26, x: 214, y: 120, width: 256, align: 'center', fit: true }),
    label('txt', {
      ...text.body,
      msg: words.yourCardIsStill312230,
      x: 44,
      y: 224,
      width: 432,
      height: 84,
      align: 'center',
      valign: 'middle',
    }),
    button('noBtn', { skinName: 'ButtonBlueMSkin', msg: words.cancel20021, x: 48, y: 326, width: 200 }),
    button('yesBtn', { skinName: 'ButtonGreenMSkin', msg: words.ok20020, x: 272, y: 326, width: 200 }),
  ],
);
