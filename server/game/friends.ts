import * as words from '#data/words';
import { MOST_FRIENDS } from '#modules/social/friend/replies';
import type { Game } from './Game';
import type { Player } from './Player';
import { need } from './Refusal';
import { hoursOn } from './world/habits';
import { isNeighbour } from './world/Neighbours';

/** Days are told by their numbers. */
interface Hearts {
  /** When the player gave the friend a heart last. */
  gaveOn?: number;
  /** Of which day the player has taken the friend's heart. */
  tookFor?: number;
  /** The last day on which both gave one, as far as it has counted. */
  bothOn?: number;
}

/** What ties a player to a friend. */
export interface Bond extends Hearts {
  since: number;
  closeness: number;
}

declare module './RoleData' {
  interface RoleData {
    friends?: {
      /** By the friends' ids. */
      bonds: Record<number, Bond>;
      /** Hearts of former friends, who would bring them again as soon as they are friends anew. */
      parted?: Record<number, Hearts>;
      /** Who wants to be a friend, the latest first. */
      asking: number[];
      /** Neighbours whom the player has asked, and when: they answer when they play. */
      asked: Record<number, number>;
      /** Those whose lines in the chat the player doesn't want to see. They can't ask to be friends, either. */
      blocked: number[];
      /** Neighbours who have asked already, and the day on which the last one did. */
      visitors: number[];
      visitedOn: number;
      /** When a neighbour has written last, and given thanks; and which lines the player knows. */
      wroteOn: number;
      thankedOn: number;
      heard: number[];
    };
  }
}

const CLOSEST = 10;
/** How many requests wait; the oldest ones give way. */
const WAITING = 50;

export const friendsOf = ({ data }: Player) =>
  (data.friends ??= {
    ...{ bonds: {}, asking: [], asked: {}, blocked: [] },
    ...{ visitors: [], visitedOn: 0, wroteOn: 0, thankedOn: 0, heard: [] },
  });

export const friendIds = (player: Player): number[] => Object.keys(friendsOf(player).bonds).map(Number);

export const hasRoom = (player: Player): boolean => friendIds(player).length < MOST_FRIENDS;

export function bondWith(player: Player, id: number): Bond {
  const bond = friendsOf(player).bonds[id];
  need(bond);
  return bond;
}

/** Neighbours give all their friends a heart as soon as they come. */
const comesOn = ({ neighbours }: Game, id: number, day: number, now: number): boolean => {
  const person = neighbours.person(id);
  const [first] = person ? hoursOn(neighbours, person, day) : [];
  return first !== undefined && first[0] <= now;
};

function hasGiven({ data, game, now }: Player, id: number, day: number): boolean {
  if (isNeighbour(id)) return comesOn(game, id, day, now);
  return game.read(id)?.data.friends?.bonds[data.id]?.gaveOn === day;
}

/** A heart waits for two days: this one and the one before. */
function heartFrom(player: Player, id: number): number {
  const { since } = bondWith(player, id);
  return [player.day, player.day - 1].find((day) => day >= since && hasGiven(player, id, day)) ?? 0;
}

/** 0 without a heart to take, 1 with one, 2 when today's was taken. */
export function heartState(player: Player, id: number): 0 | 1 | 2 {
  const from = heartFrom(player, id);
  if (from > (bondWith(player, id).tookFor ?? 0)) return 1;
  return from === player.day ? 2 : 0;
}

export function takeHeart(player: Player, id: number): void {
  need(heartState(player, id) === 1, 'nothing');
  bondWith(player, id).tookFor = heartFrom(player, id);
}

export const hasGivenToday = (player: Player, id: number): boolean => bondWith(player, id).gaveOn === player.day;

/** Both grow closer on each day on which both gave a heart. */
export function growCloser(player: Player, id: number): void {
  const bond = bondWith(player, id);
  if (!bond.gaveOn || bond.bothOn === bond.gaveOn || !hasGiven(player, id, bond.gaveOn)) return;
  bond.bothOn = bond.gaveOn;
  bond.closeness = Math.min(CLOSEST, bond.closeness + 1);
}

export function giveHeart(player: Player, id: number): void {
  need(!hasGivenToday(player, id), 'today');
  bondWith(player, id).gaveOn = player.day;
  player.did('heart');
  growCloser(player, id);
  const friend = isNeighbour(id) ? null : player.game.player(id);
  if (friend?.data.friends?.bonds[player.data.id]) growCloser(friend, player.data.id);
}

/** Of a request between both, this one knows nothing any more. */
export function forget(player: Player, id: number): void {
  const friends = friendsOf(player);
  friends.asking = friends.asking.filter((one) => one !== id);
  delete friends.asked[id];
}

/** Both are friends from now on. Refused when one of them has no room. */
export function befriend(player: Player, id: number): void {
  const other = player.game.player(id);
  need(other, 'nobody');
  need(hasRoom(player), 'friends');
  need(hasRoom(other), 'theirFriends');
  for (const [one, friend] of [[player, other] as const, [other, player] as const]) {
    forget(one, friend.data.id);
    const { bonds, parted } = friendsOf(one);
    bonds[friend.data.id] ??= { ...parted?.[friend.data.id], since: player.day, closeness: 0 };
  }
}

/** Somebody accepts a request for friendship, and whoever sent it hears of it. */
export function accept(player: Player, asker: number): void {
  befriend(player, asker);
  const text = [words.saidYesYouAre418242, player.data.nickname] as const;
  player.game.player(asker)?.mail({ title: words.aNewFriend418241, text });
}

/** Hearts of today and yesterday can still be taken. */
const isRecent = ({ day }: Player, { gaveOn = 0, tookFor = 0 }: Hearts): boolean =>
  Math.max(gaveOn, tookFor) >= day - 1;

function leave(player: Player, id: number): void {
  const friends = friendsOf(player);
  const { gaveOn = 0, tookFor = 0, bothOn = 0 } = friends.bonds[id] ?? {};
  const recent = Object.entries(friends.parted ?? {}).filter(([, hearts]) => isRecent(player, hearts));
  friends.parted = Object.fromEntries(recent);
  const hearts = { gaveOn, tookFor, bothOn };
  if (isRecent(player, hearts)) friends.parted[id] = hearts;
  delete friends.bonds[id];
}

export function part(player: Player, id: number): void {
  bondWith(player, id);
  leave(player, id);
  const other = isNeighbour(id) ? null : player.game.player(id);
  if (other) leave(other, player.data.id);
}

/** Refuses a request. Neighbours don't ask again. */
export function decline(player: Player, id: number): void {
  need(friendsOf(player).asking.includes(id));
  forget(player, id);
}

/** Somebody wants to be the player's friend. */
export function hearRequest(player: Player, id: number): void {
  const friends = friendsOf(player);
  if (friends.blocked.includes(id) || friends.asking.includes(id)) return;
  friends.asking = [id, ...friends.asking].slice(0, WAITING);
}

/** The player asks somebody. Whoever has asked before becomes a friend at once. */
export function ask(player: Player, id: number): void {
  const { data, game, now } = player;
  need(id !== data.id, 'oneself');
  const other = game.player(id);
  need(other && other.data.world === data.world, 'nobody');
  const friends = friendsOf(player);
  need(!friends.bonds[id], 'alreadyFriends');
  need(hasRoom(player), 'friends');
  if (friends.asking.includes(id)) accept(player, id);
  else if (isNeighbour(id)) friends.asked[id] ??= now;
  else hearRequest(other, data.id);
}
