import { type Run, runBetween, runsOf } from './calendar/runs';
import { BIG_CARD, SMALL_CARD } from './monthCards';
import type { Player } from './Player';

export const CHECK_IN = 101;
/** While this one runs, the guide of the first days leads a new player on. */
export const FIRST_DAYS = 103;
/** The events that show the monthly cards, and which one. */
export const cardEvents: Record<number, number> = { 105: BIG_CARD, 106: SMALL_CARD };

/** The events whose windows are built: no other is listed or sells anything. Each feature adds its line. */
const builtEvents = new Set([
  CHECK_IN,
  FIRST_DAYS,
  105, // the monthly cards
  106,
]);

/** The events that run for a player now, or can still be claimed. */
export function eventsOf(player: Player): Map<number, Run> {
  const runs = runsOf(player);
  for (const event of runs.keys()) if (!builtEvents.has(event)) runs.delete(event);
  // What somebody wants to try has always been running.
  for (const event of player.game.switches.events) runs.set(event, runBetween(player, 1));
  return runs;
}
