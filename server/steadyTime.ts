import { uptime } from 'node:os';
import { DAY } from './days';
import type { Store } from './store';

declare module './store' {
  interface Sections {
    /** The time that it was last, and what the computer's clock said then. In milliseconds. */
    time: { is: number; clock: number };
  }
}

const [SECOND, MINUTE] = [1000, 60_000];
/** How far a clock may be set on or back at once: days and waits can stand that. */
const FAR = DAY * 1000;
/** How long one that has gone farther ahead must stay there before it counts. */
const PROOF = 5 * MINUTE;

const onSince = (): number => uptime() * 1000;

/**
 * The time that everything goes by. It follows the computer's clock, but not far back, where an empty battery takes it, nor
 * at once when it leaps far ahead: a clock that is wrong for a minute would end seasons and throw letters away for good. Time
 * goes on as before until the clock has caught up. After a start any later time is believed, since nobody knows how long the
 * computer was off.
 */
export function steadyTime(
  store: Store,
  /** Milliseconds, as `clock` gives them. */
  clock: () => number = Date.now,
  /** How long the computer has been on, even if it slept. What a test's clock passes over has passed. */
  running: () => number = clock === Date.now ? onSince : clock,
): () => number {
  let last: { is: number; clock: number; run: number } | null = null;
  let leaptAt: number | null = null;

  const timeAfter = (now: number, run: number): number => {
    const kept = store.get('time');
    if (!last) return !kept || now > kept.is - FAR ? now : kept.is + Math.max(0, now - kept.clock);
    const due = last.is + run - last.run;
    const wasBehind = last.clock < last.is - FAR;
    leaptAt = now > due + FAR ? (leaptAt ?? run) : null;
    if (Math.abs(now - due) <= FAR || (wasBehind && now > last.is - FAR)) return now;
    return leaptAt !== null && run - leaptAt >= PROOF ? now : due;
  };

  return () => {
    const now = clock();
    // Most answers ask many times.
    if (last && now >= last.clock && now < last.clock + SECOND) return last.is + now - last.clock;
    const run = running();
    const is = timeAfter(now, run);
    last = { is, clock: now, run };
    if (Math.abs(is - (store.get('time')?.is ?? 0)) >= MINUTE) store.set('time', { is, clock: now });
    return is;
  };
}
