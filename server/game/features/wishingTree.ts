import { FunctionType } from '#data/FunctionType';
import type { RewardMap } from '#data/PrizeParser';
import { BaseChipList, BaseRoleList } from '#data/tables';
import { FRUIT, STAR_CORE, starPrices, SWAP_STONE, swapPrices } from '#modules/summon/wishTree/treePrices';
import type {
  Bars,
  Find,
  PendingSwap,
  Rewound,
  SavedSwap,
  StarSwapped,
  Swapped,
  Wished,
} from '#modules/summon/wishTree/XuyuanProxy';
import { ProtocolType } from '#net/ProtocolType';
import { pickOne, pickWeighted } from '#server/fight/random';
import { takeOffCard } from '#server/game/cards';
import { refund, sum } from '#server/game/costs';
import { type Feature, on } from '#server/game/feature';
import { id, list, oneOf } from '#server/game/fields';
import { roleOf, starsOf } from '#server/game/heroes';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import type { HeroData } from '#server/game/RoleData';
import { isOpen } from '#server/game/unlocks';
import { luckOf } from '#server/game/world/habits';
import type { Game, Somebody } from '#server/game/Game';
import { needFree } from './lineups';

interface Luck {
  role: number;
  /** In seconds. */
  at: number;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    tree?: {
      /** How full each element's bar is. */
      bars: Record<number, number>;
      /** Fragments of 5-star heroes. */
      finds?: Luck[];
      /** A swap that is neither saved nor cancelled. */
      swap?: { hero: number; role: number };
    };
  }
}

/** Light and dark share a branch. */
const LIGHT_AND_DARK = 9;
const element = oneOf(1, 2, 3, 4, LIGHT_AND_DARK);
const BAR: Record<number, number> = { [LIGHT_AND_DARK]: 300 };
const ODDS: [stars: number, percent: number][] = [
  [3, 40],
  [4, 50],
  [5, 10],
];
const LOGGED = 30;
const ANY_FRAGMENT = 10;
const FRAGMENTS_A_HERO = 50;

/** The 5-star heroes that go into one with this many stars: its own kind, and others. */
const worth: Record<number, [own: number, others: number]> = {
  10: [4, 46],
  11: [4, 68],
  12: [5, 90],
  13: [6, 112],
  14: [7, 162],
};

const treeOf = ({ data }: Player) => (data.tree ??= { bars: {} });
const barOf = (branch: number): number => BAR[branch] ?? 100;

const grows = (branch: number, of: number): boolean => (branch === LIGHT_AND_DARK ? of > 4 : of === branch);
const found = (branch: number, stars: number) =>
  Object.values(BaseRoleList.getRoleList()).filter(
    (role) => role.role_id === role.b_role_id && role.role_quality === stars && grows(branch, role.role_element),
  );

/** Whose fragments a wish brings. Once the bar is full, the next one has 5 stars. */
function pull(player: Player, branch: number): number {
  const { random } = player.game;
  const { bars } = treeOf(player);
  const bar = bars[branch] ?? 0;
  const isFull = bar >= barOf(branch);
  bars[branch] = isFull ? 0 : bar + 1;
  const stars = isFull ? 5 : pickWeighted(random, ODDS);
  const all = found(branch, stars);
  return pickOne(random, all.length ? all : found(branch, 5)).role_id;
}

/** As many fragments as make the hero. */
const fragmentsOf = (role: number): RewardMap => ({ c: { [role]: BaseChipList.getInfo(role)?.collect_num ?? 0 } });

function findsOf(one: Somebody, game: Game, now: number): Luck[] {
  const person = game.neighbours.person(one.data.id);
  if (!person) return one.data.tree?.finds ?? [];
  if (!isOpen(one, FunctionType.HEROSUMMON)) return [];
  const best = [1, 2, 3, 4].flatMap((branch) => found(branch, 5));
  return luckOf(game, person, now, 0, best.length).map(({ at, thing }) => ({ role: best[thing]?.role_id ?? 0, at }));
}

/** The same stars and element, another hero. */
function others(hero: HeroData) {
  const role = roleOf(hero);
  return Object.values(BaseRoleList.getRoleList()).filter(
    (one) =>
      one.role_quality === role.role_quality &&
      one.role_element === role.role_element &&
      one.b_role_id !== role.b_role_id,
  );
}

/** The swap that waits for an answer; none when its hero has gone or gained a star since. */
function pendingSwap(player: Player) {
  const { swap } = treeOf(player);
  const hero = swap && player.data.heroes[swap.hero];
  return hero && starsOf(hero) === BaseRoleList.getInfo(swap.role)?.role_quality ? { hero, role: swap.role } : null;
}

function takeSwap(player: Player, urid: number) {
  const swap = pendingSwap(player);
  need(swap?.hero.id === urid);
  delete treeOf(player).swap;
  return swap;
}

function become(player: Player, hero: HeroData, role: number): void {
  hero.role = role;
  // What belongs to the old figure can't stay.
  hero.talents = [];
  hero.skin = 0;
  takeOffCard(player, hero);
  player.meet(role);
  player.touch(hero);
  player.changed.add('heroes');
}

export const wishingTree = {
  opensWith: FunctionType.HEROSUMMON,
  [ProtocolType.MYSTICAL_SHOW_UP]: (_, { player }): Bars => ({
    b: [1, 2, 3, 4, LIGHT_AND_DARK].map((a) => ({ a, b: treeOf(player).bars[a] ?? 0, c: barOf(a) })),
  }),

  [ProtocolType.MYSTICAL_SUMMON_UP]: on({ re: element, ty: oneOf(0, 1) }, ({ re, ty }, { player }): Wished => {
    const count = ty ? 10 : 1;
    player.pay({ p: { [FRUIT]: count } });
    const roles = Array.from({ length: count }, () => pull(player, re));
    const reward = sum(roles.map(fragmentsOf));
    player.give(reward);
    player.did('treeSummon', count);
    const best = roles.filter((role) => BaseRoleList.getInfo(role)?.role_quality === 5);
    const finds = (treeOf(player).finds ??= []);
    finds.unshift(...best.map((role) => ({ role, at: player.now })));
    finds.splice(LOGGED);
    return { ty, pz: JSON.stringify(reward) };
  }),

  /** Who in this world has found the fragments of a 5-star hero lately. */
  [ProtocolType.MYSTICAL_RECORD_UP]: (_, { player, game }): Find[] =>
    game
      .people(player.data.world)
      .flatMap((one) => findsOf(one, game, player.now).map(({ role, at }) => ({ a: role, b: one.data.nickname, at })))
      .sort((one, other) => other.at - one.at)
      .slice(0, LOGGED)
      .map(({ a, b }) => ({ a, b })),

  [ProtocolType.MYSTICAL_SHOWCONVERT_UP]: (_, { player }): PendingSwap => {
    const swap = pendingSwap(player);
    return swap ? { a: swap.hero.id, b: swap.role } : {};
  },

  [ProtocolType.MYSTICAL_COVERT_UP]: on({ urid: id }, ({ urid }, { player }): Swapped => {
    // The player has paid for the one that still waits.
    need(!pendingSwap(player));
    const hero = player.hero(urid);
    const { role_quality: stars, role_element, is_puppet } = roleOf(hero);
    const stones = swapPrices[stars];
    const choices = others(hero);
    need(stones && role_element < 5 && !is_puppet && choices.length > 0);
    needFree(player, [hero]);
    player.pay({ p: { [SWAP_STONE]: stones } });
    const { role_id: role } = pickOne(player.game.random, choices);
    treeOf(player).swap = { hero: urid, role };
    return { b: role };
  }),

  [ProtocolType.MYSTICAL_SAVE_UP]: on({ urid: id }, ({ urid }, { player }): SavedSwap => {
    needFree(player, [player.hero(urid)]);
    const { hero, role } = takeSwap(player, urid);
    become(player, hero, role);
    return { urid, rid: role };
  }),

  [ProtocolType.MYSTICAL_CANCEL_UP]: on({ urid: id }, ({ urid }, { player }) => {
    takeSwap(player, urid);
  }),

  /** Heroes of another line, all of the same one, show the way to it. */
  [ProtocolType.MYSTICAL_TENSTARCONVERT_UP]: on({ a: id, b: list(id) }, ({ a, b }, { player }): StarSwapped => {
    const hero = player.hero(a);
    const { role_quality: stars, role_element, b_role_id } = roleOf(hero);
    const price = starPrices[stars];
    const guides = [...new Set(b)].map((one) => player.hero(one));
    const [first] = guides;
    need(price && first && guides.length === price.heroes, 'heroes');
    const wanted = roleOf(first);
    const role = BaseRoleList.GetRoleIdByBaseId(wanted.b_role_id, stars);
    need(role && wanted.role_quality === 5 && wanted.role_element === role_element && wanted.b_role_id !== b_role_id);
    need(guides.every((one) => one.role === first.role && one !== hero));
    needFree(player, [hero, ...guides]);
    player.pay({ p: { [STAR_CORE]: price.change } });
    const pz = refund(guides);
    player.removeHeroes(guides);
    player.give(pz);
    become(player, hero, role);
    return { ur: { a, b: role }, pz: JSON.stringify(pz) };
  }),

  [ProtocolType.HERO_GOBACK_UP]: on({ pv: oneOf(1, 2), urid: id }, ({ pv, urid }, { player }): Rewound => {
    const hero = player.hero(urid);
    const { role_quality: stars, is_puppet } = roleOf(hero);
    const [own, rest] = worth[stars] ?? [0, 0];
    const form = BaseRoleList.GetBaseQuality5Hero(hero.role)?.role_id;
    need(own && form && !is_puppet);
    const returned: RewardMap = { r: { [form]: own }, c: { [ANY_FRAGMENT]: rest * FRAGMENTS_A_HERO } };
    const pz = sum([refund([hero]), returned]);
    if (pv === 2) {
      needFree(player, [hero]);
      need(player.freeRoom + 1 >= own, 'room');
      player.pay({ p: { [STAR_CORE]: starPrices[stars]?.back ?? 0 } });
      player.removeHeroes([hero]);
      player.give(pz);
    }
    return { pv, urid, pz: JSON.stringify(pz) };
  }),
} satisfies Feature;
