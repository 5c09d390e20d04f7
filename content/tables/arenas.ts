import { textId } from '#content/texts/texts';
import type { Row } from './archive';
import { heroes } from './heroList';
import { boss } from './monsters';
import { rewards } from './rewards';
import { otherMap } from './stages';
import { type MakeTables, range, roundish } from './tables';

/** Places that share prizes, with the day's diamonds; the last band has no end. */
const bands = [
  [1, 1, 100],
  [2, 2, 80],
  [3, 3, 60],
  [4, 5, 45],
  [6, 10, 35],
  [11, 15, 30],
  [16, 20, 25],
  [21, 30, 20],
  [31, 40, 15],
  [41, 50, 10],
  [51, 60, 10],
  [61, 999999, 5],
] as const;

/** Whoever fights with three teams pays three tickets, so fewer fights will do. */
const weekFights = { 1: [5, 10, 20, 35, 50], 2: [2, 4, 7, 10, 14], 3: [5, 10, 20, 35, 50] };

/** Places across servers that share prizes: against the boss, in a cup's points round (its first eight), and in its knockout. */
const crossBands = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
  [51, 100],
  [101, 200],
  [201, 300],
] as const;
const knockoutBands = [
  [1, 1],
  [2, 2],
  [3, 4],
  [5, 8],
  [9, 16],
  [17, 32],
] as const;

/** Neighbours in the arena until enough players are there. */
const names =
  'Barnaby Tilda Otto Juniper Percival Maude Finch Clementine Bartleby Ottilie Humphrey Marigold Crispin Beatrix Wilfred ' +
  'Hazel Ambrose Poppy Cuthbert Dahlia Mortimer Primrose Thaddeus Rosalind Basil Winifred Rufus Cordelia Alfie Saffron ' +
  'Jasper Mabel Leopold Tansy Rowley Olive Fergus Bluebell Chester Nettie Horatio Pansy Ignatius Dot Quentin Ivy Felix ' +
  'Willa Gus Opal Barty Fern Theo Clover Monty Sorrel Archie Wren Digby Petal';
const robots = names.split(' ').map((name, i, all) => {
  // from the foot of the arena to its top, even steps in percent
  const power = 2500 * (60000 / 2500) ** (1 - i / (all.length - 1));
  return { id: i + 1, name, power, level: Math.round(18 + (power / 60000) * 100) };
});

/** Six heroes who together come to a power; the seed decides who they are. */
function team(seed: number, power: number): Row[] {
  const star = power < 6000 ? 3 : power < 15000 ? 4 : 5;
  const pool = heroes.filter((hero) => hero.summoned && hero.star === star);
  const front = pool.filter((hero) => hero.profession % 2 === 1 && hero.profession < 5);
  const back = pool.filter((hero) => !front.includes(hero));
  const pick = (list: typeof pool, k: number) => list[(seed * 7 + k * 5) % list.length] ?? list[0];
  const chosen = [0, 1, 2].flatMap((k) => [
    { hero: pick(front, k), place: k + 1 },
    { hero: pick(back, k), place: k + 4 },
  ]);
  return chosen.flatMap(({ hero, place }) => {
    if (!hero) return [];
    // how many times its native values the hero must have; armor grows with the level by itself
    const level = Math.max(1, Math.round(power / 400));
    const armor = Math.floor(hero.armor * (1 + 0.1 * (level - 1)));
    const factor = Math.max(0.5, (power / 6 - armor) / (hero.health / 6 + hero.attack));
    return {
      role_id: hero.id,
      role_level: level,
      role_pos: place,
      hp_max: Math.round(hero.health * factor),
      attack: Math.round(hero.attack * factor),
      armor: hero.armor,
    };
  });
}

const worldBosses = [
  { id: 1, hero: 20507 },
  { id: 2, hero: 10508 },
  { id: 3, hero: 10509 },
  { id: 4, hero: 532 },
];
const bossScene = (id: number) => 53000 + id;

/** Diamonds by place: the strongest win often, so they get a little more than the others, not many times as much. */
const crossDiamonds = [300, 260, 240, 220, 200, 170, 140, 130, 110];
const crossPrize = (i: number, scale = 1): string =>
  `diamonds ${roundish((crossDiamonds[i] ?? 100) * scale)}, item 5 x${Math.max(1, Math.round(scale * (i ? 0.5 : 1)))}`;
/** The boss brings the flowers and eggs for the cup that follows it. */
const bossPrize = (i: number): string => {
  const gifts = Math.max(3, Math.round(10 / (i + 1)));
  return `${crossPrize(i)}, item 401 x${gifts}, item 402 x${gifts}`;
};

/**
 * Prizes across servers: 1 of the world bosses, 2 to 5 of the small cup and 6 to 9 of the big one. Each cup has the points
 * round and the knockout of the Rising Stars, then those of the Masters, who get half as much again.
 */
function crossPrizes(): Row[] {
  const rows = (
    type: number,
    boss_id: number,
    places: readonly (readonly [number, number])[],
    prize: typeof bossPrize,
  ) => places.map(([rank_min, rank_max], i) => ({ boss_id, type, rank_min, rank_max, prize: rewards(prize(i)) }));
  return [
    ...worldBosses.flatMap(({ id }) => rows(1, id, crossBands, bossPrize)),
    ...range(2, 9).flatMap((type) => {
      const [isBig, isMasters, isKnockout] = [type > 5, (type - 2) % 4 > 1, type % 2 === 1];
      const scale = (isBig ? 2 : 1) * (isMasters ? 1.5 : 1);
      const fruit = (i: number): string => (isKnockout && i < 3 ? `, item 17 x${3 - i}` : '');
      const fragments = (i: number): string =>
        isBig && isKnockout ? `, fragment 14 x${Math.round(20 / (i + 1))}` : '';
      const portrait = (i: number): string => (isBig && isKnockout && i < 3 ? `, avatar ${100003 - i}` : '');
      return rows(
        type,
        0,
        isKnockout ? knockoutBands : crossBands.slice(0, 8),
        (i) => crossPrize(i, scale) + fruit(i) + fragments(i) + portrait(i),
      );
    }),
  ];
}

export const arenaTables: MakeTables = () => ({
  BaseArenaPrizeList: bands.map(([min, max, diamonds], i) => {
    const coins = 10 * (bands.length - i);
    return {
      auto_id: i + 1,
      rank_min: min,
      rank_max: max,
      // A day alone, and a season alone, with three teams, and in a team.
      arena_prize_1: rewards(`diamonds ${diamonds}, item 16 x${coins}`),
      arena_prize_2: rewards(`diamonds ${5 * diamonds}, item 16 x${10 * coins}`),
      arena_cross_prize_1: '',
      arena_cross_prize_2: rewards(`diamonds ${Math.round(2.5 * diamonds)}, item 16 x${10 * coins}`),
      arena_cross_team_prize: rewards(`diamonds ${10 * diamonds}`),
    };
  }),
  BaseArenaWeekPrizeList: Object.entries(weekFights)
    .flatMap(([type, steps]) => steps.map((fights, i) => ({ type: Number(type), fights, i })))
    .map(({ type, fights, i }, n) => ({
      item_id: n + 1,
      type,
      fight_time: fights,
      weeks_prize: rewards(`diamonds ${20 * (i + 1)}, item 16 x${30 * (i + 1)}${i === 4 ? ', item 5' : ''}`),
    })),
  BaseArenaRobotList: robots.map(({ id, name, level }) => ({
    r_uid: id,
    name,
    level,
    txid: heroes[(id * 11) % 36]?.id ?? 502,
  })),
  BaseArenaRobotItemsList: robots
    .flatMap(({ id, power }) => team(id, power).map((row) => ({ r_uid: id, ...row })))
    .map((row, i) => ({ auto_id: i + 1, ...row })),
  BaseArenaRCrossItemsList: robots
    .flatMap(({ id, power }) =>
      [1, 2, 3].flatMap((army) => team(id * 3 + army, power).map((row) => ({ r_uid: id, army_sort: army, ...row }))),
    )
    .map((row, i) => ({ auto_id: i + 1, ...row })),
  // cards turned after an arena fight
  BaseDrawBrandList: [
    'gold 10000',
    'gold 15000',
    'gold 20000',
    'gold 30000',
    'item 1 x2000',
    'item 1 x3000',
    'item 1 x5000',
    'item 2 x20',
    'item 2 x40',
    'item 10 x10',
    'item 10 x20',
    'item 16 x10',
    'item 16 x20',
    'diamonds 5',
    'diamonds 10',
    'fragment 20',
    'fragment 20 x2',
    'item 4',
    'item 9',
    'item 5',
  ].map((prize, i) => ({ auto_id: i + 1, prize: rewards(prize) })),
});

/** Bosses and cups across servers. */
export const crossTables: MakeTables = () => ({
  BasePvpBossList: worldBosses.map(({ id, hero }) => ({
    boss_id: id,
    role_id: hero,
    scene_id: bossScene(id),
    boss_name: textId('hero', hero),
    show_prize: rewards(bossPrize(0)),
  })),
  BaseSceneList: worldBosses.map(({ id }) => ({
    scene_id: bossScene(id),
    map_id: otherMap,
    scene_order: id,
    scene_name: 306528,
    scene_no: 'scene_world',
    boss_in: 1,
  })),
  BaseSceneItemsList: worldBosses.flatMap(({ id, hero }) => boss(bossScene(id), hero, { stage: 100, health: 2000 })),
  BasePvpArenaPrizeList: crossPrizes().map((row, i) => ({ auto_id: i + 1, ...row })),
  BasePvpMatchStageList: [4, 7]
    .flatMap((match) => range(1, 5).map((round) => ({ match, round })))
    .map(({ match, round }, i) => ({
      match_stage_id: i + 1,
      match_id: match,
      sort: round,
      stake_cost: rewards(`diamonds ${(match === 4 ? 20 : 50) * round}`),
    })),
  // flowers less eggs, and what the difference does to a finalist
  BasePvpOperationEffectList: [
    [-999999, -100, -0.05],
    [-99, -20, -0.02],
    [-19, 19, 0],
    [20, 99, 0.02],
    [100, 499, 0.05],
    [500, 999999, 0.08],
  ].map(([min = 0, max = 0, change], i) => ({
    auto_id: i + 1,
    min,
    max,
    effect: change ? JSON.stringify({ 106: change, 126: change }) : '',
  })),
});
