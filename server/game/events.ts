import { BIG_CARD, SMALL_CARD } from './monthCards';
import { DAY, type Player } from './Player';

/** When an event runs for a player, in seconds. */
export interface Run {
  start: number;
  end: number;
}

export const CHECK_IN = 101;
/** While this one runs, the guide of the first days leads a new player on. */
export const FIRST_DAYS = 103;
/** The events that show the monthly cards, and which one. */
export const cardEvents: Record<number, number> = { 105: BIG_CARD, 106: SMALL_CARD };
const YEAR = 365 * DAY;

/** The events that run for a player now, in the order of the client's list. */
export function eventsOf({ data: { created: start }, game, now }: Player): Map<number, Run> {
  const always = [...Object.keys(cardEvents).map(Number), CHECK_IN, ...game.switches.events];
  const runs = new Map<number, Run>(always.map((event) => [event, { start, end: now + YEAR }]));
  if (now < start + 7 * DAY) runs.set(FIRST_DAYS, { start, end: start + 7 * DAY });
  return runs;
}
