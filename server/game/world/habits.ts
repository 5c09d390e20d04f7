import { DAY, type Player } from '#server/game/Player';
import type { Person } from './people';

const MINUTE = 60;
/** Nobody stays away for longer. */
const LONGEST_AWAY = 30;

/** Whether somebody comes on a day: what he does on it (fights, donations, hearts) may follow from it too. */
export const playsOn = ({ number, diligence }: Person, day: number): boolean =>
  (0.755 * number + 0.57 * day) % 1 < diligence;

/** When a player or a neighbour was here last, in seconds; who is here now is here at this moment. */
export function lastHere(player: Player): number {
  const { data, game, now, day: today, tomorrow } = player;
  const person = game.neighbours.person(data.id);
  if (!person) return game.sessionOf(data.id) ? now : (data.online?.seen ?? data.created);
  for (let day = today; day > today - LONGEST_AWAY; day -= 1) {
    if (!playsOn(person, day)) continue;
    const midnight = tomorrow - (today + 1 - day) * DAY;
    const times = person.hours.map(([from, to]) => [midnight + from * MINUTE, midnight + to * MINUTE] as const);
    const last = times.findLast(([from]) => from <= now);
    if (last) return Math.min(now, last[1]);
  }
  return data.created;
}

export const isHere = (player: Player): boolean => lastHere(player) === player.now;
