interface Tries {
  count: number;
  /** Until then nothing more is tried, in milliseconds. */
  until: number;
}

const FREE = 3;
const LONGEST = 3600_000;
const MOST = 10_000;

/** Makes guessing passwords slow: after some wrong ones each further one costs twice the wait. */
export class Guesses {
  private readonly all = new Map<string, Tries>();

  constructor(private readonly now: () => number) {}

  /** Counts a try before it is looked at, so that many at once don't help; false during a wait. */
  begin(who: string): boolean {
    const now = this.now();
    const { count, until } = this.all.get(who) ?? { count: 0, until: 0 };
    if (now < until) return false;
    if (this.all.size >= MOST) for (const [other, tries] of this.all) if (tries.until < now) this.all.delete(other);
    const wait = count + 1 < FREE ? 0 : Math.min(LONGEST, 1000 * 2 ** (count + 1 - FREE));
    this.all.set(who, { count: count + 1, until: now + wait });
    return true;
  }

  /** The password was right. */
  forget(who: string): void {
    this.all.delete(who);
  }
}
