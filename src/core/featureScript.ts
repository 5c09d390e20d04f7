/**
 * The features come in a script of their own while the player is at the login screen. Where they are there from the
 * start, as in previews and tests, nobody says where it comes from.
 */
class FeatureScript {
  private load: (() => Promise<unknown>) | null = null;
  private coming: Promise<void> | null = null;

  comesBy(load: () => Promise<unknown>): void {
    this.load = load;
  }

  get isHere(): boolean {
    return this.load === null;
  }

  /** Asks for it once. When it can't be had, the next call asks again. */
  fetch(): Promise<void> {
    this.coming ??= (async () => {
      await this.load?.();
      this.load = null;
    })().finally(() => (this.coming = null));
    return this.coming;
  }
}

export const featureScript = new FeatureScript();
