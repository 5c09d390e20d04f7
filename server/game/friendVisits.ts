import { accept, friendIds, friendsOf, hasRoom, hearRequest } from './friends';
import type { Player } from './Player';
import { lastHere } from './world/habits';
import { isNeighbour } from './world/Neighbours';
import { fits, linesFor } from './world/speech';

const [MINUTE, DAY] = [60, 24 * 3600];
/** New players have other things to look at first. */
const SETTLED = 30 * MINUTE;
/** Until a player has this many friends, somebody asks each day, then once a week. */
const [FEW, WEEK] = [5, 7];
/** In days, at most: a letter, and thanks for hearts. */
const [LETTER_EVERY, THANKS_EVERY] = [3, WEEK];

/** Somebody was here since yesterday: what they asked or wrote waits for the player, whatever the hour. */
const hasCalled = ({ data, game, now }: Player, id: number): boolean => {
  const caller = game.read(id)?.data;
  return !!caller && lastHere({ data: caller, game, now }) >= Math.max(data.created, now - DAY);
};

/** Neighbours whom the player has asked say yes when they have seen it. */
function answer(player: Player): void {
  const { game } = player;
  for (const [id, at] of Object.entries(friendsOf(player).asked)) {
    const friend = game.player(Number(id));
    if (friend && lastHere(friend) >= at + MINUTE && hasRoom(player)) accept(friend, player.data.id);
  }
}

/** Somebody writes what they haven't said yet. When no line is free, nobody writes. */
function write(player: Player, id: number, kind: string): boolean {
  const { data, day, game, now } = player;
  const friends = friendsOf(player);
  const person = game.neighbours.person(id);
  if (!person || day - friends.wroteOn < LETTER_EVERY) return false;
  const midnight = game.neighbours.startOf(day);
  const line = linesFor(person, kind).find(
    (one) => one.level <= data.level && fits(one, now, midnight) && !friends.heard.includes(one.number),
  );
  if (!line) return false;
  friends.heard.push(line.number);
  friends.wroteOn = day;
  player.mail({ from: id, text: { line: line.number } });
  return true;
}

/** Somebody of about the player's level wants to be friends. Nobody asks twice. */
function request(player: Player): void {
  const { data, day, game, now } = player;
  const friends = friendsOf(player);
  const pause = friendIds(player).length < FEW ? 1 : WEEK;
  if (now - data.created < SETTLED || day - friends.visitedOn < pause || !hasRoom(player)) return;
  const known = new Set([...friends.visitors, ...friends.asking, ...friends.blocked, ...friendIds(player)]);
  const [visitor] = game.neighbours
    .in(data.world)
    .map((one) => ({ id: one.data.id, apart: Math.abs(one.data.level - data.level) }))
    .filter(({ id }) => !known.has(id) && !friends.asked[id] && hasCalled(player, id))
    .sort((one, other) => one.apart - other.apart || one.id - other.id);
  if (!visitor) return;
  friends.visitedOn = day;
  friends.visitors.push(visitor.id);
  hearRequest(player, visitor.id);
  write(player, visitor.id, 'friend_request');
}

/** A friend writes now and then, or thanks for yesterday's heart. */
function letter(player: Player): void {
  const friends = friendsOf(player);
  const { day } = player;
  if (day - friends.wroteOn < LETTER_EVERY) return;
  for (const id of friendIds(player).filter((one) => isNeighbour(one) && hasCalled(player, one))) {
    const bond = friends.bonds[id];
    if (bond?.gaveOn === day - 1 && day - friends.thankedOn >= THANKS_EVERY && write(player, id, 'heart_thanks')) {
      friends.thankedOn = day;
      return;
    }
    if (bond && bond.since < day && write(player, id, 'friend_mail')) return;
  }
}

/** What neighbours have done since somebody looked last: they answer, ask and write. */
export function letNeighboursCall(player: Player): void {
  answer(player);
  request(player);
  letter(player);
}
