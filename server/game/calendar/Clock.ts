import { DAY, dayAt, midnightOf } from '#server/days';
import type { Store } from '#server/store';

/** How the settings let somebody see a season's end today. */
export interface ClockSettings {
  /** How many days are skipped at once. */
  daysAhead: number;
  /** Seconds; a real day has 86400. */
  dayLength: number;
}

declare module '#server/store' {
  interface Sections {
    /** The settings that let days differ from the real ones, and since when. */
    clock: ClockSettings & { from: number };
    /** The last day that has begun. */
    today: number;
  }
}

/**
 * Which day it is in the game: `player.day` and `player.tomorrow` ask it. Only days are ever skipped or shortened, never
 * the seconds in which all times are kept, so that nothing is in the future when the settings are taken back.
 */
export class Clock {
  private readonly changed: (ClockSettings & { from: number }) | null;

  constructor(
    private readonly store: Store,
    now: () => number,
    { daysAhead, dayLength }: ClockSettings = { daysAhead: 0, dayLength: DAY },
  ) {
    const known = store.get('clock');
    const isChanged = daysAhead > 0 || dayLength !== DAY;
    this.changed = known ?? null;
    if (isChanged ? known?.daysAhead === daysAhead && known.dayLength === dayLength : !known) return;
    this.changed = isChanged ? { daysAhead, dayLength, from: Math.floor(now()) } : null;
    if (this.changed) store.set('clock', this.changed);
    else store.delete('clock');
    store.delete('today');
  }

  /** The day that it is now. A computer that sets its clock back over midnight doesn't begin the new day again. */
  today(now: number): number {
    const day = this.dayAt(now);
    const last = this.store.get('today') ?? 0;
    if (day === last || day === last - 1) return last;
    this.store.set('today', day);
    return day;
  }

  dayAt(seconds: number): number {
    if (!this.changed || seconds < this.changed.from) return dayAt(seconds);
    const { from, daysAhead, dayLength } = this.changed;
    if (dayLength === DAY) return dayAt(seconds) + daysAhead;
    return dayAt(from) + daysAhead + Math.floor((seconds - from) / dayLength);
  }

  /** When a day begins, in seconds. */
  startOf(day: number): number {
    if (!this.changed) return midnightOf(day);
    const { from, daysAhead, dayLength } = this.changed;
    const last = dayAt(from);
    if (day <= last) return midnightOf(day);
    // Skipped days all begin and end at once.
    if (day <= last + daysAhead) return from;
    return dayLength === DAY ? midnightOf(day - daysAhead) : from + (day - last - daysAhead) * dayLength;
  }
}
