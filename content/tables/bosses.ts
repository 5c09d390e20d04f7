import type { Row } from './archive';
import { boss } from './monsters';
import { scene } from './modes';
import { rewards } from './rewards';
import { type MakeTables, range } from './tables';

/** The month's bosses: three kinds with ten steps. A ticket brings what a kind drops; who beats one gets tokens, too. */
const monthScene = (kind: number, step: number) => 52000 + kind * 100 + step;
const monthSteps = range(1, 3).flatMap((kind) => range(1, 10).map((step) => ({ kind, step })));
const monthBosses = [527, 366, 10414];
/** Where they stand on their pictures. */
const monthGrounds = [4, 7, 5];
const monthSpoils: Record<number, (step: number) => string> = {
  1: (step) => `gold ${10000 + 2000 * step}, item 1 x${1000 + 200 * step}`,
  2: (step) => `item 10 x${10 + 2 * step}`,
  3: (step) => `item 19 x${10 + 2 * step}, item 20 x${4 + step}`,
};
const spoilsOf = (kind: number, step: number): string => monthSpoils[kind]?.(step) ?? '';

export const monthBossTables: MakeTables = () => ({
  BaseSceneList: monthSteps.map(({ kind, step }) =>
    scene(monthScene(kind, step), 302259, monthGrounds[kind - 1] ?? 8, spoilsOf(kind, step), {
      scene_order: step,
      boss_in: 1,
      boss_kill_prizes: rewards(`item 25 x${3 * step}${step % 5 ? '' : ', item 5'}`),
    }),
  ),
  BaseSceneItemsList: monthSteps.flatMap(({ kind, step }) =>
    // Enough for three fights of somebody who has come as far.
    boss(monthScene(kind, step), monthBosses[kind - 1] ?? 527, { stage: 20 + 35 * step, health: 42 }),
  ),
  BaseActivityCorpseBossDeployList: range(1, 3).map((type) => ({
    type,
    show_prize: rewards(spoilsOf(type, 1)),
  })),
  BaseMonthActivityCorpseBossList: monthSteps.map(({ kind, step }) => ({
    boss_check_id: kind * 100 + step,
    type: kind,
    check_sort: step,
    scene_id: monthScene(kind, step),
  })),
});

/** Who stands on the ten levels of each kind of event bosses; the last one leads them. */
const eventBosses = [
  [209, 109, 207, 210, 10324, 10323, 10403, 10414, 10502, 20507],
  [108, 105, 203, 10322, 362, 10321, 10413, 507, 10507, 10508],
  [106, 206, 102, 365, 366, 434, 444, 527, 532, 10509],
];
/** What a firecracker takes of their health on each level, in thousandths, and how many may be lucky and take twice as much. */
const blows: readonly (readonly [hurt: number, lucky: number])[] = [
  [250, 1],
  [200, 1],
  [165, 1],
  [140, 2],
  [120, 2],
  [100, 2],
  [85, 3],
  [70, 3],
  [60, 4],
  [50, 4],
];
/** Firecrackers that a level takes by and by, which cost 50 diamonds each: its chest gives as much back. */
const worthOf = (level: number): number => [170, 210, 300, 330, 360, 420, 480, 600, 690, 830][level - 1] ?? 0;
const eventSpoils: readonly ((worth: number) => string)[] = [
  (worth) => several('item 5', worth, 250) + `item 4 x${Math.max(1, Math.round((worth % 250) / 30))}`,
  (worth) => several('item 17', worth, 300) + `item 2 x${10 * Math.max(1, Math.round((worth % 300) / 6))}`,
  (worth) => several('fragment 10', worth - 50, 50) + 'gold 40000',
];
const several = (thing: string, worth: number, each: number): string =>
  worth >= each ? `${thing} x${Math.floor(worth / each)}, ` : '';
/** Chests get better on the way up; two levels hold something more. */
const chestNumber = (level: number): number => 6 + Math.floor((level - 1) / 3);
const extras: Record<number, string> = { 5: 'diamonds 50', 10: 'fragment 14 x50, item 25 x3' };

/** Prizes by rank, of players and of guilds. */
const rankRows = (prize: (place: number) => string): Row[] =>
  [
    [1, 1],
    [2, 2],
    [3, 3],
    [4, 10],
    [11, 50],
    [51, 100],
  ].map(([min = 1, max = 1], i) => ({ auto_id: i + 1, rank_min: min, rank_max: max, prizes: rewards(prize(i)) }));

export const eventBossTables: MakeTables = () => ({
  BaseNewBossDeployList: eventSpoils.map((spoils, i) => ({ type: i + 1, show_prize: rewards(spoils(600)) })),
  BaseNewCorpseBossList: eventBosses.flatMap((kind, i) =>
    kind.map((boss, at) => {
      const [hurt, lucky] = blows[at] ?? [0, 0];
      return {
        boss_check_id: (i + 1) * 100 + at + 1,
        type: i + 1,
        check_sort: at + 1,
        next_boss_id: at ? (i + 1) * 100 + at : 0,
        boss_id: boss,
        chest_no: String(chestNumber(at + 1)),
        kill_prize: rewards(eventSpoils[i]?.(worthOf(at + 1)) ?? ''),
        appoint_check_prize: extras[at + 1] ? rewards(extras[at + 1] ?? '') : '',
        cost_prop: rewards('item 31'),
        hurt,
        crit_hurt: 2 * hurt,
        crit_limit: lucky,
        crit_rate: 25,
      };
    }),
  ),
  BaseNewBossRankPrizeList: rankRows((i) => `diamonds ${300 - 50 * i}${i < 3 ? `, item 5 x${3 - i}` : ''}`),
  BaseNewBossRankGprizeList: rankRows((i) => `item 14 x${1500 - 200 * i}`),
});

/** What friends find: one of their bosses, or a little monster that is as strong as the boss of the same search. */
const friendScene = (id: number) => 51000 + id;
const monsterScene = (id: number) => 51100 + id;
const friendBossHeroes = [594, 501, 527, 507, 532];
/** As the clearing shows it. */
const LITTLE_MONSTER = 104;
const finds = range(1, 20).map((id) => {
  const stage = 30 * id;
  return {
    id,
    // Enough for three fights of somebody who has come as far.
    boss: boss(friendScene(id), friendBossHeroes[id % friendBossHeroes.length] ?? 594, { stage, health: 42 }),
    monster: boss(monsterScene(id), LITTLE_MONSTER, { stage, health: 12 }),
  };
});

export const friendBossTables: MakeTables = () => ({
  BaseSceneList: finds.flatMap(({ id }) => [
    scene(friendScene(id), 310015, (id % 8) + 1, '', { boss_in: 1 }),
    scene(monsterScene(id), 190125, (id % 8) + 1, 'item 19 x3'),
  ]),
  BaseSceneItemsList: finds.flatMap((find) => [...find.boss, ...find.monster]),
  BaseFriendSearchList: finds.map((find) => ({
    search_id: find.id,
    scene_id: friendScene(find.id),
    hp_max: Number(find.boss[0]?.hp_max),
    kill_prizes: rewards('item 13 x3, item 19 x5'),
  })),
  BaseFriendRankPrizeList: [
    [1, 1],
    [2, 2],
    [3, 3],
    [4, 10],
    [11, 50],
  ].map(([min = 1, max = 1], i) => ({
    auto_id: i + 1,
    rank_min: min,
    rank_max: max,
    prizes: rewards(`diamonds ${200 - 40 * i}, item 13 x${100 - 20 * i}`),
  })),
});
