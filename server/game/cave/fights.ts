import { MokuPoinTypeCons as Kind } from '#modules/modes/cave/cavePlans';
import type { RewardMap } from '#data/PrizeParser';
import { BaseDungeonBuffPoolList } from '#data/tables';
import { bonusIds } from '#content/tables/skillScript';
import type { Foe } from '#modules/modes/cave/replies';
import type { Bonus } from '#server/fight/effects';
import { withBonuses } from '#server/fight/rules';
import { leftAfter, play, sceneTeam, wounded } from '#server/game/battles';
import { teamOf } from '#server/game/features/lineups';
import { need } from '#server/game/Refusal';
import { walkOn } from '#server/game/roadStages';
import type { CaveMap } from './map';
import type { Rule, Visit } from './points';
import { caveTeam, chosenOf, healthOf, TEAM } from './state';

/**
 * How strong foes are beside the player's best stage: a little more at each point and in each cave, and elite foes as if
 * they stood further on.
 */
const [FIRST, BY_POINT, BY_CAVE, ELITE] = [0.15, 0.006, 0.05, 0.04];

const stageAt = ({ map: { stage, cave }, point, kind }: Visit): number =>
  Math.max(
    1,
    Math.round(stage * (FIRST + BY_POINT * point + BY_CAVE * cave + (kind === Kind.ELITE_ENEMY ? ELITE : 0))),
  );

const prizeAt = ({ map: { cave }, kind }: Visit): RewardMap => {
  const size = { [Kind.ELITE_ENEMY]: 2, [Kind.BOSS]: 4 }[kind] ?? 1;
  return { g: size * (1500 + 500 * cave), p: { 1: size * (300 + 100 * cave) } };
};

export const foesAt = (visit: Visit): Foe[] =>
  sceneTeam(stageAt(visit)).fighters.map(({ role, level, place, stats: { hp_max } }) => ({
    ra: role,
    rb: level,
    rd: Math.ceil(hp_max * (visit.map.foes[visit.point]?.[place] ?? 1)),
    re: hp_max,
  }));

const bonuses = Object.entries(bonusIds) as [Bonus, number][];
/** In percent. */
const boostsOf = ({ boosts }: CaveMap): [Bonus, number][] =>
  boosts.flatMap(([boost, count]) => {
    const effects = JSON.parse(BaseDungeonBuffPoolList.getInfo(boost)?.buff_effect ?? '{}') as Record<string, number>;
    return bonuses.flatMap(([bonus, id]): [Bonus, number][] =>
      effects[id] ? [[bonus, effects[id] * 100 * count]] : [],
    );
  });

/** All who still stand fight, and everybody's wounds stay. */
export const fightAt: Rule = (visit) => {
  const { call, cave, map, point } = visit;
  const { player } = call;
  const boosts = boostsOf(map);
  const heroes = player.data.lineups[TEAM]?.heroes ?? [];
  const team = teamOf(player, TEAM);
  const fighters = team.fighters.map((one) => ({ ...one, stats: withBonuses(one.stats, boosts) }));
  const own = wounded({ ...team, fighters }, (place) => cave.left[heroes[place - 1] ?? 0] ?? 1);
  need(own.fighters.length > 0, 'caveFallen');
  const scene = stageAt(visit);
  const report = play(player, {
    lineup: TEAM,
    own,
    enemy: wounded(sceneTeam(scene), (place) => map.foes[point]?.[place] ?? 1),
    scene,
    inked: true,
    finish(outcome) {
      const foes = (map.foes[point] ??= {});
      for (const [place, left] of leftAfter(outcome)) {
        const hero = heroes[place - 1];
        if (hero) cave.left[hero] = left;
        else foes[place] = left;
      }
      if (!outcome.won) return {};
      const prizes = prizeAt(visit);
      player.give(prizes);
      walkOn(player, TEAM);
      return { prizes };
    },
  });
  return {
    k: String(report.wrid),
    l: caveTeam(player).map((hero) => healthOf(player, hero)),
    n: map.boosts,
    o: chosenOf(player),
    g: Number(report.won),
  };
};
