import { type Run, runBetween, runsOf } from './calendar/runs';
import type { Player } from './Player';

/** What is kept of a player for the event's run that begins on this day, and anew for each. */
export function ofRun<Kept extends { day: number }>(
  { looksBack }: Player,
  all: Record<number, Kept>,
  event: number,
  fresh: Kept,
): Kept {
  const known = all[event];
  if (known?.day === fresh.day) return known;
  return looksBack && known && known.day > fresh.day ? fresh : (all[event] = fresh);
}

/** The events that run for a player now, or can still be claimed. Those that no feature has entered yet don't count. */
export function eventsOf(player: Player): Map<number, Run> {
  const runs = runsOf(player);
  for (const event of runs.keys()) {
    const rules = player.game.events[event];
    if (!rules || rules.isOver?.(player)) runs.delete(event);
  }
  // What somebody wants to try has always been running.
  for (const event of player.game.switches.events) runs.set(event, runBetween(player, 1));
  return runs;
}
