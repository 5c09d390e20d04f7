import { phrase } from '#content/texts/phrases';
import { allLanguages, type Text, type Texts, textId } from '#content/texts/texts';
import type { Row } from './archive';
import { curve } from './curves';
import { artOf, dressed, formOf, type Hero, heroes, heroOf, starsOf } from './heroList';
import { rewards } from './rewards';
import { skillOf } from './skills';
import { fraction, type MakeTables, range } from './tables';
import { hallLessons, talentsOf } from './talents';
import { readTsv } from './tsv';

/** Badge by the native form's stars; heroes of light and dark are rarer. */
const gradeOf = ({ star, element }: Hero): number => (star < 4 ? star : star + (element > 4 ? 2 : 1));

/** Heroes of 6 stars and more keep their native values, since stars open tiers; the last four add to them. */
const beyondTen = (base: number, stars: number, gain: number) =>
  Math.round(base * (1 + gain * Math.max(0, stars - 10)));

function heroRow(hero: Hero, stars: number): Row {
  const last = stars === hero.topStar;
  const skills = (slots: number[]) => slots.map((slot) => skillOf(hero, slot, stars)).filter(Boolean);
  const { passive, stunt } = talentsOf(hero, stars);
  return {
    role_id: formOf(hero, stars),
    b_role_id: hero.id,
    next_role_id: last ? 0 : formOf(hero, stars + 1),
    role_name: textId('hero', hero.id),
    role_no: artOf(hero),
    role_quality: stars,
    role_element: hero.element,
    role_profession: hero.profession,
    role_grade: gradeOf(hero),
    is_regular: hero.summoned ? 1 : 0,
    is_puppet: hero.id === 599 ? 1 : 0,
    hp_max: beyondTen(hero.health, stars, 0.12),
    attack: beyondTen(hero.attack, stars, 0.08),
    armor: hero.armor,
    speed: hero.speed,
    skill: JSON.stringify(skills([1, 2])),
    skill_passive: JSON.stringify(skills([3, 4, 5])),
    skill_talent_passive: passive.length ? JSON.stringify(passive) : '',
    skill_talent_stunt: stunt,
  };
}

/** By element, the two 4-star heroes that go into each other's higher stars. */
const partners = [[], [487, 421], [410, 433], [434, 444], [445, 461], [10412, 10413], [10403, 10414]];
/** By element, the 3-star hero that starts a native 4-star one. */
const seeds = range(0, 6).map((element) => heroes.find((hero) => hero.star === 3 && hero.element === element)?.id ?? 0);

/** What makes a hero of 4, 5 or 6 stars: two named heroes at most, then a number of any of its element. */
function recipe(hero: Hero, stars: number): number[][] {
  const before = stars > hero.star ? formOf(hero, stars - 1) : (seeds[hero.element] ?? 0);
  if (stars === 4) return [[before, 1], [1], [1], [1]];
  const [first = 0, second = 0] = partners[hero.element] ?? [];
  const partner = heroOf(first === hero.id ? second : first);
  const named = [
    [before, 1],
    [formOf(partner, stars - 1), 1],
  ];
  return stars === 5 ? [...named, [2], [1]] : [...named, [1], [1]];
}

const composeRows = (): Row[] =>
  heroes.flatMap((hero) =>
    starsOf(hero)
      .filter((stars) => stars >= 4 && stars <= 6 && (stars > hero.star || hero.star === 4))
      .map((stars) => ({
        role_id: formOf(hero, stars),
        is_regular: hero.summoned ? 1 : 0,
        compose_attr: JSON.stringify(Object.fromEntries(recipe(hero, stars).map((slot, i) => [i + 1, slot]))),
      })),
  );

/** Other clothes: who wears them, how they are got, and what they give. Their art is `m507_s1` and the like. */
const skins = [
  // stars: worn from that many stars on; nothing: a skin card, bought or won
  { hero: 507, quality: 4, effect: { 106: 0.02, 126: 0.02 } },
  { hero: 555, quality: 4, effect: { 106: 0.03 } },
  { hero: 594, quality: 4, effect: { 106: 0.02, 176: 0.02 } },
  { hero: 10507, quality: 5, effect: { 106: 0.04, 126: 0.04 } },
  { hero: 10508, quality: 5, effect: { 106: 0.04, 161: 0.05 } },
  { hero: 20507, quality: 5, effect: { 126: 0.06, 196: 0.03 } },
  { hero: 10502, quality: 5, effect: { 106: 0.05, 181: 0.08 } },
  { hero: 319, quality: 4, effect: { 106: 0.03, 126: 0.03 } },
  { hero: 461, quality: 4, stars: 6, effect: {} },
  { hero: 520, quality: 4, stars: 10, effect: {} },
];
export const skinId = (hero: number): number => hero * 100 + 1;
/** Skins sold as cards. */
export const soldSkins = skins.filter((skin) => !skin.stars);

function skinRow(texts: Texts, { hero: id, quality, stars, effect }: (typeof skins)[number], skill: Row[]): Row {
  const hero = heroOf(id);
  const skin = skinId(id);
  const clips = (slot: number) => skill.find((row) => row.skill_id === skillOf(hero, slot, hero.star)) ?? {};
  const [attack, active] = [clips(1), clips(2)];
  return {
    skin_id: skin,
    type: stars ? 1 : 3,
    b_role_id: id,
    skin_name: texts.add('skin', skin, phrase(`skin.${id}`)),
    skin_desc: texts.add('skinText', skin, phrase('skin.text', { who: hero.name })),
    skin_no: `${artOf(hero)}_s1`,
    skin_quality: quality,
    skin_order: quality * 100 + skins.findIndex((one) => one.hero === id),
    unlock_quality: stars ?? 0,
    avatar_id: skin,
    skin_effect: Object.keys(effect).length ? JSON.stringify(effect) : '',
    skill_hangup_eno_1: attack.skill_eno_1 ?? '',
    skill_hangup_eno_2: active.skill_eno_1 ?? '',
    skill_process_eno_1: attack.process_effect_no ?? '',
    skill_process_eno_2: active.process_effect_no ?? '',
    skill_hit_eno_1: attack.skill_eno_2 ?? '',
    skill_hit_eno_2: active.skill_eno_2 ?? '',
    is_able_buy: stars ? 0 : 1,
    mall_order: skin,
    custom: stars ? '' : JSON.stringify({ vip_limit: 0 }),
  };
}

/** What a hero was born with stands among the skins too, so that he can go back to it. */
const bornLook = (hero: Hero): Row => ({
  skin_id: hero.id * 100,
  type: 1,
  b_role_id: hero.id,
  skin_name: textId('hero', hero.id),
  skin_desc: textId('heroStory', hero.id),
  skin_no: artOf(hero),
  skin_quality: 4,
  avatar_id: hero.id,
});

/** Portraits that are won: the pets'. The first three hang in the cup of all worlds, the others in the guild war. */
const portraits = [
  { id: 100001, art: 'icon_pet_1', quality: 3 },
  { id: 100002, art: 'icon_pet_2', quality: 3 },
  { id: 100003, art: 'icon_pet_3', quality: 4 },
  { id: 100004, art: 'icon_pet_4', quality: 4 },
  { id: 100005, art: 'icon_pet_5', quality: 5 },
  { id: 100006, art: 'icon_pet_6', quality: 5 },
];

function avatarRows(texts: Texts): Row[] {
  const forms = heroes.flatMap((hero) =>
    starsOf(hero).map((stars) => ({
      avatar_id: formOf(hero, stars),
      avatar_type_id: 1,
      role_id: formOf(hero, stars),
      avatar_name: textId('hero', hero.id),
      avatar_desc: textId('heroStory', hero.id),
      avatar_quality: Math.min(7, stars),
    })),
  );
  const won = portraits.map(({ id, art, quality }, i) => ({
    avatar_id: id,
    avatar_type_id: 2,
    avatar_name: texts.add('avatar', id, phrase('portrait', { who: petNames[i] ?? '' })),
    avatar_desc: texts.add('avatarText', id, phrase('portrait.text')),
    avatar_no: art,
    avatar_quality: quality,
  }));
  const worn = skins.map(({ hero, quality }) => ({
    avatar_id: skinId(hero),
    avatar_type_id: 3,
    avatar_name: textId('skin', skinId(hero)),
    avatar_desc: textId('skinText', skinId(hero)),
    avatar_no: `${artOf(heroOf(hero))}_s1`,
    avatar_quality: quality,
  }));
  return [...forms, ...won, ...worn];
}

const petNames: Text[] = readTsv('tables/items.tsv')
  .filter((line) => line.kind === 'pet')
  .map((line) => allLanguages((language) => line[language] ?? ''));

/** Voices and blows of heroes and pets, by the name of their art. */
function soundRows(): Row[] {
  const sounds = new Map(readTsv('sounds/heroes.tsv').map((line) => [line.figure, line]));
  const row = (art: string, figure: string): Row => {
    const line = sounds.get(figure);
    if (!line) throw new Error(`content/sounds/heroes.tsv has no voice for ${figure}`);
    const { debut = '', attack = '', skill = '' } = line;
    return { role_no: art, debut, attack, skill };
  };
  const pets = readTsv('tables/items.tsv').filter((line) => line.kind === 'pet');
  return [
    ...heroes.map((hero) => row(artOf(hero), hero.figure)),
    ...skins.map(({ hero }) => row(`${artOf(heroOf(hero))}_s1`, heroOf(hero).figure)),
    ...pets.flatMap(({ id }) => [row(`pet${id}01`, `pet${id}`), row(`pet${id}02`, `pet${id}`)]),
  ];
}

/** Levels and costs of the hall's buildings: one for each profession, and 99 for all heroes together. */
function hallRows(): Row[] {
  // attribute gained at each level; the hall of all gives a little of everything
  const gains: Record<number, Record<number, number>> = {
    1: { 126: 0.012, 146: 0.01 },
    2: { 106: 0.008, 176: 0.002 },
    3: { 106: 0.008, 181: 0.006 },
    4: { 106: 0.008, 161: 0.004 },
    5: { 126: 0.01, 191: 0.003 },
    99: { 106: 0.002, 126: 0.003 },
  };
  return Object.entries(gains).flatMap(([building, gain]) => {
    const all = building === '99';
    return range(1, all ? 60 : 25).map((level) => ({
      base_profession: Number(building),
      base_ology_level: level,
      attr_gain: JSON.stringify(
        Object.fromEntries(Object.entries(gain).map(([id, each]) => [id, fraction(each * level)])),
      ),
      ology_skills: JSON.stringify(
        Object.fromEntries(hallLessons(Number(building)).map(({ id, opensAt }) => [id, [1, opensAt]])),
      ),
      cost_res: rewards(all ? `item 37 x${10 + 10 * level}` : `item 40 x${5 + 5 * level}`),
    }));
  });
}
export const heroTables: MakeTables = (texts) => {
  const stories = new Map(readTsv('texts/hero-texts.tsv').map((line) => [line.key, line]));
  const wanted = heroes.flatMap(({ id, skills }) => [
    `hero.${id}.description`,
    ...skills.map(({ slot }) => `skill.${id}.${slot}`),
  ]);
  const missing = wanted.filter((key) => !stories.has(key));
  if (missing.length) throw new Error(`content/texts/hero-texts.tsv has no ${missing.join(', ')}`);
  for (const hero of heroes) {
    texts.add('hero', hero.id, hero.name);
    const story = stories.get(`hero.${hero.id}.description`);
    texts.add(
      'heroStory',
      hero.id,
      allLanguages((language) => story?.[language] ?? ''),
    );
  }
  return {
    BaseRoleList: heroes.flatMap((hero) => starsOf(hero).map((stars) => heroRow(hero, stars))),
    BaseRoleLevelList: curve('hero').map(({ n, essence, gold }) => ({ level: n, spirit_r: essence, gold_r: gold })),
    BaseRoleStepList: curve('tier').map(({ n, level_cap, tier_stones, gold }) => ({
      ability_step: n,
      level_r: level_cap,
      drug_r: tier_stones,
      gold_r: gold,
    })),
    BaseRoleComposeList: composeRows(),
    BaseAvatarList: avatarRows(texts),
    BaseRoleSoundList: soundRows(),
    BaseHeroOlogyList: hallRows().map((row, i) => ({ auto_id: i + 1, ...row })),
    // what a hero of that many stars adds to the hall's points
    BaseBillustratedPointList: [0, 0, 0, 10, 20, 40, 60, 80, 100, 150, 200, 250, 300, 400].flatMap((points, i) =>
      points ? [{ star: i + 1, add_point: points }] : [],
    ),
    BaseRolePosList: range(1, 6).map((pos) => ({ pos })),
    BaseFreeHeroList: [{ role_id: 461 }, { role_id: 553 }, { role_id: 520 }],
  };
};

/** Skins borrow the looks of their hero's skills, so these must stand already. */
export const skinTables =
  (skills: Row[]): MakeTables =>
  (texts) => ({
    BaseRoleSkinList: [...skins.map((skin) => skinRow(texts, skin, skills)), ...dressed.map(bornLook)],
  });
