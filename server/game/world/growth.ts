import { curve } from '#content/tables/curves';
import { BaseRoleList, BaseRoleStepList } from '#data/tables';
import type { HeroData, RoleData } from '#server/game/RoleData';
import { NEWCOMER, type Person } from './people';

/** How many rows of a team stand in front and behind. */
const TEAM = 6;
const TEAMS = 3;
const PIECES = 17;
const LAST_STAGE = 850;
const PRIEST = 5;
/** Warriors and assassins stand in front. */
const FRONT = [1, 3];
/** The line-ups of the campaign, the arenas and the cups' knockout; all others fall back to the first one. */
const [CAMPAIGN, SOLO, TRIO, TEAM_ARENA, KNOCKOUT] = [1, 4, 10, 15, 26];

type Role = NonNullable<ReturnType<typeof BaseRoleList.getInfo>>;

const part = (value: number): number => value - Math.floor(value);

/** In days of play; those who came before the player have a head start. */
const ageAtFirst = ({ number, temperament }: Person): number =>
  0.5 + (temperament === NEWCOMER ? 0 : 25 * part(0.618034 * number) ** 3);

/** How far somebody is after this many days in this world. */
export function stageOf(person: Person, days: number): number {
  const age = ageAtFirst(person) + person.diligence * days;
  const stage = age < 30 ? 52 * age ** 0.59 : 390 * (age / 30) ** 0.29;
  return Math.min(LAST_STAGE, Math.floor(stage));
}

/**
 * The other way round: after how many days they have won a stage. Below 0 it was before the player came, when everybody had
 * better and worse weeks.
 */
export function daysUntil(person: Person, stage: number): number {
  const early = (stage / 52) ** (1 / 0.59);
  const age = early < 30 ? early : Math.max(30, 30 * (stage / 390) ** (1 / 0.29));
  const left = age - ageAtFirst(person);
  return Math.ceil(left > 0 ? left / person.diligence : left * (1 + 0.3 * Math.sin(person.number + stage / 60)));
}

/** Neighbours are as far up in the tower as their stage allows. */
const towerFloor = (stage: number): number => Math.max(0, Math.floor(0.85 * stage - 10));
export const stageForFloor = (floor: number): number => Math.ceil((floor + 10) / 0.85);

/** The Hero Hall helps everybody's heroes, from its opening on. */
const HALL_OPENS = 70;
const hallLevels = (stage: number): Record<number, number> => {
  const level = stage < HALL_OPENS ? 0 : Math.min(25, Math.floor(stage / 25));
  return { 1: level, 2: level, 3: level, 4: level, 5: level, 99: level };
};

/** The form of a hero with this many stars; 0 if its line doesn't have it. */
function formOf(hero: number, stars: number): number {
  const native = BaseRoleList.getInfo(hero);
  const form = BaseRoleList.getInfo(hero + 100 * (stars - (native?.role_quality ?? 0)));
  return form?.b_role_id === hero && form.role_quality === stars ? form.role_id : 0;
}

const pools = new Map<number, Role[]>();
/** Heroes that are found with this many stars. */
function poolOf(stars: number): Role[] {
  let pool = pools.get(stars);
  if (!pool) {
    pool = Object.values(BaseRoleList.getRoleList()).filter(
      (role) => role.role_id === role.b_role_id && role.role_quality === stars && role.is_regular,
    );
    pools.set(stars, pool);
  }
  return pool;
}

/** Whom somebody leads, team by team: three in front, and behind them two and a priest. */
function heroesOf(person: Person, stars: number): number[] {
  // An order of their own.
  const order = ({ role_id }: Role): number => part(0.618034 * person.number * role_id);
  const pool = poolOf(Math.min(5, stars)).toSorted((one, other) => order(one) - order(other));
  const favourite = formOf(person.hero, stars) ? BaseRoleList.getInfo(person.hero) : undefined;
  const all = favourite ? [favourite, ...pool.filter((role) => role !== favourite)] : pool;
  const front = all.filter((role) => FRONT.includes(role.role_profession));
  const priests = all.filter((role) => role.role_profession === PRIEST);
  const back = all.filter((role) => !front.includes(role) && !priests.includes(role));
  const at = (list: typeof all, index: number): number => list[index % list.length]?.role_id ?? person.hero;
  return Array.from({ length: TEAMS }, (_, team) => [
    ...[0, 1, 2].map((place) => at(front, 3 * team + place)),
    ...[0, 1].map((place) => at(back, 2 * team + place)),
    at(priests, team),
  ]).flat();
}

/** The strength that a stage asks for: one level for all heroes, the tier that allows it, the stars that allow the tier. */
function strengthAt(stage: number) {
  const level = Math.max(1, Math.round(0.95 * (curve('stage')[stage - 1]?.monster_level ?? 1)));
  let tier = 0;
  while (BaseRoleStepList.GetLvMaxByQuality(tier) < level && BaseRoleStepList.getInfo(tier + 1)) tier += 1;
  const stars = level > 100 ? Math.max(6, tier) : stage < 40 ? 4 : 5;
  const piece = Math.min(PIECES, Math.floor(0.62 * Math.sqrt(stage) - 0.2));
  const items = piece > 0 ? Object.fromEntries([0, 1, 2, 3].map((slot) => [slot + 1, PIECES * slot + piece])) : {};
  return { level, tier, stars, items };
}

/** Who has just begun defends an arena with what this stage asks for. */
const FIRST_GUARD = 3;
/**
 * The stage at which somebody last cared for the teams that defend their arenas. Most people always do; a third of them lie
 * behind, each by a part of their own, so that players of any strength find somebody whom they can beat.
 */
export function guardStage({ number, hero }: Person, stage: number): number {
  const care = Math.min(1, 3 * part(0.754878 * (number + hero)));
  return stage > FIRST_GUARD ? Math.round(FIRST_GUARD * (stage / FIRST_GUARD) ** care) : stage;
}

/** All that somebody has reached, as a player's record holds it. Heroes get ids that follow `firstHero`. */
export function grow(data: RoleData, person: Person, stage: number, firstHero: number): void {
  const roles = heroesOf(person, strengthAt(stage).stars);
  const teamsAt = (reached: number, from: number): HeroData[] =>
    roles.map((role, at) => {
      const { stars, ...strength } = strengthAt(Math.max(1, Math.floor(reached / 2 ** Math.floor(at / TEAM))));
      return { ...strength, id: from + at, role: formOf(role, stars) || role };
    });
  const best = teamsAt(stage, firstHero);
  const guard = guardStage(person, stage);
  const guards = guard === stage ? best : teamsAt(guard, firstHero + best.length);
  const heroes = [...best, ...guards];
  const one = (all: HeroData[]) => ({ heroes: all.slice(0, TEAM).map(({ id }) => id), pets: [0] });
  const three = (all: HeroData[]) => ({ heroes: all.map(({ id }) => id), pets: [0, 0, 0] });
  Object.assign(data, {
    level: Math.max(1, Math.floor(1.82 * stage ** 0.644)),
    heroes: Object.fromEntries(heroes.map((hero) => [hero.id, hero])),
    avatars: [...new Set([person.hero, ...heroes.map(({ role }) => role)])],
    lineups: {
      [CAMPAIGN]: one(best),
      [KNOCKOUT]: three(best),
      [SOLO]: one(guards),
      [TEAM_ARENA]: one(guards),
      [TRIO]: three(guards),
    },
    hall: { lit: [], counted: [], levels: hallLevels(stage), resets: {} },
    tower: { passed: towerFloor(stage), keys: 0, keysAt: 0, prizes: [], rankPrizes: [] },
  });
  Object.assign(data.campaign, { passed: stage, hook: stage + 1 });
}
