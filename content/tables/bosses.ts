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
    boss(monthScene(kind, step), monthBosses[kind - 1] ?? 527, { stage: 20 + 35 * step, health: 60 }),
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

const eventBosses = [507, 594, 527, 501];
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
  BaseNewBossDeployList: range(1, 4).map((type) => ({
    type,
    show_prize: rewards(`item 5 x5, fragment ${eventBosses[type - 1]} x50`),
  })),
  BaseNewCorpseBossList: range(1, 4).flatMap((type) =>
    range(1, 10).map((step) => ({
      boss_check_id: type * 100 + step,
      type,
      check_sort: step,
      next_boss_id: step > 1 ? type * 100 + step - 1 : 0,
      boss_id: eventBosses[type - 1] ?? 507,
      chest_no: `act_baoxiang${step % 5 ? 1 : step === 10 ? 3 : 2}`,
      kill_prize: rewards(`gold ${20000 * step}, item 4 x${step}`),
      appoint_check_prize: rewards(
        step % 5 ? `diamonds ${10 * step}` : `fragment ${eventBosses[type - 1]} x${5 * step}`,
      ),
      cost_prop: 31,
      hurt: 1,
      crit_hurt: 3,
      crit_limit: 10,
      crit_rate: 0.25,
    })),
  ),
  BaseNewBossRankPrizeList: rankRows((i) => `diamonds ${1000 - 150 * i}, item 5 x${12 - 2 * i}`),
  BaseNewBossRankGprizeList: rankRows((i) => `item 14 x${3000 - 400 * i}`),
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
    boss: boss(friendScene(id), friendBossHeroes[id % friendBossHeroes.length] ?? 594, { stage, health: 60 }),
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
