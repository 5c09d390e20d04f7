import { FunctionType } from '#data/FunctionType';
import type { BaseRoleInfo } from '#data/tables/heroes';
import { BaseRoleList } from '#data/tables';
import type { Released } from '#modules/summon/dismissal/HeroDecomposeProxy';
import type { FreeSummons, Summoned as SummonReply, SummonLogs, Wishes } from '#modules/summon/tavern/HeroSummonProxy';
import { ProtocolType } from '#net/ProtocolType';
import type { RewardMap } from '#data/PrizeParser';
import { pickOne, pickWeighted, type Random } from '#server/fight/random';
import { refund } from '#server/game/costs';
import { type Feature, on } from '#server/game/feature';
import { id, int, list, oneOf } from '#server/game/fields';
import { starsOf } from '#server/game/heroes';
import type { Game, Somebody } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import { isGrown } from '#server/game/redPoints';
import { need } from '#server/game/Refusal';
import { luckOf } from '#server/game/world/habits';
import type { Summon } from '#ui/rewards/SummonTipMainView';
import { needFree } from './lineups';

interface Summoned {
  role: number;
  at: number;
  kind: Kind;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    summons?: {
      /** When the next free one is due. */
      freeNormal: number;
      freeAdvanced: number;
      /** Advanced summons since the last hero of 5 stars. */
      waiting: number;
      /** Advanced summons since the wishes were last heard. */
      wishing?: number;
      /** Whether ten at once were ever summoned: the first ten hold a hero of 5 stars. */
      ten?: boolean;
      /** Whether the first advanced summon was answered: it brings a certain hero. */
      first?: boolean;
      log: Summoned[];
    };
    /** Twenty role ids. */
    wishes?: number[];
  }
}

type Kind = 'normal' | 'advanced' | 'friendship' | 'energy';

interface Pull {
  kind: Kind;
  count: 1 | 10;
  price?: RewardMap;
  /** Costs nothing, but only now and then. */
  free?: 'freeNormal' | 'freeAdvanced';
}

const HOUR = 3600;
const FREE_EVERY = { freeNormal: 8 * HOUR, freeAdvanced: 48 * HOUR };
const ENERGY_COST = 1000;
const ENERGY_GAIN = 20;
const ENERGY_VIP = 3;
export const SURE_AFTER = 40;
const TAVERN_COIN = 32;
/** Whoever has summoned this often meets one of the wished heroes with the next hero of 5 stars. */
const WISHES_HEARD_AFTER = 200;
const LOGGED = 50;
/** Mimi, whom nobody has yet when the first grand scroll is read. */
const FIRST_ADVANCED = { role: 421, stars: 4 };

/** The summoning screen's buttons. */
const pulls: Record<number, Pull> = {
  1: { kind: 'normal', count: 1, free: 'freeNormal' },
  2: { kind: 'normal', count: 1, price: { p: { 4: 1 } } },
  3: { kind: 'advanced', count: 1, free: 'freeAdvanced' },
  4: { kind: 'advanced', count: 1, price: { p: { 5: 1 } } },
  5: { kind: 'advanced', count: 1, price: { d: 250 } },
  6: { kind: 'advanced', count: 10, price: { p: { 5: 10 } } },
  7: { kind: 'advanced', count: 10, price: { d: 2200 } },
  8: { kind: 'friendship', count: 1, price: { p: { 13: 10 } } },
  9: { kind: 'friendship', count: 10, price: { p: { 13: 100 } } },
  10: { kind: 'normal', count: 10, price: { p: { 4: 10 } } },
  11: { kind: 'energy', count: 1 },
};

/** Percent by stars, as the help text promises. */
export const odds: Record<Kind, [stars: number, percent: number][]> = {
  normal: [
    [1, 40],
    [2, 38],
    [3, 19],
    [4, 2.6],
    [5, 0.4],
  ],
  advanced: [
    [3, 68],
    [4, 27],
    [5, 5],
  ],
  friendship: [
    [2, 45],
    [3, 45],
    [4, 9],
    [5, 1],
  ],
  energy: [
    [4, 50],
    [5, 50],
  ],
};
/** Heroes of light and dark are rare, in percent by stars. */
const RARE_ELEMENTS: Record<number, number> = { 4: 8, 5: 6 };

/** Heroes answer in the form in which they are found. */
const candidates = (stars: number): BaseRoleInfo[] =>
  Object.values(BaseRoleList.getRoleList()).filter(
    (role) => role.role_id === role.b_role_id && role.role_quality === stars,
  );

function rollHero(random: Random, stars: number): number {
  const all = candidates(stars);
  const rare = all.filter((role) => role.role_element > 4);
  const common = all.filter((role) => role.role_element <= 4);
  const isRare = rare.length > 0 && random() * 100 < (RARE_ELEMENTS[stars] ?? 0);
  return pickOne(random, isRare || !common.length ? rare : common).role_id;
}

function summonsOf({ data }: Player) {
  return (data.summons ??= { freeNormal: 0, freeAdvanced: 0, waiting: 0, log: [] });
}

function summonFree(player: Player): boolean {
  const { freeNormal, freeAdvanced } = summonsOf(player);
  return (isGrown(player) ? freeAdvanced : Math.min(freeNormal, freeAdvanced)) <= player.now;
}

/** The stars of each hero that comes, with what advanced summons promise. */
function rollStars(player: Player, { kind, count }: Pull): number[] {
  const { random } = player.game;
  const own = summonsOf(player);
  const stars = Array.from({ length: count }, () => pickWeighted(random, odds[kind]));
  if (kind !== 'advanced') return stars;
  if (!own.first) stars[0] = FIRST_ADVANCED.stars;
  if (count === 10 && !own.ten && !stars.includes(5)) stars[9] = 5;
  if (count === 10 && Math.max(...stars) < 4) stars[9] = 4;
  if (count === 10) own.ten = true;
  return stars.map((one) => {
    own.waiting += 1;
    const result = own.waiting >= SURE_AFTER ? 5 : one;
    if (result === 5) own.waiting = 0;
    return result;
  });
}

/** Who answers. */
function heroFor(player: Player, kind: Kind, stars: number): number {
  const { random } = player.game;
  const wishes = player.data.wishes?.filter((role) => role > 0) ?? [];
  if (kind !== 'advanced') return rollHero(random, stars);
  const own = summonsOf(player);
  const isFirst = !own.first;
  own.first = true;
  if (wishes.length) own.wishing = (own.wishing ?? 0) + 1;
  if (isFirst) return FIRST_ADVANCED.role;
  if (!wishes.length || stars < 5 || (own.wishing ?? 0) <= WISHES_HEARD_AFTER) return rollHero(random, stars);
  own.wishing = 0;
  return pickOne(random, wishes);
}

/** Four wishes for each of the first four elements, and two each for light and dark. */
const elementAt = (place: number): number => (place < 16 ? Math.floor(place / 4) + 1 : place < 18 ? 5 : 6);
/** Those who are found with five stars, each at a place of its element. */
function isWishable(role: number, place: number): boolean {
  const row = BaseRoleList.getInfo(role);
  return row?.role_quality === 5 && row.b_role_id === role && row.role_element === elementAt(place);
}

function pay(player: Player, pull: Pull): void {
  const own = summonsOf(player);
  need(player.freeRoom >= pull.count, 'room');
  if (pull.free) {
    need(own[pull.free] <= player.now);
    own[pull.free] = player.now + FREE_EVERY[pull.free];
  } else if (pull.kind === 'energy') {
    need(player.data.vip >= ENERGY_VIP && player.data.energy >= ENERGY_COST);
    player.data.energy -= ENERGY_COST;
    player.changed.add('main');
  } else player.pay(pull.price ?? {});
}

const logOf = (entries: readonly Summoned[], name: string): Summon[] =>
  entries.map(({ role, at, kind }) => ({
    a: ['normal', 'advanced', 'friendship'].indexOf(kind) + 1,
    b: role,
    c: name,
    f: at,
  }));

/** The heroes of 5 stars whom somebody has summoned lately. */
function greatSummonsOf({ data }: Somebody, game: Game, now: number): Summoned[] {
  const person = game.neighbours.person(data.id);
  if (!person) return (data.summons?.log ?? []).filter(({ role }) => BaseRoleList.getInfo(role)?.role_quality === 5);
  const common = candidates(5).filter((role) => role.role_element <= 4);
  return luckOf(game, person, now, 5, common.length).map(({ at, thing }) => ({
    role: common[thing]?.role_id ?? 0,
    at,
    kind: 'advanced',
  }));
}

export const summons = {
  redPoints: { [FunctionType.TAVERN]: summonFree },

  [ProtocolType.HERO_SHOWSUMMON_UP]: (_, { player }): FreeSummons => {
    const { freeNormal, freeAdvanced } = summonsOf(player);
    return { a: freeNormal, b: freeAdvanced };
  },

  [ProtocolType.HERO_SUMMONROLE_UP]: on({ ty: id }, ({ ty }, { player }): SummonReply => {
    const pull = pulls[ty];
    need(pull);
    pay(player, pull);
    const { kind, count } = pull;
    // Those whose first ten hold the promised hero may like to say so: channels with a store ask for a rating, once.
    const isPleased = kind === 'advanced' && count === 10 && !summonsOf(player).ten;
    const heroes = rollStars(player, pull).map((stars) => player.addHero(heroFor(player, kind, stars)));
    player.did('summon', count);
    if (kind === 'advanced') {
      player.did('advancedSummon', count);
      player.data.energy += ENERGY_GAIN * count;
      player.changed.add('main');
      player.give({ p: { [TAVERN_COIN]: count } });
    }
    const { log } = summonsOf(player);
    log.unshift(...heroes.filter((hero) => starsOf(hero) >= 4).map(({ role }) => ({ role, at: player.now, kind })));
    log.splice(LOGGED);
    return { ty, roles: heroes.map((hero) => ({ rid: hero.role, urid: hero.id })), evaluate_state: isPleased ? 1 : 0 };
  }),

  [ProtocolType.HERO_DECOMPOSEROLE_UP]: on(
    { pv: oneOf(1, 2), urids: list(id) },
    ({ pv, urids }, { player }): Released => {
      const heroes = [...new Set(urids)].map((one) => player.hero(one));
      need(heroes.length > 0 && heroes.length <= 10 && heroes.every((hero) => starsOf(hero) <= 5));
      needFree(player, heroes);
      const pz = refund(heroes, true);
      if (pv === 2) {
        need(Object.keys(player.data.heroes).length > heroes.length, 'lastHero');
        player.removeHeroes(heroes);
        player.did('release', heroes.length);
        player.give(pz);
      }
      return { pv, pz };
    },
  ),

  /** The best that was summoned in this world lately, and what this player has. */
  [ProtocolType.HERO_SUMMONLOG_UP]: (_, { player, game }): SummonLogs => ({
    b: logOf(summonsOf(player).log, player.data.nickname),
    a: game
      .company(player.data.world)
      .flatMap((one) => logOf(greatSummonsOf(one, game, player.now), one.data.nickname))
      .sort((one, other) => other.f - one.f)
      .slice(0, LOGGED),
  }),

  [ProtocolType.HERO_SAVEWISH_UP]: on({ a: list(int, '|') }, ({ a: wishes }, { player }) => {
    // 0 is a place that stays empty. Nobody is wished for twice.
    need(wishes.length <= 20);
    need(wishes.every((role, place) => !role || (isWishable(role, place) && wishes.indexOf(role) === place)));
    player.data.wishes = wishes;
  }),

  [ProtocolType.HERO_SHOWWISH_UP]: (_, { player }): Wishes => ({
    a: player.data.wishes ?? [],
    b: summonsOf(player).wishing ?? 0,
  }),
} satisfies Feature;
