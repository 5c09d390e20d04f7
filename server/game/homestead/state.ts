import { isProducing, HomesteadType as Type, isSkill } from '#data/HomesteadType';
import { BaseHomesteadStructureLevelList, BaseHomesteadStructureList, type Info } from '#data/tables';
import type { Building, Store } from '#modules/homestead/replies';
import type { Somebody } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { playsOn } from '#server/game/world/habits';

/** What lay in a store at some time; the rest follows from the clock. */
interface Stock {
  had: number;
  /** In seconds. */
  since: number;
}

/** All that is kept of a homestead. What only one part of it needs, its own file adds. */
export interface Homestead {
  /** Of everything that is built or learned, by `HomesteadType`. */
  levels: Record<number, number>;
  /** Of farms and mines, by the same. */
  stocks: Record<number, Stock>;
  /** Raw resources: 1 diamond ore, 2 gold ore, 3 wheat, 4 crystal ore. */
  res: Record<number, number>;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    homestead?: Homestead;
  }
}

const HOUR = 3600;
/** How long every store takes. */
const FILLS = 8 * HOUR;
/** How often a neighbour who plays on a day looks after the stores. */
const ROUND = 3 * HOUR;
/** Neighbours' trees have this level when they open their homestead, and one more every this many levels. */
const [OPENS, LEVELS_A_RING] = [38, 3];
const skills: Record<number, Type> = { 2: Type.SciFarm, 3: Type.SciSpar, 4: Type.SciGold, 5: Type.SciDiamond };

/** Which of the four resources a building yields. */
export const resourceOf = (kind: number): number => ({ 2: 3, 3: 4, 4: 2, 5: 1 })[Math.floor(kind / 1000)] ?? 0;

export const rowOf = (kind: number, level: number): Info<'BaseHomesteadStructureLevelList'> | undefined =>
  BaseHomesteadStructureLevelList.getInfo(kind)?.find(({ structure_level }) => structure_level === level);

/** What has opened by now and isn't there yet is built: the tree lets buildings grow, the academy skills. */
export function buildOpened({ levels, stocks }: Homestead, now: number): void {
  for (const { structure_id: kind, homestead_level: opens } of Object.values(BaseHomesteadStructureList.list)) {
    const grown = isSkill(kind) ? (levels[Type.Science] ?? 0) : (levels[Type.TreeGod] ?? 1);
    if (levels[kind] || grown < opens) continue;
    levels[kind] = 1;
    if (isProducing(kind)) stocks[kind] = { had: 0, since: now };
  }
}

/** Neighbours' homesteads follow from who they are and what day it is. */
function neighbours({ data, game, now }: Player): Homestead {
  const person = game.neighbours.person(data.id);
  const tree = Math.min(20, 1 + Math.max(0, Math.floor((data.level - OPENS) / LEVELS_A_RING)));
  const home: Homestead = { levels: { [Type.TreeGod]: tree }, stocks: {}, res: {} };
  buildOpened(home, now);
  // Skills come after the academy that teaches them.
  if (home.levels[Type.Science]) home.levels[Type.Science] = tree;
  buildOpened(home, now);
  for (const kind of Object.keys(home.levels).map(Number)) if (kind !== Type.Factory) home.levels[kind] = tree;
  const isHere = person && playsOn(person, game.clock.today(now));
  const since = isHere ? now - ((now + 97 * person.number) % ROUND) : now - 24 * HOUR;
  for (const stock of Object.values(home.stocks)) stock.since = since;
  return home;
}

/** Anybody's homestead: a player's own is kept, a neighbour's made anew each time, so what is changed there is forgotten. */
export function homesteadOf(player: Player): Homestead {
  const { data, game, now } = player;
  if (data.homestead) return data.homestead;
  if (game.neighbours.person(data.id)) return neighbours(player);
  data.homestead = { levels: { [Type.TreeGod]: 1 }, stocks: {}, res: {} };
  buildOpened(data.homestead, now);
  // The first day begins with full stores: enough for the factory to work, and for buildings to grow.
  for (const stock of Object.values(data.homestead.stocks)) stock.since -= FILLS;
  return data.homestead;
}

/** Names a building of one homestead only, so that nobody takes what is another's. */
export const uidOf = ({ data }: Somebody, kind: number): string => `${data.id}_${kind}`;

/** The building of this homestead that an id names, or a refusal. */
export function kindOf(player: Player, uid: string): number {
  const kind = Number(uid.split('_')[1]);
  need(uid === uidOf(player, kind) && homesteadOf(player).levels[kind]);
  return kind;
}

/** What science adds to a building's yield, as a share. */
function growthFor({ levels }: Homestead, kind: number): number {
  const skill = skills[Math.floor(kind / 1000)] ?? 0;
  return rowOf(skill, levels[skill] ?? 0)?.output_grow_rate ?? 0;
}

/** What lies in a store at this moment, after whole ticks. */
export function storeOf(player: Player, kind: number): Store {
  const home = homesteadOf(player);
  const { had, since } = home.stocks[kind] ?? { had: 0, since: player.now };
  const row = rowOf(kind, home.levels[kind] ?? 0);
  if (!row) return { a: 0, b: 0, c: 0 };
  const growth = 1 + growthFor(home, kind);
  const each = Math.round(row.output_num * growth * 1000) / 1000;
  const most = Math.floor(row.output_num_limit * growth);
  const ticks = Math.max(0, Math.floor((player.now - since) / row.output_per_sec));
  return { a: Math.min(Math.max(most, had), Math.round((had + ticks * each) * 1000) / 1000), b: most, c: each };
}

export const isFull = (player: Player, kind: number): boolean => {
  const { a, b } = storeOf(player, kind);
  return b > 0 && a >= b;
};

/** Sets down what lies in a store before its building, or the science behind it, changes. */
export function settleStocks(player: Player): void {
  const home = homesteadOf(player);
  for (const kind of Object.keys(home.stocks).map(Number)) {
    const row = rowOf(kind, home.levels[kind] ?? 0);
    const stock = home.stocks[kind];
    if (!row || !stock) continue;
    const { a: had } = storeOf(player, kind);
    // A tick that has begun goes on.
    home.stocks[kind] = { had, since: player.now - ((player.now - stock.since) % row.output_per_sec) };
  }
}

/** Takes everything whole out of a store, and tells how much that was. */
export function emptyStore(player: Player, kind: number): number {
  const amount = Math.floor(storeOf(player, kind).a);
  if (amount <= 0) return 0;
  settleStocks(player);
  Object.assign(homesteadOf(player).stocks[kind] ?? {}, { had: 0 });
  return amount;
}

/** Every building with its level; what else it tells stands in `record.ts`. */
export const buildingsOf = (player: Player): Building[] =>
  Object.entries(homesteadOf(player).levels).map(([kind, level]) => ({
    a: uidOf(player, Number(kind)),
    b: Number(kind),
    c: level,
    ...(isProducing(Number(kind)) ? { s: storeOf(player, Number(kind)) } : {}),
  }));
