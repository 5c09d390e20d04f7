import type { Row } from './archive';
import { heroes } from './heroList';
import { rewardMap, rewards } from './rewards';
import { type MakeTables, range } from './tables';
import { readTsv } from './tsv';

/** Shops by kind: 1 market, 3 quick buying, 8 and 9 the cave's merchants, 10 grand merchant, 14 month's shop … */
const refresh: Record<number, string> = {
  2: 'diamonds 20',
  4: 'item 3 x50',
  5: 'diamonds 20',
  6: 'diamonds 20',
  7: 'diamonds 20',
  8: 'diamonds 20',
  9: 'diamonds 50',
  18: 'diamonds 20',
};
const marketRefresh = 20;

function goodsRows(): Row[] {
  const places = new Map<number, number>();
  return readTsv('tables/shops.tsv').map(({ shop, goods = '', price = '', limit, before = '', id }) => {
    const kind = Number(shop);
    const place = (places.get(kind) ?? 0) + 1;
    places.set(kind, place);
    const sale = /^sale ([\d.]+)$/.exec(before)?.[1];
    return {
      // Some have numbers of their own, by which shops mark them as popular.
      goods_id: Number(id) || kind * 1000 + place,
      mall_type: kind,
      prizes: rewards(goods),
      prices: rewards(price),
      develop: sale ? JSON.stringify({ sale: Number(sale) }) : before && rewards(before),
      buy_limit: Number(limit),
      mall_order: place,
    };
  });
}

/** What the market's shelves may show, and how often. The first of a new player's shelves is the grand scroll. */
const market: { goods: string; gold?: number; diamonds?: number; sale?: number; rate: number }[] = [
  { goods: 'item 5', diamonds: 50, sale: 0.2, rate: 0 },
  { goods: 'item 4', gold: 30000, rate: 15 },
  { goods: 'item 4 x2', diamonds: 48, sale: 0.8, rate: 10 },
  { goods: 'item 1 x3000', gold: 30000, rate: 15 },
  { goods: 'item 2 x30', gold: 40000, rate: 15 },
  { goods: 'item 2 x100', diamonds: 60, rate: 8 },
  { goods: 'item 10011', gold: 20000, rate: 12 },
  { goods: 'item 10012', gold: 80000, rate: 10 },
  { goods: 'item 10013', diamonds: 120, sale: 0.8, rate: 6 },
  { goods: 'fragment 20 x5', gold: 60000, rate: 12 },
  { goods: 'fragment 10 x5', diamonds: 160, sale: 0.8, rate: 5 },
  { goods: 'item 5', diamonds: 200, sale: 0.8, rate: 6 },
  { goods: 'item 6', diamonds: 40, sale: 0.8, rate: 8 },
  { goods: 'item 9', diamonds: 16, sale: 0.8, rate: 8 },
  { goods: 'item 10 x20', gold: 50000, rate: 8 },
  { goods: 'item 11 x2', diamonds: 16, sale: 0.8, rate: 6 },
  { goods: 'item 19 x20', gold: 40000, rate: 12 },
  { goods: 'item 20 x5', gold: 50000, rate: 8 },
];

/** The eight prizes of the wish pools are drawn from these; the rare ones can be won once a round. */
const pools: Record<number, { prize: string; rate: number; rare?: boolean }[]> = {
  1: [
    { prize: 'hero 364', rate: 3, rare: true },
    { prize: 'fragment 20 x30', rate: 3, rare: true },
    { prize: 'item 5', rate: 8 },
    { prize: 'fragment 20 x10', rate: 12 },
    { prize: 'item 10013', rate: 8 },
    { prize: 'item 2 x60', rate: 16 },
    { prize: 'item 4', rate: 18 },
    { prize: 'gold 30000', rate: 16 },
    { prize: 'item 1 x8000', rate: 16 },
    { prize: 'artifact 101', rate: 2, rare: true },
    { prize: 'item 10 x30', rate: 14 },
    { prize: 'item 19 x15', rate: 14 },
  ],
  2: [
    { prize: 'hero 526', rate: 1, rare: true },
    { prize: 'hero 10507', rate: 1, rare: true },
    { prize: 'fragment 10 x50', rate: 2, rare: true },
    { prize: 'fragment 10 x10', rate: 12 },
    { prize: 'item 17', rate: 14 },
    { prize: 'item 5 x2', rate: 14 },
    { prize: 'item 10014', rate: 10 },
    { prize: 'item 2 x300', rate: 16 },
    { prize: 'gold 150000', rate: 16 },
    { prize: 'item 18 x5', rate: 14 },
    { prize: 'artifact 701', rate: 2, rare: true },
    { prize: 'item 28', rate: 6 },
  ],
};

/** What the wishing tree shows for each element; 9 stands for light and dark. */
const wishingTree = (): Row[] =>
  [1, 2, 3, 4, 9].flatMap((element) => {
    const of = heroes.filter(
      (hero) => hero.summoned && (element === 9 ? hero.element > 4 : hero.element === element) && hero.star >= 4,
    );
    const best = of.filter((hero) => hero.star === 5);
    return [best, ...best.slice(0, 4).map((hero) => [hero]), of.filter((hero) => hero.star === 4)].map((group) => ({
      role_element: element,
      prizes: rewards(group.map((hero) => `fragment ${hero.id} x${hero.star === 5 ? 50 : 30}`).join(', ')),
    }));
  });

export const shopTables: MakeTables = () => ({
  BaseMallTypeList: [...range(1, 10), 14, 17, 18].map((type) => ({
    type,
    force_refresh_data: refresh[type] ? rewards(refresh[type] ?? '') : '',
    force_refresh_cost: type === 1 ? marketRefresh : 0,
  })),
  BaseMallList: goodsRows(),
  BaseMarketList: market.map(({ goods, gold, diamonds = 0, sale, rate }, i) => ({
    market_pid: i + 1,
    product_data: rewards(goods),
    develop: sale ? JSON.stringify({ sale }) : '',
    price_type: gold ? 1 : 2,
    buy_price: gold ?? diamonds,
    prices: JSON.stringify(rewardMap(gold ? `gold ${gold}` : `diamonds ${diamonds}`)),
    rate,
  })),
  BaseWishList: [
    { type: 1, limit_level: 14, limit_vip: 0, force_refresh_cost: 50 },
    { type: 2, limit_level: 60, limit_vip: 3, force_refresh_cost: 100 },
  ],
  BaseWishPoolList: Object.entries(pools).flatMap(([type, prizes]) =>
    prizes.map(({ prize, rate, rare }, i) => ({
      goods_id: Number(type) * 1000 + i + 1,
      type: Number(type),
      draw_prizes: rewards(prize),
      is_draw_limit: rare ? 1 : 0,
      rate,
    })),
  ),
  BaseMysticalSummonPrizesList: wishingTree().map((row, i) => ({ auto_id: i + 1, ...row })),
});
