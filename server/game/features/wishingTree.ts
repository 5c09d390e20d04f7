import { FunctionType } from '#data/FunctionType';
import type { RewardMap } from '#data/PrizeParser';
import { BaseRoleList } from '#data/tables';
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
import { needOpen } from '#server/game/unlocks';
import { needFree } from './lineups';

declare module '#server/game/RoleData' {
  interface RoleData {
    tree?: {
      /** How full each element's bar is. */
      bars: Record<number, number>;
      log: number[];
      /** A swap that is neither saved nor cancelled. */
      swap?: { hero: number; role: number };
    };
  }
}

/** Light and dark share a branch. */
const LIGHT_AND_DARK = 9;
const element = oneOf(1, 2, 3, 4, LIGHT_AND_DARK);
const BAR: Record<number, number> = { [LIGHT_AND_DARK]: 300 };
const [FRUIT, SWAP_STONE, STAR_CORE] = [17, 18, 28];
const ODDS: [stars: number, percent: number][] = [
  [3, 40],
  [4, 50],
  [5, 10],
];
const LOGGED = 50;
const SWAP_PRICE: Record<number, number> = { 4: 20, 5: 100 };
const ANY_FRAGMENT = 10;
const FRAGMENTS_A_HERO = 50;

/** By stars: 5-star heroes of the new line, and star cores, for a change of line; star cores for going back. */
const lines: Record<number, { heroes: number; change: number; back: number }> = {
  10: { heroes: 5, change: 5, back: 5 },
  11: { heroes: 5, change: 10, back: 5 },
  12: { heroes: 6, change: 10, back: 5 },
  13: { heroes: 7, change: 10, back: 5 },
  14: { heroes: 8, change: 10, back: 10 },
};
/** 5-star heroes that went into one of so many stars: its own kind, and others. */
const worth: Record<number, [own: number, others: number]> = {
  10: [4, 46],
  11: [4, 68],
  12: [5, 90],
  13: [6, 112],
  14: [7, 162],
};

const treeOf = ({ data }: Player) => (data.tree ??= { bars: {}, log: [] });
const barOf = (branch: number): number => BAR[branch] ?? 100;

const grows = (branch: number, of: number): boolean => (branch === LIGHT_AND_DARK ? of > 4 : of === branch);
const found = (branch: number, stars: number) =>
  Object.values(BaseRoleList.getRoleList()).filter(
    (role) => role.role_id === role.b_role_id && role.role_quality === stars && grows(branch, role.role_element),
  );

/** A full bar brings a hero of 5 stars. */
function pull(player: Player, branch: number): number {
  const { random } = player.game;
  const { bars } = treeOf(player);
  const bar = (bars[branch] ?? 0) + 1;
  const isFull = bar >= barOf(branch);
  bars[branch] = isFull ? 0 : bar;
  const stars = isFull ? 5 : pickWeighted(random, ODDS);
  const all = found(branch, stars);
  return pickOne(random, all.length ? all : found(branch, 5)).role_id;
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
  if (!player.data.avatars.includes(role)) player.data.avatars.push(role);
  player.touch(hero);
  player.changed.add('heroes');
}

export const wishingTree: Feature = {
  [ProtocolType.MYSTICAL_SHOW_UP]: (_, { player }) => ({
    b: [1, 2, 3, 4, LIGHT_AND_DARK].map((a) => ({ a, b: treeOf(player).bars[a] ?? 0, c: barOf(a) })),
  }),

  [ProtocolType.MYSTICAL_SUMMON_UP]: on({ re: element, ty: oneOf(0, 1) }, ({ re, ty }, { player }) => {
    needOpen(player, FunctionType.HEROSUMMON);
    const count = ty ? 10 : 1;
    need(player.freeRoom >= count, 'room');
    player.pay({ p: { [FRUIT]: count } });
    const roles = Array.from({ length: count }, () => pull(player, re));
    const reward = sum(roles.map((role) => ({ r: { [role]: 1 } })));
    player.give(reward);
    player.did('treeSummon', count);
    const { log } = treeOf(player);
    log.unshift(...roles);
    log.splice(LOGGED);
    return { ty, pz: JSON.stringify(reward) };
  }),

  [ProtocolType.MYSTICAL_RECORD_UP]: (_, { player }) => treeOf(player).log.map((a) => ({ a, b: player.data.nickname })),

  [ProtocolType.MYSTICAL_SHOWCONVERT_UP]: (_, { player }) => {
    const swap = pendingSwap(player);
    return swap ? { a: swap.hero.id, b: swap.role } : {};
  },

  [ProtocolType.MYSTICAL_COVERT_UP]: on({ urid: id }, ({ urid }, { player }) => {
    const hero = player.hero(urid);
    const { role_quality: stars, role_element, is_puppet } = roleOf(hero);
    const stones = SWAP_PRICE[stars];
    const choices = others(hero);
    need(stones && role_element < 5 && !is_puppet && choices.length > 0);
    needFree(player, [hero]);
    player.pay({ p: { [SWAP_STONE]: stones } });
    const { role_id: role } = pickOne(player.game.random, choices);
    treeOf(player).swap = { hero: urid, role };
    return { b: role };
  }),

  [ProtocolType.MYSTICAL_SAVE_UP]: on({ urid: id }, ({ urid }, { player }) => {
    const { hero, role } = takeSwap(player, urid);
    become(player, hero, role);
    return { urid, rid: role };
  }),

  [ProtocolType.MYSTICAL_CANCEL_UP]: on({ urid: id }, ({ urid }, { player }) => {
    takeSwap(player, urid);
  }),

  /** Heroes of another line, all of the same one, show the way to it. */
  [ProtocolType.MYSTICAL_TENSTARCONVERT_UP]: on({ a: id, b: list(id) }, ({ a, b }, { player }) => {
    const hero = player.hero(a);
    const { role_quality: stars, role_element, b_role_id } = roleOf(hero);
    const price = lines[stars];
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
    return { ur: { a, b: role }, ...(Object.keys(pz).length && { pz: JSON.stringify(pz) }) };
  }),

  [ProtocolType.HERO_GOBACK_UP]: on({ pv: oneOf(1, 2), urid: id }, ({ pv, urid }, { player }) => {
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
      player.pay({ p: { [STAR_CORE]: lines[stars]?.back ?? 0 } });
      player.removeHeroes([hero]);
      player.give(pz);
    }
    return { pv, pz: JSON.stringify(pz) };
  }),
};
