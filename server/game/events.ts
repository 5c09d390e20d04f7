import { type Run, runBetween, runsOf } from './calendar/runs';
import type { Player } from './Player';

/** What is kept of a player for an event's run, by its first day, and for those before that may still be paid for. */
export type OfRun<Kept> = Kept & { day: number; past?: OfRun<Kept>[] };

/** For how many days, at least, orders of a run may be paid: the same event comes again after eight weeks at most. */
const LATE = 112;

/** The record of the event's run that begins on this day. */
export function ofRun<Kept>(
  { looksBack }: Player,
  all: Record<number, OfRun<Kept>>,
  event: number,
  fresh: OfRun<Kept>,
): OfRun<Kept> {
  const known = all[event];
  if (known?.day === fresh.day) return known;
  if (known && looksBack && known.day > fresh.day) {
    const found = known.past?.find(({ day }) => day === fresh.day);
    if (!found) (known.past ??= []).push(fresh);
    return found ?? fresh;
  }
  const past = known ? [...(known.past ?? []), known] : [];
  delete known?.past;
  return (all[event] = { ...fresh, past: past.filter(({ day }) => day > fresh.day - LATE) });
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
