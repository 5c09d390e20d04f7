import { after, cancel } from '#engine/clock';

/** What a show still has before it. Whoever ends the show early takes all of it back. */
export class Steps {
  private readonly waiting = new Set<number>();

  after(ms: number, fn: () => void): void {
    const step = after(ms, () => {
      this.waiting.delete(step);
      fn();
    });
    this.waiting.add(step);
  }

  stop(): void {
    for (const step of this.waiting) cancel(step);
    this.waiting.clear();
  }
}
