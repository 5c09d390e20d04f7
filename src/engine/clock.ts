import { attempt } from './events';

type Tick = (time: number) => unknown;

let byHand: number | null = null;
const start = performance.now();

/** Milliseconds since the start; they run on while the ticker is paused. */
export const clock = {
  now: (): number => byHand ?? performance.now() - start,
  /** When the browser noticed an event: after a long frame it tells of it late. */
  of: ({ timeStamp }: { timeStamp: number }): number => byHand ?? timeStamp - start,
};

interface Entry {
  fn: Tick;
  owner: unknown;
  gone: boolean;
}

interface Delay {
  due: number;
  fn: (...args: never[]) => void;
  owner: unknown;
  args: unknown[];
}

/** Calls its subscribers once a frame. Everything that moves hangs on it, so a pause freezes all and a test steps all. */
class Ticker {
  private entries: Entry[] = [];
  private readonly steppers = new Set<(ms: number) => void>();
  private readonly delays = new Map<number, Delay>();
  private lastDelay = 0;
  private spent = 0;
  paused = false;

  add(fn: Tick, owner?: unknown): void {
    if (!this.entries.some((one) => one.fn === fn && one.owner === owner))
      this.entries.push({ fn, owner, gone: false });
  }

  remove(fn: Tick, owner?: unknown): void {
    const at = this.entries.findIndex((one) => one.fn === fn && one.owner === owner);
    const [one] = at < 0 ? [] : this.entries.splice(at, 1);
    if (one) one.gone = true;
  }

  pause(): void {
    this.paused = true;
  }

  resume(): void {
    this.paused = false;
  }

  /** Tweens, clips and armatures: they are handed the milliseconds that passed, and run before the subscribers. */
  addStepper(step: (ms: number) => void): () => void {
    this.steppers.add(step);
    return () => this.steppers.delete(step);
  }

  get count(): number {
    return this.entries.length;
  }

  get delayCount(): number {
    return this.delays.size;
  }

  /** One frame. */
  step(ms: number): void {
    if (this.paused) return;
    this.spent += ms;
    this.callDue();
    for (const step of this.steppers) attempt(() => step(ms));
    const time = clock.now();
    for (const one of [...this.entries]) {
      if (one.gone) continue;
      attempt(() => one.fn.call(one.owner, time));
    }
  }

  /** In the order of their time. Those made by the ones called now have their turn in the next frame. */
  private callDue(): void {
    const due = [...this.delays].filter(([, one]) => one.due <= this.spent).sort(([, a], [, b]) => a.due - b.due);
    for (const [id, one] of due) {
      if (!this.delays.delete(id)) continue; // cancelled by one before it
      attempt(() => one.fn.apply(one.owner, one.args as never[]));
    }
  }

  after(ms: number, fn: Delay['fn'], owner: unknown, args: unknown[]): number {
    this.lastDelay += 1;
    this.delays.set(this.lastDelay, { due: this.spent + (ms > 0 ? ms : 0), fn, owner, args });
    return this.lastDelay;
  }

  cancel(id: number): void {
    this.delays.delete(id);
  }
}

export const ticker = new Ticker();

/** Calls a function once, some milliseconds of running game time later. Gives back a number above 0 for `cancel`. */
export function after<A extends unknown[]>(ms: number, fn: (...args: A) => void, owner?: unknown, ...args: A): number {
  return ticker.after(ms, fn as never, owner, args);
}

/** Harmless for 0 and for what has already been called. */
export function cancel(id: number | undefined): void {
  if (id) ticker.cancel(id);
}

/** Takes the clock over, for tests: from now on time passes only in `advance`. */
export function driveByHand(): void {
  byHand ??= Math.round(clock.now());
}

/** Lets time pass in frames, as a player would see it. They last whole milliseconds, so that no sum is off by a fraction. */
export function advance(ms: number, frame = 16): void {
  driveByHand();
  for (let left = ms; left > 0; left -= frame) {
    const step = Math.min(left, frame);
    byHand = (byHand ?? 0) + step;
    ticker.step(step);
  }
}
