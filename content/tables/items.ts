/*
 * Turns the lines of `items.tsv` into the tables of resources, props, equipment, sets, artifacts,
 * gems and fragments. A line's `kind` picks the function that makes its row, and its `data` cell
 * holds short phrases that regular expressions take apart, so the wording in the file is part of
 * the format. Both source files are read when the module loads; rows are made when `itemTables` is
 * called, and most row functions add their names and stories to the collection passed as `all`.
 * Fragments also draw on the hero list and on the skins sold as cards.
 */
import { phrase } from '#content/texts/phrases';
import { allLanguages, type Text, type Texts } from '#content/texts/texts';
import type { Row } from './archive';
import { artOf, formOf, heroes, heroOf } from './heroList';
import { skinId, soldSkins } from './heroes';
import { rewardMap, rewards } from './rewards';
import { fraction, type MakeTables, roundish } from './tables';
import { type Line, readTsv } from './tsv';

/**
 * Kept in file order, which `gemSuitRows` and the numbering of rows rely on.
 */
const lines = readTsv('tables/items.tsv');
/**
 * Stories as written in the source file, by key; not to be confused with `all`, the collection
 * that the tables fill.
 */
const texts = new Map(readTsv('texts/item-texts.tsv').map((line) => [line.key, line]));
/**
 * Matches the whole word, so "equipment" leaves out "class equipment". A kind that no line has
 * gives an empty list, not an error.
 */
const kind = (name: string) => lines.filter((line) => line.kind === name);
/**
 * An empty cell reads as 0, but a column that is not there gives NaN.
 */
const number = (line: Line, column: string) => Number(line[column]);
const nameOf = (line: Line): Text => allLanguages((language) => line[language] ?? '');
/**
 * The key starts with the line's own kind, as in `prop.3.description`. A line without a story
 * stops the build, while a story without one of the languages gets an empty text there.
 */
function storyOf({ kind: of, id }: Line): Text {
  const story = texts.get(`${of}.${id}.description`);
  if (!story) throw new Error(`content/texts/item-texts.tsv has no ${of}.${id}.description`);
  return allLanguages((language) => story[language] ?? '');
}
const iconOf = (of: string, id: number | string): string => `icon_${of}_${id}`;

/** Reads "106:0.05 161:0.04" into an object from effect to value. */
const effects = (text: string): Record<string, number> =>
  Object.fromEntries([...text.matchAll(/(\d+):([\d.]+)/g)].map(([, id, value]) => [id, Number(value)]));

/** Features (their numbers) where a player gets a thing, best first. */
const sources = {
  equipment: [4, 6, 17],
  material: [4, 28, 17],
  ticket: [26, 17, 12],
  hero: [9, 31, 17],
};
/** Things that come from elsewhere, or from nowhere. */
const gotIn: Record<number, number[]> = {
  3: [16],
  4: [30, 17, 12],
  6: [17],
  7: [13],
  8: [24],
  10: [201, 300, 29, 17],
  11: [17],
  12: [],
  13: [15],
  14: [29],
  16: [27],
  17: [12],
  18: [24, 303],
  19: [29, 15, 17],
  20: [29, 201, 17],
  21: [33],
  22: [201],
  25: [201],
  26: [303],
  27: [303],
  28: [1000, 303, 24],
  29: [41],
  30: [41],
  32: [9],
  37: [315],
  40: [315, 29],
  51: [37],
  52: [301],
  53: [300],
  54: [997],
  55: [303],
  56: [9],
  199: [],
  401: [],
  402: [],
  500: [],
  30101: [],
};
/** Features that a thing is used in. */
const usedIn: Record<number, number> = {
  1: 7,
  2: 7,
  3: 16,
  4: 9,
  5: 9,
  6: 24,
  7: 24,
  8: 24,
  9: 27,
  10: 7,
  11: 32,
  12: 32,
  13: 9,
  14: 301,
  16: 300,
  17: 31,
  18: 31,
  19: 37,
  20: 37,
  21: 302,
  22: 201,
  25: 997,
  26: 303,
  27: 303,
  28: 31,
  29: 41,
  30: 41,
  32: 9,
  37: 315,
  40: 315,
  51: 37,
  52: 37,
  53: 37,
  54: 37,
  55: 37,
  56: 37,
};

/** What a pack holds, for the server: a reward map, or a list under "one" of which one is drawn. */
function contents(data: string): string {
  // The three patterns must match the whole cell and exclude each other, so their order does not
  // matter.
  const quality = /^one of equipment quality (\d)$/.exec(data)?.[1];
  const pieces = /^one of equipment ([\d, ]+)$/.exec(data)?.[1];
  const star = /^one artifact of star (\d)$/.exec(data)?.[1];
  // Each id becomes a reward map of its own, and the list keeps them apart so that one can be
  // drawn.
  const one = (of: string, ids: (string | undefined)[]) =>
    JSON.stringify({ one: ids.map((id) => rewardMap(`${of} ${id}`)) });
  // The captured digit is compared as text with the cell. Class equipment is another kind and is
  // never among the pieces.
  if (quality)
    return one(
      'equipment',
      kind('equipment')
        .filter((line) => line.quality === quality)
        .map((line) => line.id),
    );
  // Ids must be parted by a comma and one space: "one of equipment 5, 6" gives two rewards, 5 and
  // 6.
  if (pieces) return one('equipment', pieces.split(', '));
  if (star)
    return one(
      'artifact',
      kind('artifact')
        .filter((line) => line.star === star)
        .map((line) => line.id),
    );
  // Any other wording is taken as a plain reward list, where the player gets everything.
  return rewards(data);
}

/**
 * Only type 2 is a pack whose `data` is read here; the cells of types from 20 up go through
 * `choiceRows`.
 */
function propRow(line: Line, all: Texts): Row {
  const id = number(line, 'id');
  const type = number(line, 'type');
  // An entry in `gotIn` wins even when it is empty, because `??` passes over missing values only:
  // thing 12 ends with no source, whatever its type. Without an entry, types 1 and 3 get the
  // common lists and the rest get nothing.
  const source = gotIn[id] ?? (type === 1 ? sources.material : type === 3 ? sources.ticket : []);
  return {
    prop_id: id,
    prop_type_id: type,
    prop_name: all.add('prop', id, nameOf(line)),
    prop_desc: all.add('propText', id, storyOf(line)),
    prop_no: iconOf('prop', id),
    prop_quality: number(line, 'quality'),
    target_id: usedIn[id] ?? 0,
    prizes: type === 2 ? contents(line.data ?? '') : '',
    func_id: source.length ? JSON.stringify(source) : '',
  };
}

/** "choose 1: hero 502, 526" and the like: each choice as a row. */
const choiceRows = (): Row[] =>
  kind('prop')
    .filter((line) => number(line, 'type') >= 20)
    .flatMap((line) => {
      // "choose 1: hero 502, 526" becomes "hero 502" and "526".
      const list = line.data?.replace(/^choose \d: /, '').split(', ') ?? [];
      // The first choice names the kind, and later ones that begin with a digit borrow it, so
      // "526" turns into "hero 526". A choice that begins with a word is left as it is.
      const of = list[0]?.split(' ')[0];
      // The number comes from the place in the list: the second choice of thing 60 is 6002.
      // Changing the order in the cell therefore changes what a number stands for.
      return list.map((choice, i) => ({
        goods_id: number(line, 'id') * 100 + i + 1,
        prop_id: number(line, 'id'),
        prize: rewards(/^\d/.test(choice) ? `${of} ${choice}` : choice),
      }));
    });

/**
 * The cell holds the piece's own effects first, up to a semicolon, then optional clauses for
 * class, recipe and set.
 */
function equipmentRow(line: Line, all: Texts): Row {
  const id = number(line, 'id');
  const data = line.data ?? '';
  // Cut off before parsing, since `effects` collects every pair it finds and would count the class
  // bonus as the piece's own.
  const [own = ''] = data.split(';');
  // The bonus runs to the end of the cell, so this clause has to stand last. Without it the
  // profession is 0 and the bonus columns stay empty.
  const [, profession = '0', bonus = ''] = /class (\d) also (.*)$/.exec(data) ?? [];
  // "make from 3 of 12 + gold 5000" is stored as three of piece 12 under `i` and 5000 under `g`.
  const [, count, piece, gold] = /make from (\d) of (\d+) \+ gold (\d+)/.exec(data) ?? [];
  // Up to 100 the ids run in rounds of 17, so 17 is step 17 and 18 is step 1 again; higher ids all
  // take step 18. Each step multiplies the price by 1.6: 150, 240, 384 before `roundish`.
  const step = id > 100 ? 18 : ((id - 1) % 17) + 1;
  return {
    item_id: id,
    item_name: all.add('equipment', id, nameOf(line)),
    item_desc: all.add('equipmentText', id, storyOf(line)),
    item_no: iconOf(line.kind ?? '', id),
    item_quality: number(line, 'quality'),
    item_star: number(line, 'star'),
    item_use_type: number(line, 'type'),
    item_profession: Number(profession),
    item_suits_id: Number(/set (\d)/.exec(data)?.[1] ?? 0),
    item_price: roundish(150 * 1.6 ** (step - 1)),
    is_compose: piece ? 1 : 0,
    compose_attr: piece ? JSON.stringify({ i: { [piece]: Number(count) }, g: Number(gold) }) : '',
    item_effect: JSON.stringify(effects(own)),
    item_pro_effect: bonus ? JSON.stringify(effects(bonus)) : '',
    item_pro_effect_show: bonus ? JSON.stringify(Object.entries(effects(bonus)).map(([e, v]) => [Number(e), v])) : '[]',
    func_id: id > 100 ? '' : JSON.stringify(sources.equipment),
  };
}

/** Bonuses under the number of pieces that wakes them. */
function setRow(line: Line, all: Texts): Row {
  // The bonus part takes digits, colons, dots and spaces. Two tiers need some other character
  // between them, such as a semicolon, or the first would swallow the digit that opens the second.
  const tiers = [...(line.data ?? '').matchAll(/(\d) pieces ([\d:. ]+)/g)];
  return {
    item_suits_id: number(line, 'id'),
    suits_name: all.add('set', number(line, 'id'), nameOf(line)),
    suits_effect: JSON.stringify(Object.fromEntries(tiers.map(([, pieces, bonus = '']) => [pieces, effects(bonus)]))),
  };
}

/**
 * Upgrades lead to the next id, so the steps of one artifact must have ids in a row; one without
 * "next costs" is the end of its line.
 */
function artifactRow(line: Line, all: Texts): Row {
  const id = number(line, 'id');
  const data = line.data ?? '';
  const [own = ''] = data.split(';');
  // Each match is an effect, a value and perhaps an element: "106:0.05 for element 3" gives [106,
  // 0.05, 3], and without the ending the last number is 0. One bound effect is enough to mark the
  // artifact as exclusive.
  const bonuses = [...own.matchAll(/(\d+):([\d.]+)(?: for element (\d))?/g)];
  const worth = Number(/worth (\d+)/.exec(data)?.[1] ?? 0);
  const next = Number(/next costs (\d+)/.exec(data)?.[1] ?? 0);
  return {
    artifact_id: id,
    artifact_name: all.add('artifact', id, nameOf(line)),
    artifact_desc: all.add('artifactText', id, storyOf(line)),
    artifact_no: iconOf('artifact', id),
    artifact_quality: number(line, 'quality'),
    artifact_star: number(line, 'star'),
    artifact_effect: JSON.stringify(bonuses.map(([, e, v, element = 0]) => [Number(e), Number(v), Number(element)])),
    artifact_exp: worth,
    spend_artifact_exp: next,
    next_artifact_id: next ? id + 1 : 0,
    is_upgrade: next ? 1 : 0,
    is_exclusive: bonuses.some(([, , , element]) => element) ? 1 : 0,
    artifact_price: worth * 300,
  };
}

/** The gem screen reads the gold's amount, and the price of keeping a suit, as a list of one. */
function gemSpends(list = ''): string {
  const map = rewardMap(list);
  // Only `g` is wrapped, so 5000 becomes [5000]; other entries stay as `rewardMap` made them, and
  // a cost without gold gets no `g`.
  return JSON.stringify({ ...map, ...(map.g ? { g: [map.g] } : {}) });
}

function gemRow(line: Line, all: Texts): Row {
  const data = line.data ?? '';
  // Takes what follows the word up to the next semicolon. A gem without that clause gives
  // undefined, which `gemSpends` replaces with an empty list.
  const after = (word: string) => new RegExp(`${word} ([^;]+)`).exec(data)?.[1];
  const keep = /keep suit item 10 x(\d+)/.exec(data)?.[1];
  return {
    gem_id: number(line, 'id'),
    gem_name: all.add('gem', number(line, 'id'), nameOf(line)),
    gem_no: iconOf('gem', line.id ?? ''),
    gem_quality: number(line, 'quality'),
    gem_star: number(line, 'star'),
    conversion_spends: gemSpends(after('change')),
    upgrade_spends: gemSpends(after('upgrade')),
    upgrade_lock_spends: keep ? JSON.stringify({ d: [Number(keep)] }) : '{}',
  };
}

/** Every gem comes in every suit; a suit's strength grows with the gem: "126: 0.02 + 0.016 g". */
function gemSuitRows(): Row[] {
  // The gems must stand in the file by rising id without gaps: the place tells whether there is a
  // next gem, but its id is taken as `id + 1`.
  const gems = kind('gem');
  return gems.flatMap((gem, i) =>
    kind('gem suit').map((suit) => {
      const id = number(gem, 'id');
      // Here the spaces around the colon's value and the plus sign are required, unlike in
      // `effects`. The gem's id serves as g: gem 5 with "126: 0.02 + 0.016 g" gives 0.02 + 0.08 =
      // 0.1.
      const terms = [...(suit.data ?? '').matchAll(/(\d+): ([\d.]+) \+ ([\d.]+) g/g)];
      // The last gem has 0 here and in `next_suits_id`. Otherwise suit 3 of gem 5 is 53 and leads
      // to 63, which works as long as suit ids have one digit.
      const next = gems[i + 1] ? id + 1 : 0;
      return {
        suits_id: id * 10 + number(suit, 'id'),
        suits_effect: JSON.stringify(
          Object.fromEntries(terms.map(([, e, base, each]) => [e, fraction(Number(base) + Number(each) * id)])),
        ),
        next_gem_id: next,
        next_suits_id: next ? next * 10 + number(suit, 'id') : 0,
      };
    }),
  );
}

/** Whose new clothes the gift shop has, from spring to winter. They come in fragments, as many as it takes. */
export const shopSkins = [319, 594, 555, 10507];
/**
 * Used for both the story and the amount collected, so the text and the rule cannot drift apart.
 */
const SKIN_FRAGMENTS = 50;
/** Fragments of a certain hero, besides those of `items.tsv`. */
const ownFragments = heroes.filter((hero) => hero.star >= 3 && hero.star <= 5);
/**
 * By native stars; the keys match the range that `ownFragments` lets through.
 */
const needed: Record<number, number> = { 3: 20, 4: 30, 5: 50 };

/**
 * Fills both lists from three sources in turn: lines of the file, skins sold as cards, and single
 * heroes. All of them share one space of `chip_id`, so an id in the file must not equal a hero's
 * or a skin's.
 */
function fragmentRows(all: Texts): { chips: Row[]; targets: Row[] } {
  const chips: Row[] = [];
  const targets: Row[] = [];
  for (const line of kind('fragment')) {
    const id = number(line, 'id');
    // "50 make a random 5-star hero of element 3" gives 50, 5 and 3. For a skin `stars` stays
    // undefined, and that is how the two are told apart below.
    const [, count, stars, element] =
      /^(\d+) make a random (?:(\d)-star hero|skin)(?: of element (\d))?/.exec(line.data ?? '') ?? [];
    chips.push({
      chip_id: id,
      chip_ty: number(line, 'type'),
      chip_name: all.add('fragment', id, nameOf(line)),
      chip_desc: all.add('fragmentText', id, storyOf(line)),
      chip_no: iconOf('fragment', id),
      chip_quality: number(line, 'quality'),
      role_element: Number(element ?? 0),
      collect_num: Number(count),
      func_id: JSON.stringify(sources.hero),
    });
    // The pool is made of summoned heroes born with that many stars; no element means that all
    // elements are in it.
    const made = stars
      ? heroes.filter(
          (hero) => hero.summoned && hero.star === Number(stars) && (!element || hero.element === Number(element)),
        )
      : [];
    // Every target gets the same rate, so none is favoured over another.
    for (const hero of made) targets.push({ chip_id: id, target_id: hero.id, condition_ty: 1, rate: 100 });
    // These must be heroes listed among the skins of `heroes.ts`, since the target is an id made
    // from the hero's number.
    if (!stars)
      for (const hero of [507, 555, 594])
        targets.push({ chip_id: id, target_id: skinId(hero), condition_ty: 1, rate: 100 });
  }
  // A skin's fragments bear the id of the skin itself and lead to that one alone, so chip and
  // target are equal.
  for (const { hero, quality } of soldSkins) {
    const id = skinId(hero);
    const who = phrase(`skin.${hero}`);
    chips.push({
      chip_id: id,
      chip_ty: 3,
      chip_name: all.add('fragment', id, phrase('fragment', { who })),
      chip_desc: all.add('fragmentText', id, phrase('fragment.skin', { who, n: SKIN_FRAGMENTS })),
      chip_no: `${artOf(heroOf(hero))}_s1`,
      chip_quality: quality + 1,
      role_element: 0,
      collect_num: SKIN_FRAGMENTS,
      func_id: JSON.stringify(sources.hero),
    });
    targets.push({ chip_id: id, target_id: id, condition_ty: 1, rate: 100 });
  }
  // The same pattern for heroes: the fragment takes the hero's id, and its amount follows his
  // native stars, such as 30 for a hero of 4.
  for (const hero of ownFragments) {
    chips.push({
      chip_id: hero.id,
      chip_ty: 1,
      chip_name: all.add('fragment', hero.id, phrase('fragment', { who: hero.name })),
      chip_desc: all.add(
        'fragmentText',
        hero.id,
        phrase('fragment.text', { who: hero.name, n: needed[hero.star] ?? 0 }),
      ),
      chip_no: artOf(hero),
      chip_quality: hero.star,
      role_element: hero.element,
      collect_num: needed[hero.star] ?? 50,
      func_id: JSON.stringify(sources.hero),
    });
    // With the native stars `formOf` adds nothing, so the target is the hero as he is born, under
    // the same number as the chip.
    targets.push({ chip_id: hero.id, target_id: formOf(hero, hero.star), condition_ty: 1, rate: 100 });
  }
  return { chips, targets };
}

/**
 * `fragmentRows` runs once, ahead of the object, because it yields two tables together and adds
 * texts as it goes. Types 20 to 22 share the phrase of type 20. Rates are numbered by position, so
 * a new target shifts the numbers after it.
 */
export const itemTables: MakeTables = (all) => {
  const { chips, targets } = fragmentRows(all);
  return {
    BaseResOutList: kind('resource').map((line) => ({
      roid: number(line, 'id'),
      res_name: all.add('resource', number(line, 'id'), nameOf(line)),
      res_effect: all.add('resourceText', number(line, 'id'), storyOf(line)),
      res_no: number(line, 'id'),
    })),
    BasePropList: kind('prop').map((line) => propRow(line, all)),
    BasePropTypesList: [
      { type: 1, order: 3 },
      { type: 2, order: 1 },
      { type: 3, order: 2 },
      { type: 4, order: 4 },
      { type: 20, order: 0 },
      { type: 21, order: 0 },
      { type: 22, order: 0 },
    ].map(({ type, order }) => ({
      prop_type_id: type,
      prop_type_name: all.add('propType', type, phrase(`prop.type.${Math.min(type, 20)}`)),
      propt_type_order: order,
    })),
    BasePropOptionalList: choiceRows(),
    BaseItemList: [...kind('equipment'), ...kind('class equipment')].map((line) => equipmentRow(line, all)),
    BaseItemSuitsList: kind('set').map((line) => setRow(line, all)),
    BaseArtifactList: kind('artifact').map((line) => artifactRow(line, all)),
    BaseGemList: kind('gem').map((line) => gemRow(line, all)),
    BaseGemSuitsList: gemSuitRows(),
    BaseChipList: chips,
    BaseChipRateList: targets.map((row, i) => ({ auto_id: i + 1, ...row })),
  };
};
