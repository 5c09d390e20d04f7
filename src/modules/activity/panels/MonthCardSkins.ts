import * as words from '#data/words';
import { type Part, button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { panelSize, whole } from '#ui/offers/pieces';

interface Names<R, D, T, V, B, P, N> {
  remain: R;
  daily: D;
  total: T;
  vip: V;
  buy: B;
  price: P;
  title: N;
}

const cells = <const Id extends string>(id: Id, msg: number, y: number) =>
  [
    label('', { ...text.quiet, size: 17, msg, x: 16, y, width: 240, fit: true }),
    image('', { source: 'panel_sunk', x: 10, y: y + 24, width: 256, height: 96 }),
    group(id, { x: 18, y: y + 34, width: 240, height: 76, layout: { kind: 'horizontal', gap: 6 } }),
  ] as const;

/** One card from its view down to its price. The big one lies on golden paper. */
const card = <
  const R extends string,
  const D extends string,
  const T extends string,
  const V extends string,
  const B extends string,
  const P extends string,
  const N extends string,
>(
  x: number,
  look: { view: string; paper: string; band: string; msg: number },
  names: Names<R, D, T, V, B, P, N>,
) =>
  group('', { x, top: 10, width: 276, height: 730 }, [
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
    label(names.remain, { ...text.good, x: 10, y: 246, width: 256, align: 'center' }),
    ...cells(names.daily, words.giftsEveryDay302450, 278),
    ...cells(names.total, words.dayTotal312228, 406),
    image('', { source: 'capsule_paper', x: 10, y: 540, width: 256, height: 44 }),
    label('', { ...text.body, size: 18, msg: words.bonusVipExp302442, x: 26, y: 550, width: 150, fit: true }),
    label(names.vip, { ...text.number, size: 22, x: 176, y: 547, width: 74, align: 'right' }),
    label(names.price, { ...text.quiet, x: 10, y: 598, width: 256, align: 'center' }),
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
      title: 'titleTxt0',
      remain: 'remainTxt0',
      daily: 'prizeG',
      total: 'prizeG1',
      vip: 'desc1',
      buy: 'buyBtn0',
      price: 'oldPriceTxt0',
    },
  ),
  card(
    292,
    { view: 'card_big', paper: 'row_chosen', band: 'band_purple', msg: words.bigMonthlyCard319001 },
    {
      title: 'titleTxt',
      remain: 'remainTxt',
      daily: 'prizeG2',
      total: 'prizeG3',
      vip: 'desc5',
      buy: 'buyBtn',
      price: 'oldPriceTxt',
    },
  ),
]);
