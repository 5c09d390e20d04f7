import { attempt } from '#engine/events';

/** How long to wait before each further try, in milliseconds. */
const PAUSES = [300, 1000, 3000];

/**
 * A script with features in it, which comes while the player looks at something else. Where all are there from the
 * start, as in previews and tests, nobody says where it comes from.
 */
class FeatureScript {
  private load: (() => Promise<unknown>) | null = null;
  private names: ReadonlySet<string> = new Set();
  private coming: Promise<void> | null = null;
  private readonly waiting = new Set<() => void>();

  /** `names`: the features that it brings. */
  comesBy(load: () => Promise<unknown>, names: readonly string[] = []): void {
    this.load = load;
    this.names = new Set(names);
  }

  get isHere(): boolean {
    return this.load === null;
  }

  /** Whether a feature is in it and still on its way. */
  brings(name: string): boolean {
    return !this.isHere && this.names.has(name);
  }

  /** Asks for it once, and again some times when the line breaks. When it can't be had, the next call asks again. */
  fetch(): Promise<void> {
    this.coming ??= this.insist().finally(() => (this.coming = null));
    return this.coming;
  }

  private async insist(): Promise<void> {
    for (const pause of [...PAUSES, null]) {
      try {
        await this.load?.(); // oxlint-disable-line no-await-in-loop -- one try after the other
        break;
      } catch (error) {
        if (pause === null) throw error;
        await new Promise((done) => setTimeout(done, pause)); // oxlint-disable-line no-await-in-loop
      }
    }
    this.load = null;
    for (const tell of this.waiting) attempt(tell);
    this.waiting.clear();
  }

  /** For those who look classes up by name: runs at once, or as soon as they are there. Gives back the way to undo it. */
  whenHere(tell: () => void): () => void {
    if (this.isHere) tell();
    else this.waiting.add(tell);
    return () => this.waiting.delete(tell);
  }
}

/** The town with all that a player sees at once. */
export const townScript = new FeatureScript();

/** All other features, which come behind the town. */
export const laterScript = new FeatureScript();
