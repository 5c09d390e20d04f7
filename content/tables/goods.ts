import { phrase } from '#content/texts/phrases';
import { type Texts, textId } from '#content/texts/texts';
import { activityName, boxes, festivalPacks } from './activities';
import type { Row } from './archive';
import { skinId, soldSkins } from './heroes';
import { shopSkins } from './items';
import { rewards } from './rewards';
import { type MakeTables, range } from './tables';
import { platform } from './vip';

/** What a product costs, in hundredths of each money, and the diamonds that are worth as much. */
const prices: Record<number, { cny: number; usd: number; krw: number; diamonds: number }> = {
  0: { cny: 0, usd: 0, krw: 0, diamonds: 0 },
  1: { cny: 600, usd: 99, krw: 120000, diamonds: 60 },
  5: { cny: 3000, usd: 499, krw: 590000, diamonds: 300 },
  10: { cny: 6800, usd: 999, krw: 1200000, diamonds: 680 },
  15: { cny: 9800, usd: 1499, krw: 1800000, diamonds: 980 },
  20: { cny: 12800, usd: 1999, krw: 2500000, diamonds: 1280 },
  50: { cny: 32800, usd: 4999, krw: 6500000, diamonds: 3280 },
  100: { cny: 64800, usd: 9999, krw: 12900000, diamonds: 6480 },
};

interface Product {
  id: number;
  activity?: number;
  title: number;
  price: number;
  prizes?: string;
  /** Shown first, or offered on top. */
  shown?: string;
  limit?: number;
  row?: Row;
}

/** Plain goods of the store: the two monthly cards, then diamonds. Their order is their place there. */
function store(): Product[] {
  // what each day brings besides the card's diamonds; it grows with every further card of the kind
  const days = JSON.stringify([
    { min: 0, max: 1, extra_prize: rewards('item 1 x1000') },
    { min: 2, max: 2, extra_prize: rewards('item 1 x1000, item 4') },
    { min: 3, max: 9999, extra_prize: rewards('item 1 x2000, item 5') },
  ]);
  const card = (id: number, title: number, price: number, now: number, sku: string): Product => ({
    id,
    title,
    price,
    prizes: `diamonds ${now}`,
    limit: 1,
    row: { gp_sku: sku, total_diamond: now, condition_complex: days },
  });
  const diamonds = [1, 5, 10, 20, 50, 100].map((price, i) => {
    const amount = prices[price]?.diamonds ?? 0;
    const extra = Math.round((amount * i) / 50) * 5;
    return {
      id: i + 3,
      title: 190429,
      price,
      prizes: `diamonds ${amount + extra}`,
      limit: 9999,
      row: { total_diamond: amount, extra_diamond: extra, is_first_double: 1 },
    };
  });
  return [
    card(1, 319001, 15, 750, 'vandrel.product.yueka'),
    card(2, 319002, 5, 250, 'vandrel.product.xiaoyueka'),
    ...diamonds,
  ];
}

/** Packs by what they help with: for each yuan, things worth about 25 diamonds. */
const themes: Record<string, (worth: number) => string> = {
  /** Its levels hold what it brings. */
  pass: () => '',
  summon: (n) => scrolls(n).join(', '),
  growth: (n) => `diamonds ${n}, item 1 x${n * 60}, item 2 x${2.5 * n}`,
  equipment: (n) =>
    n < 1000
      ? `diamonds ${n}, item 10013 x${Math.max(1, Math.floor(n / 150))}, gold ${n * 300}`
      : `diamonds ${n}, item 10014 x${Math.floor(n / 750)}, item 2 x${2 * n}, gold ${n * 100}`,
  tree: (n) => `diamonds ${n}${several('item 17', Math.floor(n / 300))}, item 18 x${Math.max(3, Math.round(n / 40))}`,
  fruits: (n) => fruits(n).join(', '),
  /** Its goals bring the rest. */
  trail: (n) => `diamonds ${n}`,
  // what stands written on these cards
  eventCard: () => 'item 1 x88000, item 10014, diamonds 500, item 2 x240',
  newYearCard: () => 'item 1 x88000, item 10014, diamonds 500, item 2 x320',
  hero: (n) =>
    `diamonds ${n}, fragment 10 x${Math.max(1, Math.round(n / 50))}${several('item 17', Math.round(n / 700))}`,
};

/** Paid packs of activities: their prices, one pack each, and what is in them. */
const packs: { activities: number[]; theme: keyof typeof themes; prices: number[]; limit?: number }[] = [
  { activities: [102], theme: 'hero', prices: [1] },
  { activities: [1004, 1005], theme: 'summon', prices: [1, 5, 10, 20] },
  { activities: [2013, 2021], theme: 'hero', prices: [20], limit: 3 },
  { activities: [3001, 3002, 3018, 3019, 3059, 3060], theme: 'hero', prices: [10] },
  { activities: [3003, 3004, 3005, 3008, 3010, 3029], theme: 'growth', prices: [5] },
  { activities: [3009, ...range(3020, 3028)], theme: 'growth', prices: [20] },
  { activities: [3011, 3012, 3013], theme: 'equipment', prices: [50] },
  { activities: [3014, 3015, 3016, 3017], theme: 'equipment', prices: [5] },
  { activities: range(3050, 3058), theme: 'equipment', prices: [50] },
  { activities: [3006], theme: 'equipment', prices: [5] },
  { activities: [3077, 3667], theme: 'fruits', prices: [10] },
  { activities: [3967], theme: 'summon', prices: [10] },
  { activities: [3666, 3966], theme: 'trail', prices: [10] },
  { activities: [4001], theme: 'growth', prices: [15] },
  { activities: [4002], theme: 'eventCard', prices: [15] },
  { activities: [4007], theme: 'newYearCard', prices: [15] },
  { activities: [4004, 9008], theme: 'pass', prices: [10] },
];

/** A product's id is its activity's number and its place there. */
const activityPacks = (): Product[] =>
  packs.flatMap(({ activities, theme, prices: costs, limit = 1 }) =>
    activities.flatMap((activity) =>
      costs.map((price, i) => ({
        id: activity * 10 + i + 1,
        activity,
        title: activity,
        price,
        prizes: themes[theme]?.(prices[price]?.diamonds || 30) ?? '',
        limit,
      })),
    ),
  );

/**
 * Packs whose content is worth two and a half times their price in diamonds: as many of one thing as that buys beside the
 * diamonds themselves, and change. A pack of the week shows the change as its extra.
 */
const fruits = (n: number): string[] => [
  `diamonds ${n}${several('item 17', Math.floor(n / 200))}`,
  `gold ${((1.5 * n) % 300) * 1000}`,
];
const scrolls = (n: number): string[] => [
  `diamonds ${n}${several('item 5', Math.floor((1.5 * n) / 250))}`,
  `item 4 x${Math.max(1, Math.round(((1.5 * n) % 250) / 30))}`,
];
const wishes = (n: number): string[] => [
  `diamonds ${n}${several('item 7', Math.floor((1.5 * n) / 150))}`,
  `item 6 x${Math.max(1, Math.round(((1.5 * n) % 150) / 50))}`,
];
const several = (thing: string, count: number): string => (count ? `, ${thing} x${count}` : '');

const weighed: { activity: number; prices: number[]; content: (worth: number) => string[] }[] = [
  { activity: 1002, prices: [1, 5, 10, 15, 20], content: fruits },
  { activity: 1003, prices: [1, 5, 10, 15, 20], content: scrolls },
  { activity: 3075, prices: [10], content: fruits },
  { activity: 3503, prices: [1], content: scrolls },
  { activity: 4005, prices: [10], content: wishes },
];

/** What costs nothing in the weeks' and months' packs. Of the weekly ones, the event of that week's chests chooses. */
const free: [activity: number, shown: string, extra: string, during?: number][] = [
  [1002, 'diamonds 200, item 5', ''],
  [1003, 'diamonds 50, item 5', 'item 404 x10', 2222],
  [1003, 'diamonds 50, item 115 x6', 'item 405 x10', 2223],
  [1003, 'diamonds 50, item 31 x5', 'item 403 x10', 2221],
];

const eventPacks = (): Product[] => {
  const all = [
    ...free.map(([activity, shown, extra, during = 0]) => ({ activity, price: 0, shown, extra, during })),
    ...weighed.flatMap(({ activity, prices: costs, content }) =>
      costs.map((price) => {
        const [shown = '', extra = ''] = content(prices[price]?.diamonds ?? 0);
        return { activity, price, shown, extra, during: 0 };
      }),
    ),
    // the stamps that perks add to the weeks' events come by letter
    ...[5, 15].map((price, i) => ({ activity: 3501, price, shown: `diamonds ${[250, 450][i]}`, extra: '', during: 0 })),
  ];
  return all.map(({ activity, price, shown, extra, during }, i) => ({
    id: activity * 10 + all.slice(0, i + 1).filter((one) => one.activity === activity).length,
    activity,
    title: activity,
    price,
    prizes: [shown, extra].filter(Boolean).join(', '),
    shown,
    limit: activity === 3501 ? 99 : 1,
    row: { extra_prizes: rewards(extra), condition_min: during },
  }));
};

/** What the offers sell that have windows of their own: a hero, then six packs of which each opens the next. */
const offerPacks = (): Product[] =>
  (
    [
      [3007, 15, 'hero 524, diamonds 980, item 5 x2'],
      [3062, 5, 'diamonds 300, fragment 10 x9'],
      [3063, 10, 'diamonds 680, fragment 10 x14, item 17'],
      [3064, 15, 'diamonds 980, fragment 10 x18, item 17, item 5'],
      [3065, 20, 'diamonds 1280, fragment 10 x20, item 17 x2, item 5'],
      [3066, 20, 'diamonds 1280, fragment 10 x16, item 17 x2, item 5 x2'],
      [3067, 20, 'diamonds 1280, fragment 10 x20, item 17, item 5 x2'],
    ] as const
  ).map(([activity, price, prizes]) => ({ id: activity * 10 + 1, activity, title: activity, price, prizes }));

/** The boxes and stages that cost money; their rows are shown. */
const boxPacks = (): Product[] =>
  [3068, 4009].flatMap((activity) =>
    boxes
      .filter(({ price }) => !price)
      .map(({ content }, i) => ({
        id: activity * 10 + i + 1,
        activity,
        title: activity,
        price: [5, 10][i] ?? 5,
        prizes: content,
      })),
  );

/** The winter fair's packs, which also bring what its stall takes. */
const fairPacks = (): Product[] =>
  (
    [
      [413453, 1, 'diamonds 60, item 291 x18'],
      [413454, 5, 'diamonds 300, item 5, item 291 x40'],
      [413455, 10, 'diamonds 680, item 17 x3, item 291 x24'],
    ] as const
  ).map(([title, price, prizes], i) => ({ id: 70_071 + i, activity: 7007, title, price, prizes }));

/** The dig's packs: keys beside the diamonds that they cost. */
const digPacks = (): Product[] =>
  (
    [
      [1, 'diamonds 60, item 38 x4'],
      [5, 'diamonds 300, item 38 x10, item 5'],
      [10, 'diamonds 680, item 38 x26, item 5 x2'],
    ] as const
  ).map(([price, prizes], i) => ({ id: 70_061 + i, activity: 7006, title: 7006, price, prizes }));

/** Activities whose packs hold a skin card, named by the pack's condition. */
export const skinActivities = [4011, 4012, 4014, 4015];

/** Packs with a hero: the one who stands in the middle of their view, and help for him. */
const heroPacks = (
  [
    [4003, 100, 'fragment 10509 x50, diamonds 6480, item 5 x20, item 17 x11'],
    [4006, 100, 'fragment 10501 x50, diamonds 6480, item 5 x20, item 17 x11'],
    [4117, 50, 'fragment 532 x50, diamonds 3280, item 5 x8, item 17 x5'],
    [4118, 50, 'fragment 10502 x50, diamonds 3280, item 5 x8, item 17 x5'],
  ] as const
).map(([activity, price, prizes]) => ({ id: activity * 10 + 1, activity, title: activity, price, prizes }));

/** The same, but the players choose the hero themselves, before they pay. */
const choice = [502, 507, 553, 526, 515, 594].map((hero) => `fragment ${hero} x50`).join(', ');
const chosenPacks = (
  [
    [3700, 10, 'diamonds 350, item 4 x5'],
    [3701, 15, 'diamonds 500, item 5 x2, item 4 x8'],
    [3702, 20, 'diamonds 1000, item 5 x3, item 4 x8'],
    [3703, 20, 'diamonds 1000, item 5 x3, item 4 x8'],
  ] as const
).map(([activity, price, prizes]) => ({
  id: activity * 10 + 1,
  activity,
  title: activity,
  price,
  prizes,
  row: { condition_complex: rewards(choice) },
}));

function named(texts: Texts): Product[] {
  const vip = range(1, 13).map((level) => ({
    id: 4307 + level,
    activity: 199,
    title: texts.add('goods', 4307 + level, phrase('pack.vip', { n: level })),
    price: [1, 5, 5, 10, 10, 15, 15, 20, 20, 50, 50, 100, 100][level - 1] ?? 100,
    prizes: `item 5 x${level * 2}, item 17 x${Math.ceil(level / 2)}, gold ${level * 100000}, item 2 x${level * 100}`,
    row: { condition_min: level },
  }));
  // the rookie deals of the camp's days 4 to 10: the first is free
  const rookie = range(4, 10).flatMap((day) => {
    const title = texts.add('goods', 304_000 + day, phrase('pack.day', { n: day }));
    return [0, 1, 5, 10].map((price, i) => ({
      id: 304_000 + day * 10 + i,
      activity: 304,
      title,
      price,
      prizes: price
        ? (themes[['growth', 'summon', 'equipment', 'tree'][i] ?? '']?.(prices[price]?.diamonds ?? 0) ?? '')
        : 'diamonds 20',
      row: { condition_min: day },
    }));
  });
  // the gift shop: in each of four seasons new clothes, and what helps whoever wears them
  const opening = shopSkins.flatMap((hero, at) =>
    [
      { title: 424801 + at, price: 10, prizes: `fragment ${skinId(hero)} x50, diamonds 680` },
      { title: 424805, price: 20, prizes: 'fragment 10 x20, diamonds 1280, item 5 x2, item 17' },
    ].map((pack, i) => ({
      id: 301_000 + (at + 1) * 10 + i,
      activity: 301,
      ...pack,
      row: { condition_min: at + 1 },
    })),
  );
  const festival = festivalPacks.map((prizes, i) => ({
    id: 50041 + i,
    activity: 5004,
    title: [415353, 415354][i] ?? 0,
    price: [5, 10][i] ?? 5,
    prizes,
  }));
  const skins = soldSkins.map(({ hero }, i) => {
    const skin = skinId(hero);
    return {
      id: 10_000_000 + skin,
      activity: skinActivities[i % 4],
      title: textId('skin', skin),
      price: 20,
      prizes: `fragment ${skin} x50, diamonds 1280`,
      row: { condition_min: skin },
    };
  });
  return [...vip, ...rookie, ...opening, ...heroPacks, ...chosenPacks, ...festival, ...skins];
}

export const goodsTables: MakeTables = (texts) => {
  const own = store().map((product, i) => ({ ...product, order: i + 1, type: 0 }));
  const rest = [
    ...activityPacks(),
    ...eventPacks(),
    ...offerPacks(),
    ...fairPacks(),
    ...digPacks(),
    ...boxPacks(),
    ...named(texts),
  ].map((product, i) => ({
    ...product,
    order: 100 + i,
    type: 1,
  }));
  return {
    BaseVipMallList: [...own, ...rest].map(
      ({ id, activity = 0, title, price, prizes = '', shown, limit = 1, order, type, row }) => {
        const money = prices[price];
        return {
          mall_id: id,
          pf: platform,
          pf_order: order,
          act_id: activity,
          mall_type: type,
          title: title === activity ? activityName(activity) : title,
          gp_sku: `margin.product.${id}`,
          price_cny: money?.cny ?? 0,
          price_usd: money?.usd ?? 0,
          price_krw: money?.krw ?? 0,
          vip_exp_r: money?.diamonds ?? 0,
          buy_limit: limit,
          prizes: rewards(prizes),
          show_prizes: rewards(shown ?? prizes),
          extra_prizes: type ? rewards('item 4') : '',
          ...row,
        };
      },
    ),
  };
};
