import { FunctionType } from '#data/FunctionType';
import { isProducing, HomesteadType as Type } from '#data/HomesteadType';
import type { FriendRow, Harvest, HomesteadReply, RobberiesReply, Store } from '#modules/homestead/replies';
import { personRecord } from '#server/game/features/friends';
import { friendIds, friendsOf } from '#server/game/friends';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { isOpen } from '#server/game/unlocks';
import { hoursOn } from '#server/game/world/habits';
import { isNeighbour } from '#server/game/world/Neighbours';
import { packsOf } from './record';
import { homesteadOf, kindOf, resourceOf, rowOf, storeOf, uidOf } from './state';

interface Robbery {
  at: number;
  /** Who it was, by the name at that time. */
  name: string;
  resource: number;
  taken: number;
  lost: number;
}

declare module './state' {
  interface Homestead {
    /** When the player was at others' stores, by their ids: what they took fills anew before they can take again. */
    raided?: Record<string, number>;
    /** Who was at the player's, the latest last, until when neighbours' visits are counted, and when it was read last. */
    robberies?: { until: number; list: Robbery[]; readAt?: number };
  }
}

const HOUR = 3600;
const DAY = 24 * HOUR;
/** The tree's level that opens the way to friends, and theirs to the player. */
const OPENS = 8;
/** A raid takes this part of what a store holds. Half of that the tree makes good. */
const [SHARE, LOSS] = [0.1, 0.5];
/** How long a store must have been full before neighbours take from it, and how many come on a day. */
const [TEMPTING, A_DAY] = [2 * HOUR, 3];
const [KEPT, KEPT_DAYS] = [30, 7];
/** Raids are forgotten when every store has filled anew. */
const REFILLED = 2 * DAY;

export const mayVisit = (player: Player): boolean => (homesteadOf(player).levels[Type.TreeGod] ?? 1) >= OPENS;

/** A friend's store as the player finds it. */
function storeFor(player: Player, friend: Player, kind: number): Store {
  const store = storeOf(friend, kind);
  const at = homesteadOf(player).raided?.[uidOf(friend, kind)];
  const row = rowOf(kind, homesteadOf(friend).levels[kind] ?? 0);
  if (!at || !row) return store;
  return { ...store, a: Math.min(store.a, Math.floor((player.now - at) / row.output_per_sec) * store.c) };
}
const isRipe = ({ a, b }: Store): boolean => b > 0 && a >= b;

const producing = (friend: Player): number[] => Object.keys(homesteadOf(friend).levels).map(Number).filter(isProducing);

/** Players who have never been in their homestead have none yet: nobody empties it before they see it. */
export const hasSettled = (friend: Player): boolean =>
  isOpen(friend, FunctionType.FARM) && (!!friend.data.homestead || isNeighbour(friend.data.id));

const canRaid = (player: Player, friend: Player): boolean =>
  hasSettled(friend) && producing(friend).some((kind) => isRipe(storeFor(player, friend, kind)));

/** To read about. */
const friendsWith = (player: Player): Player[] => {
  const { game } = player;
  return friendIds(player).flatMap((one) => (isNeighbour(one) ? game.neighbours.read(one) : game.player(one)) ?? []);
};

/** Whether there is anything to take anywhere. */
export const hasPrey = (player: Player): boolean =>
  mayVisit(player) && friendsWith(player).some((friend) => canRaid(player, friend));

export const friendRows = (player: Player): FriendRow[] =>
  friendsWith(player).map((friend) => {
    const { a, b, c, d, e, f, g = 0, h = '', i = 0, j, k = 0, gender = 0 } = personRecord(player, friend);
    return {
      ...{ a: Number(a), b, c: Number(c), d, e, f, g, h, i, j: Number(j) === 1, k, gender },
      s: Number(canRaid(player, friend)),
      intimacy: friendsOf(player).bonds[friend.data.id]?.closeness ?? 0,
    };
  });

/** A friend's homestead, with its stores as the player finds them, and what the player may buy meanwhile. */
export const asFound = (player: Player, friend: Player, record: HomesteadReply): HomesteadReply => ({
  ...record,
  lst: record.lst.map((building) =>
    isProducing(building.b) ? { ...building, s: storeFor(player, friend, building.b) } : building,
  ),
  buy: packsOf(player),
  red_point: 0,
  fuid: friend.data.id,
});

function note(victim: Player, robbery: Robbery): void {
  const home = homesteadOf(victim);
  const all = (home.robberies ??= { until: victim.now, list: [] });
  all.list = [...all.list, robbery].sort((one, other) => one.at - other.at).slice(-KEPT);
}

/** Somebody has been here since the player last read who was, which the tree's level opens. */
export function wasRobbed(player: Player): boolean {
  const { list = [], readAt = 0 } = homesteadOf(player).robberies ?? {};
  return mayVisit(player) && (list.at(-1)?.at ?? 0) > readAt;
}

/** Takes a share out of a store at some time, and writes it down. */
function rob(victim: Player, kind: number, name: string, at: number): number {
  const home = homesteadOf(victim);
  const { b: most } = storeOf(victim, kind);
  const taken = Math.max(1, Math.floor(most * SHARE));
  const lost = Math.ceil(taken * LOSS);
  home.stocks[kind] = { had: most - lost, since: at };
  note(victim, { at, name, resource: resourceOf(kind), taken, lost });
  return taken;
}

/** Takes a share of each full store among these. */
export function raid(player: Player, friend: Player, uids: readonly string[]): Harvest[] {
  const { now } = player;
  const home = homesteadOf(player);
  const ripe = [...new Set(uids.map((uid) => kindOf(friend, uid)))].filter(
    (kind) => isProducing(kind) && isRipe(storeFor(player, friend, kind)),
  );
  need(ripe.length, 'nothing');
  home.raided = Object.fromEntries(Object.entries(home.raided ?? {}).filter(([, at]) => at + REFILLED > now));
  return ripe.map((kind) => {
    const [uid, resource] = [uidOf(friend, kind), resourceOf(kind)];
    const taken = rob(friend, kind, player.data.nickname, now);
    home.raided = { ...home.raided, [uid]: now };
    home.res[resource] = (home.res[resource] ?? 0) + taken;
    return { a: uid, c: resource, d: taken };
  });
}

/** Since when a store has been full; it may be yet to come. */
function fullSince(player: Player, kind: number): number {
  const home = homesteadOf(player);
  const { b: most, c: each } = storeOf(player, kind);
  const { had, since } = home.stocks[kind] ?? { had: 0, since: player.now };
  const period = rowOf(kind, home.levels[kind] ?? 0)?.output_per_sec ?? 0;
  return each ? since + Math.ceil(Math.max(0, most - had) / each) * period : Infinity;
}

/** Neighbours among the friends have come by while they played, and have taken from what had been full for long. */
export function letNeighboursRaid(player: Player): void {
  const { game, now, day } = player;
  const { neighbours } = game;
  const home = homesteadOf(player);
  const { until } = (home.robberies ??= { until: now, list: [] });
  home.robberies.until = now;
  if (!mayVisit(player)) return;
  const visits = [day - 1, day].flatMap((one) =>
    friendIds(player)
      .filter(isNeighbour)
      .flatMap((who) => {
        const person = neighbours.person(who);
        const [hours] = person ? hoursOn(neighbours, person, one) : [];
        return hours ? { name: person?.name ?? '', at: hours[0] + HOUR / 4 } : [];
      })
      .sort((a, b) => a.at - b.at)
      .slice(0, A_DAY),
  );
  for (const { name, at } of visits.filter((one) => one.at > until && one.at <= now)) {
    const [kind] = producing(player)
      .filter((one) => fullSince(player, one) + TEMPTING <= at)
      .sort((a, b) => fullSince(player, a) - fullSince(player, b));
    if (kind) rob(player, kind, name, at);
  }
}

const two = (value: number): string => String(value).padStart(2, '0');

/** The last days' robberies, the latest first, for the player to read. */
export function readRobberies(player: Player): RobberiesReply {
  const days = new Map<string, RobberiesReply['lst'][number]>();
  const all = (homesteadOf(player).robberies ??= { until: player.now, list: [] });
  all.readAt = player.now;
  for (const { at, name, resource, taken, lost } of [...all.list].reverse()) {
    if (at + KEPT_DAYS * DAY < player.now) continue;
    const time = new Date(1000 * at);
    const [year, month, date] = [time.getFullYear(), two(time.getMonth() + 1), two(time.getDate())];
    const s = `${year}${month}${date}`;
    const v = `${year}-${month}-${date} ${two(time.getHours())}:${two(time.getMinutes())}:00`;
    const row = { s, d: name, v, w: [{ type: resource, total_num: taken, c: lost }] };
    days.set(s, [...(days.get(s) ?? []), row]);
  }
  return { lst: [...days.values()] };
}
