import { BaseItemList, BaseRoleLevelList, BaseRoleStepList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { BEATS } from '#server/fight/rules';
import { sceneTeam } from '#server/game/battles';
import { ESSENCE, readPrice, TIER_STONE } from '#server/game/costs';
import { roleOf, starsOf, statsOf } from '#server/game/heroes';
import type { HeroData } from '#server/game/RoleData';
import type { Gamer } from './Gamer';
import { strongestPet } from './pets';

const PRIEST = 5;
/** Warriors and assassins stand in front, priests behind: places by class. */
export const PLACE = [0, 0, 3, 1, 2, 4];
const TEAM = 6;
/** The line-ups of the campaign, dungeons, tower, trial, guild's, friends' and month's bosses, and wilds. */
const LINEUPS = [1, 5, 6, 7, 8, 12, 16, 24];
/** Those who stand in these can't be fused: they defend the arenas and fight for cups. */
const GUARDS = [4, 15, 25];
const THREE_TEAMS = [10, 26];

export const worth = (hero: HeroData): number => starsOf(hero) * 1000 + hero.tier * 100 + hero.level * 20;
const classOf = (hero: HeroData): number => roleOf(hero).role_profession;

/** The six best heroes, none twice and one priest at most while there are others. */
export function teamOf({ data }: Gamer): HeroData[] {
  const all = Object.values(data.heroes).sort((one, other) => worth(other) - worth(one));
  const team: HeroData[] = [];
  for (const hero of all) {
    const isPriest = classOf(hero) === PRIEST && team.some((one) => classOf(one) === PRIEST);
    const isTwin = team.some((one) => roleOf(one).b_role_id === roleOf(hero).b_role_id);
    if (!isPriest && !isTwin) team.push(hero);
  }
  team.push(...all.filter((hero) => !team.includes(hero)));
  return team.slice(0, TEAM).sort((one, other) => (PLACE[classOf(one)] ?? 0) - (PLACE[classOf(other)] ?? 0));
}

export const powerOf = (me: Gamer): number => teamOf(me).reduce((sum, hero) => sum + statsOf(me.role, hero).combat, 0);

const places = (heroes: readonly (HeroData | undefined)[], teams = 1): string =>
  Array.from({ length: TEAM * teams }, (_, place) => heroes[place]?.id ?? 0).join('_');

/** Changes a line-up that doesn't stand like this yet. */
function stand(me: Gamer, ty: number, urids: string, pet = 0): void {
  const now = me.data.lineups[ty];
  if (now?.heroes.join('_') === urids && (now.pets[0] ?? 0) === pet) return;
  me.ask(ProtocolType.HERO_EMBATTLE_UP, { ty, urids, ...(pet && { chariot_ids: String(pet) }) });
}

/** Whoever stands here can't be fused. */
export function guardArena(me: Gamer, heroes: readonly HeroData[]): void {
  for (const ty of GUARDS) stand(me, ty, places(heroes));
  for (const ty of THREE_TEAMS) stand(me, ty, places(heroes, 3));
}

/** The twelve best heroes besides the team. */
function secondTeams(me: Gamer): HeroData[] {
  const best = teamOf(me);
  return Object.values(me.data.heroes)
    .filter((hero) => !best.includes(hero))
    .sort((one, other) => worth(other) - worth(one))
    .slice(0, 2 * TEAM);
}

/** Three teams, the strongest one first. */
export function standInThrees(me: Gamer): void {
  const best = teamOf(me);
  const urids = places([...Array.from({ length: TEAM }, (_, at) => best[at]), ...secondTeams(me)], 3);
  for (const ty of THREE_TEAMS) stand(me, ty, urids);
}

export function standReady(me: Gamer): void {
  const urids = places(teamOf(me));
  guardArena(me, teamOf(me));
  for (const ty of LINEUPS) stand(me, ty, urids, strongestPet(me));
}

/** All orders of three. */
const ORDERS = [[0, 1, 2], [1, 0, 2], [0, 2, 1], [2, 1, 0], [1, 2, 0], [2, 0, 1]]; // oxfmt-ignore

/**
 * Who has lost on a stage changes places: each hero stands where he beats the element ahead of him, and isn't beaten by it.
 * Each further defeat brings the next best order.
 */
export function regroup(me: Gamer, stage: number, defeats: number): void {
  const team = teamOf(me);
  const foes = sceneTeam(stage).fighters;
  const elementAt = (lane: number): number => foes.find(({ place }) => place === TEAM + 1 + lane)?.element ?? 0;
  const suits = (order: readonly HeroData[]): number =>
    order.reduce((sum, hero, place) => {
      const [own, theirs] = [roleOf(hero).role_element, elementAt(place % 3)];
      return sum + Number(BEATS[own] === theirs) - Number(BEATS[theirs] === own);
    }, 0);
  const orders = ORDERS.flatMap((front) =>
    ORDERS.map((back) => [...front, ...back.map((at) => at + 3)].flatMap((at) => team[at] ?? [])),
  ).sort((one, other) => suits(other) - suits(one));
  stand(me, 1, places(orders[(defeats - 1) % orders.length] ?? team), strongestPet(me));
}

/** What a hero's next level or tier wants: nothing when his stars allow no more. */
function nextStep(hero: HeroData) {
  if (hero.level < BaseRoleStepList.GetLvMaxByQuality(hero.tier)) {
    const { gold_r: gold = 0, spirit_r: essence = 0 } = BaseRoleLevelList.getInfo(hero.level) ?? {};
    const fields = { urid: hero.id, rlv: hero.level + 1 };
    return { request: ProtocolType.HERO_UPGRADELEVEL_UP, fields, gold, essence, stones: 0 };
  }
  if (hero.tier >= Math.min(TEAM, starsOf(hero))) return null;
  const { gold_r: gold = 0, drug_r: stones = 0 } = BaseRoleStepList.getInfo(hero.tier) ?? {};
  return { request: ProtocolType.HERO_UPGRADESTEP_UP, fields: { urid: hero.id }, gold, essence: 0, stones };
}

/** Who could replace the weakest of the team, had he been raised: one hero at most. */
function understudy(me: Gamer): HeroData[] {
  const team = teamOf(me);
  const least = Math.min(...team.map(starsOf));
  const known = new Set(team.map((hero) => roleOf(hero).b_role_id));
  return Object.values(me.data.heroes)
    .filter((hero) => starsOf(hero) > least && !team.includes(hero) && !known.has(roleOf(hero).b_role_id))
    .sort((one, other) => worth(other) - worth(one))
    .slice(0, 1);
}

/** From this level on three teams are needed; the others follow the first one at a distance. */
const [THREE_TEAMS_LEVEL, FOLLOW] = [55, 0.6];
function followers(me: Gamer, team: readonly HeroData[]): HeroData[] {
  const most = FOLLOW * Math.min(...team.map(({ level }) => level));
  return me.data.level < THREE_TEAMS_LEVEL
    ? []
    : secondTeams(me).filter((hero) => starsOf(hero) >= 5 && hero.level < most);
}

/** Whether the team's next star waits for tier stones: nobody else gets any then. */
export function lacksStones(me: Gamer): boolean {
  const prices = teamOf(me)
    .map(starsOf)
    .flatMap((stars) => (stars < 6 ? [] : (BaseRoleStepList.getInfo(stars)?.drug_r ?? [])));
  return me.has(TIER_STONE) < Math.min(...prices) && prices.length > 0;
}

/**
 * Raises the lowest hero first, the others while he waits for stones, and when nobody can rise any further somebody with
 * more stars, or the second and third team. Tells what is lacking in the end.
 */
function raise(me: Gamer): string {
  for (;;) {
    const team = teamOf(me).sort((one, other) => one.level - other.level);
    const own = team.flatMap((hero) => nextStep(hero) ?? []);
    const others = (): typeof own => [
      ...understudy(me).flatMap((hero) => nextStep(hero) ?? []),
      ...followers(me, team)
        .flatMap((hero) => nextStep(hero) ?? [])
        .filter(({ stones }) => !stones || !lacksStones(me)),
    ];
    const steps = own.length ? own : others();
    const step = steps.find(({ stones }) => me.has(TIER_STONE) >= stones);
    if (!step) return steps.length || lacksStones(me) ? 'tier stones' : 'stars';
    if (me.has(ESSENCE) < step.essence) return 'essence';
    if (me.data.gold < step.gold) return 'gold';
    if (!me.does(step.request, step.fields)) throw new Error(`The server refuses to raise a hero`);
  }
}

/** Forges with gold that nothing else waits for. */
function forge(me: Gamer, isRich: boolean): void {
  for (const item of Object.values(BaseItemList.list)) {
    if (!item.is_compose) continue;
    const { g: gold = 0, i: parts = {} } = readPrice(item.compose_attr);
    const canForge = () =>
      me.data.gold >= gold * (isRich ? 1 : 4) &&
      Object.entries(parts).every(([id, count]) => me.role.count('i', Number(id)) >= Number(count));
    while (canForge() && me.does(ProtocolType.ITEM_COMPOSE_UP, { tiid: item.item_id, tnum: 1 }));
  }
}

/** Makes the best of what the player has. */
export function train(me: Gamer): void {
  const lack = raise(me);
  me.lacks[lack] = (me.lacks[lack] ?? 0) + 1;
  forge(me, lack !== 'gold');
  for (const { id } of teamOf(me)) me.ask(ProtocolType.ITEM_ONEKEYEQUIP_UP, { urid: id });
  standReady(me);
}
