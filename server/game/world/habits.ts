import type { Game } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import type { Neighbours } from './Neighbours';
import type { Person } from './people';

const MINUTE = 60;
/** Nobody stays away for longer. */
const LONGEST_AWAY = 30;

/** Whether somebody comes on a day: what they do on it (fights, donations, hearts) may follow from it too. */
export const playsOn = ({ number, diligence }: Person, day: number): boolean =>
  (0.755 * number + 0.57 * day) % 1 < diligence;

/** From when to when somebody plays on a day, in seconds. */
export function hoursOn(neighbours: Neighbours, person: Person, day: number): [from: number, to: number][] {
  const start = neighbours.startOf(day);
  return playsOn(person, day) ? person.hours.map(([from, to]) => [start + from * MINUTE, start + to * MINUTE]) : [];
}

/** On one of this many days a neighbour is lucky, and others hear of it for some days. */
const [LUCKY, REMEMBERED] = [9, 3];
/**
 * When a neighbour was lucky lately, in seconds, and at which of so many things. `place`: each place has lucky days of its
 * own.
 */
export function luckOf({ neighbours }: Game, person: Person, now: number, place: number, things: number) {
  return Array.from({ length: REMEMBERED }, (_, ago) => neighbours.today - ago).flatMap((day) => {
    const at = neighbours.startOf(day) + MINUTE * (person.hours[0]?.[0] ?? 0);
    const isLucky = (person.number + 4 * day + place) % LUCKY === 0 && playsOn(person, day) && at <= now;
    const thing = Math.floor(things * ((0.618034 * (person.number + 7 * day)) % 1));
    return isLucky ? [{ at, thing }] : [];
  });
}

/** What a neighbour has gathered in an event so far, if the most diligent find this much on a day. */
export function gatheredBy(
  { game: { neighbours, clock }, now }: Player,
  person: Person,
  { firstDay, lastDay }: { firstDay: number; lastDay: number },
  aDay: number,
): number {
  const length = Math.min(lastDay, clock.today(now)) - firstDay + 1;
  const days = Array.from({ length }, (_, at) => firstDay + at).filter((day) => {
    const [hours] = hoursOn(neighbours, person, day);
    return hours && hours[0] <= now;
  });
  return days.length * Math.round(aDay * person.diligence * (1 + (person.number % 7) / 5));
}

/** When a player or a neighbour was here last, in seconds; who is here now is here at this moment. */
export function lastHere({ data, game, now }: Pick<Player, 'data' | 'game' | 'now'>): number {
  const { neighbours } = game;
  const person = neighbours.person(data.id);
  if (!person) return game.sessionOf(data.id) ? now : (data.online?.seen ?? data.created);
  const { today } = neighbours;
  for (let day = today; day > today - LONGEST_AWAY; day -= 1) {
    const last = hoursOn(neighbours, person, day).findLast(([from]) => from <= now);
    if (last) return Math.min(now, last[1]);
  }
  return data.created;
}

export const isHere = (player: Player): boolean => lastHere(player) === player.now;
