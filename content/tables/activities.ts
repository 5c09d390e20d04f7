import { phrase } from '#content/texts/phrases';
import { type Text, type Texts, textId } from '#content/texts/texts';
import type { Row } from './archive';
import { goalText } from './goals';
import { heroOf } from './heroList';
import { rewardMap, rewards } from './rewards';
import { type MakeTables, range } from './tables';
import { readTsv } from './tsv';
import { platform } from './vip';

/** A cell names a message by its number, or a phrase, which may be followed by the number to put into it. */
function named(cell: string, keep: (text: Text) => number): number {
  if (/^\d+$/.test(cell)) return Number(cell);
  const [key = '', n = ''] = cell.split(' ');
  return keep(phrase(key, n ? { n } : {}));
}

const activities = readTsv('tables/activities.tsv');

/** The text that names an activity. */
export function activityName(id: number): number {
  const name = activities.find((line) => line.id === String(id))?.name ?? '';
  return /^\d+$/.test(name) ? Number(name) : textId('activity', id);
}

/** Whose goals begin again once all are reached, and how often they are there. */
const rounds: Record<string, number> = { 2006: 2 };

const activityRows = (texts: Texts): Row[] =>
  activities.map(({ id = '', name = '', window, kind, params = '' }, i) => ({
    act_id: Number(id),
    act_name: named(name, (text) => texts.add('activity', Number(id), text)),
    act_no: `act_${id},act_b_${id}`,
    act_order: i + 1,
    act_show_type: Number(window),
    act_type: Number(kind),
    act_is_multiwheel: rounds[id] ? 1 : 0,
    act_n_rounds_max: rounds[id] ?? 0,
    act_params: params,
  }));

/** An item's id is its activity's number and its place there. */
const itemId = (activity: number, place: number): number => activity * 100 + place;

function items(texts: Texts): Row[] {
  const rows: Row[] = [];
  const add = (activity: number, row: Row) => {
    const place = rows.filter((one) => one.act_id === activity).length + 1;
    rows.push({
      act_item_id: itemId(activity, place),
      act_id: activity,
      act_pf: platform,
      act_item_order: place,
      ...row,
    });
  };
  const goals = new Map<string, number>();
  const goalOf = (cell: string): string => {
    if (!goals.has(cell))
      goals.set(
        cell,
        named(cell, (text) => texts.add('goal', goals.size + 1, text)),
      );
    return String(goals.get(cell));
  };

  for (const { activity, goal = '', targets = '', prizes = '', at } of readTsv('tables/events.tsv')) {
    const steps = prizes.split(' / ');
    const numbers = targets.split(' ').map(Number);
    if (steps.length !== numbers.length)
      throw new Error(`${at}: ${numbers.length} targets, but ${steps.length} prizes`);
    for (const [i, target] of numbers.entries()) {
      add(Number(activity), {
        act_item_name: goalOf(goal),
        act_item_condition_min: target,
        act_item_condition_max: target,
        act_item_condition_complex: Number(activity) === 9008 ? JSON.stringify({ lv: target }) : '',
        act_item_prizes: rewards(steps[i] ?? ''),
      });
    }
  }
  for (const { activity, goods = '', price = '', limit, vip } of readTsv('tables/exchanges.tsv')) {
    const place = rows.filter((one) => one.act_id === Number(activity)).length;
    add(Number(activity), {
      act_item_prizes: rewards(goods),
      act_item_condition_complex: JSON.stringify({
        spends: rewardMap(price),
        limit: Number(limit),
        limit_buy_time: Number(limit),
        chest_type: place + 1,
      }),
      // from which VIP level on it is sold
      act_item_condition_min: Number(vip),
      act_item_condition_max: place + 1,
    });
  }
  addGifts(add, texts);
  addGames(add);
  addHeroes(add, texts);
  return rows;
}

type Add = (activity: number, row: Row) => void;
const prizes = (list: string): Row => ({ act_item_prizes: rewards(list) });
const complex = (value: object): Row => ({ act_item_condition_complex: JSON.stringify(value) });

/** The festival's packs for money: their rows are shown, their products sold. */
export const festivalPacks = ['diamonds 300, item 290 x30, item 4 x5', 'diamonds 680, item 290 x70, item 5, item 4 x3'];

const [FOR_GOLD, FOR_DIAMONDS, FOR_MONEY] = [1, 2, 3];
/** What lies in boxes and stages that are sold one by one. Those for money are worth 25 diamonds for each yuan. */
export const boxes = [
  { kind: FOR_GOLD, price: 'gold 100000', content: 'item 4 x3, item 2 x50' },
  { kind: FOR_DIAMONDS, price: 'diamonds 200', content: 'item 5' },
  { kind: FOR_DIAMONDS, price: 'diamonds 300', content: 'item 17, item 2 x120' },
  { kind: FOR_MONEY, price: '', content: 'diamonds 300, item 5, fragment 10 x4' },
  { kind: FOR_MONEY, price: '', content: 'diamonds 680, item 17 x2, fragment 10 x8, gold 20000' },
];

/** Who is wanted, and for whom: so many of some stars, and sometimes of one class. */
const wanted: { hero: number; asks: [stars: number, count: number, profession?: number][]; stuff?: string }[] = [
  {
    hero: 507,
    asks: [
      [4, 2],
      [3, 3],
    ],
    stuff: 'item 2 x100',
  },
  {
    hero: 518,
    asks: [
      [4, 2],
      [3, 3],
    ],
    stuff: 'item 2 x200',
  },
  {
    hero: 526,
    asks: [
      [4, 2],
      [3, 3],
    ],
    stuff: 'item 2 x300',
  },
  {
    hero: 515,
    asks: [
      [4, 2],
      [3, 2, 3],
    ],
    stuff: 'item 2 x400',
  },
  {
    hero: 594,
    asks: [
      [4, 2],
      [3, 2, 1],
    ],
    stuff: 'item 2 x500',
  },
  { hero: 511, asks: [[4, 3]] },
];

/** The scores at which the festival's chests open, and what is in them. */
const festivalChests: [score: number, prizes: string][] = [
  [100, 'diamonds 200, item 5'],
  [200, 'item 17'],
  [300, 'item 5 x2'],
  [450, 'item 17 x2'],
  [650, 'item 5 x3'],
  [1000, 'item 17 x3, fragment 10 x10'],
];

/** What payments and days bring. */
function addGifts(add: Add, texts: Texts): void {
  // what the first top-up brings: screens ask for this very row
  add(102, { act_item_id: 1, ...prizes('hero 532, item 5 x3, gold 100000, item 1 x30000') });
  for (const day of [
    'item 5 x2, gold 100000',
    'item 17, item 2 x200',
    'item 5 x3, gold 200000',
    'item 17 x2',
    'hero 502',
  ]) {
    add(201, prizes(day));
  }
  // a red packet for each day: how much is in it is drawn
  for (const day of range(1, 7)) add(203, { act_item_condition_max: day });
  add(3504, { act_item_id: 3504, ...prizes('diamonds 100, item 4 x3') });
  // the packs of the eight days: a free one, one for VIPs, two that come with the monthly cards
  for (const pack of [
    'item 5, gold 30000',
    'item 5 x2, item 2 x100',
    'item 5 x3, diamonds 200',
    'item 5 x5, diamonds 500',
  ]) {
    add(110, prizes(pack));
  }
  // the chest at the end of the heroes' road, and the points that it takes
  add(913, { ...prizes('item 30061'), act_item_condition_max: 300 });
  // top-up ladders, in each channel's money: a tenth of it comes back
  const total = String(texts.add('goal', 900, phrase('goal.topup')));
  for (const ladder of [4101, 4102])
    for (const [usd, list] of topUpSteps)
      add(ladder, { act_item_name: total, ...complex({ usd, cny: usd * 6, krw: usd * 1200 - 100 }), ...prizes(list) });
  // the same by VIP experience, each step with a name of its own
  for (const [name, exp, list] of vipSteps)
    add(4103, { act_item_name: String(name), act_item_condition_max: exp, ...prizes(list) });
}
const topUpSteps: [usd: number, prizes: string][] = [
  [1, 'diamonds 6'],
  [5, 'diamonds 24'],
  [15, 'diamonds 60'],
  [30, 'diamonds 90'],
  [60, 'diamonds 180'],
  [100, 'diamonds 240'],
  [200, 'diamonds 100, item 5 x2'],
];
const vipSteps: [name: number, exp: number, prizes: string][] = [
  [302568, 1600, 'diamonds 160'],
  [302569, 5000, 'diamonds 90, item 5'],
  [302570, 15_000, 'diamonds 250, item 5 x3'],
];

/** The release shop's guests, whom `shops.tsv` sells while they are here. */
const guests = [10502, 10509, 10501, 10507, 10508, 594];
/** Whoever summons one of these gets something on top. */
const welcomed = [421, 410, 487, 520, 526];
/** Heroes to be won: their stars and element, how many, and what they bring. */
const toWin: [stars: number, element: number, count: number, prizes: string][] = [
  [3, 1, 2, 'diamonds 40'],
  [3, 2, 3, 'diamonds 60'],
  [4, 3, 2, 'item 5'],
  [4, 4, 4, 'diamonds 100'],
  [5, 1, 1, 'item 5'],
];

/** Events about certain heroes. */
function addHeroes(add: Add, texts: Texts): void {
  const title = String(texts.add('goal', 901, phrase('goal.win')));
  for (const [stars, element, count, list] of toWin)
    add(2007, {
      act_item_name: title,
      act_item_condition_min: stars,
      act_item_condition_max: count,
      ...complex({ element }),
      ...prizes(list),
    });
  for (const guest of guests) add(2008, prizes(`hero ${guest}`));
  for (const hero of welcomed) add(2009, { ...complex({ role_id: hero }), ...prizes('diamonds 100, item 5') });
}

/** Rows whose conditions have a form of their own. */
function addGames(add: Add): void {
  // boxes and stages: the first for gold, then diamonds, then money, as often as their products say
  for (const store of [3068, 4009]) {
    for (const [at, { kind, price, content }] of boxes.entries()) {
      add(store, {
        ...complex({ ty: kind, limit: 1, spends: rewardMap(price) }),
        ...prizes(content),
        act_item_condition_max: at + 1,
      });
    }
  }
  // heroes wanted: their 50 fragments for heroes of some stars, of the same element, and some of one class only
  for (const [i, { hero, asks, stuff }] of wanted.entries()) {
    const { element } = heroOf(hero);
    add(2013, {
      act_item_name: `act_task${i + 1}`,
      ...complex({
        r_limit: asks.map(([stars, count, profession = 0]) => [stars, element, profession, count]),
        ...(stuff && { stuff: rewardMap(stuff) }),
      }),
      ...prizes(`fragment ${hero} x50`),
    });
  }
  // the festival's three figures: hits it takes, times they can be finished, three prizes and their chances
  for (const hits of [20, 50, 100]) {
    const sweets = (id: number, forTwenty: number) => rewardMap(`item ${id} x${(forTwenty * hits) / 20}`);
    add(5001, {
      ...complex({
        pro_limit: hits,
        kill_limit: 10,
        prize1: sweets(291, 16),
        prize2: sweets(292, 10),
        prize3: sweets(293, 8),
        weight: [60, 30, 10],
      }),
    });
  }
  for (const pack of festivalPacks) add(5004, prizes(pack));
}

/** Opening days: the kind of a row decides what it shows and where it leads; "buy" rows sell for diamonds. */
function openingDays(texts: Texts): { rows: Row[]; types: Row[] } {
  const kinds: Record<number, string> = {
    1: '190027',
    2: '20055',
    3: '20050',
    5: '20058',
    6: '20025',
    7: '20062',
    8: '20048',
    9: '190058',
    10: '190289',
    11: '302279',
    12: '20088',
    15: '320008',
    16: '20159',
    18: '302323',
  };
  const places = new Map<string | undefined, number>();
  // The client counts the heroes of the growth road from this row on.
  let heroOffers = 131;
  const HERO_OFFER = 18;
  const rows = readTsv('tables/opening.tsv').map(({ day, kind, goal = '', target, prizes = '', price = '' }) => {
    const [now, before, limit] = price.split(' ').map(Number);
    const place = (places.get(day) ?? 0) + 1;
    places.set(day, place);
    const id = Number(day) * 100 + place;
    const hero = Number(kind) === HERO_OFFER ? (heroOffers += 1) : 0;
    return {
      act_open_id: hero || id,
      open_type_id: Number(kind) === 4 ? 3 : Number(kind) === 14 ? 12 : Number(kind),
      act_day: Number(day),
      func_type: Number(kind),
      conditions: JSON.stringify(price ? { limit, cur_price: now, ori_price: before } : { min: Number(target) }),
      condition_desc: price
        ? Number(goal)
        : texts.add(
            'opening',
            id,
            goalText(
              /^\d+$/.test(goal) ? Number(goal) : (goal.split(' ')[0] ?? ''),
              goal.split(' ')[1] ?? Number(target),
            ),
          ),
      prizes: rewards(prizes),
    };
  });
  const types = Object.entries(kinds).map(([kind, name], i) => ({
    open_type_id: Number(kind),
    open_type_order: i + 1,
    open_type_desc: Number(name),
  }));
  return { rows, types };
}

export const activityTables: MakeTables = (texts) => {
  const opening = openingDays(texts);
  return {
    BaseActivityList: activityRows(texts),
    BaseActivityItemsList: items(texts),
    BaseActivityItemsOpenList: opening.rows,
    BaseActivityOpenTypeList: opening.types,
    BaseActivityEasterChestPrizesList: festivalChests.map(([score, list], at) => ({
      chest_id: at + 1,
      score,
      prizes: rewards(list),
    })),
  };
};
