/** What listeners are handed. It travels from its target up to the stage when it bubbles. */
export class Event<T = unknown> {
  target: Dispatcher | null = null;
  currentTarget: Dispatcher | null = null;
  stopped = false;
  stoppedAtOnce = false;

  constructor(
    readonly type: string,
    readonly bubbles = false,
    public data?: T,
  ) {}

  /** No object above the current one hears it. */
  stopPropagation(): void {
    this.stopped = true;
  }

  /** No further listener at all hears it. */
  stopImmediatePropagation(): void {
    this.stopped = this.stoppedAtOnce = true;
  }
}

// oxlint-disable-next-line typescript/no-explicit-any -- listeners name the event they expect
export type Listener = (event: any) => void;

interface Entry {
  fn: Listener;
  owner: unknown;
  gone: boolean;
}

const failures: ((error: unknown) => void)[] = [];

/** Hears of every error that a listener or callback threw; the rest of the frame goes on. */
export function onFailure(report: (error: unknown) => void): () => void {
  failures.push(report);
  return () => void failures.splice(failures.indexOf(report), 1);
}

export function reportFailure(error: unknown): void {
  if (!failures.length) console.error(error);
  for (const report of failures) report(error);
}

/** Does a step whose failure must not stop the next one. */
export function attempt(step: () => unknown): void {
  try {
    step();
  } catch (error) {
    reportFailure(error);
  }
}

export class Dispatcher {
  private listeners: Map<string, Entry[]> | null = null;

  /** The same function and owner registered twice count once. */
  addEventListener(type: string, fn: Listener, owner?: unknown): void {
    const map = (this.listeners ??= new Map<string, Entry[]>());
    const list = map.get(type);
    if (!list) map.set(type, [{ fn, owner, gone: false }]);
    else if (!list.some((one) => one.fn === fn && one.owner === owner)) list.push({ fn, owner, gone: false });
  }

  removeEventListener(type: string, fn: Listener, owner?: unknown): void {
    const list = this.listeners?.get(type);
    const at = list?.findIndex((one) => one.fn === fn && one.owner === owner) ?? -1;
    if (!list || at < 0) return;
    const [one] = list.splice(at, 1);
    if (one) one.gone = true;
    if (!list.length) this.listeners?.delete(type);
  }

  removeAllListeners(): void {
    for (const list of this.listeners?.values() ?? []) for (const one of list) one.gone = true;
    this.listeners = null;
  }

  hasEventListener(type: string): boolean {
    return this.listeners?.has(type) ?? false;
  }

  /** How many listeners it has: tests use it to find what was left behind. */
  get listenerCount(): number {
    let count = 0;
    for (const list of this.listeners?.values() ?? []) count += list.length;
    return count;
  }

  dispatchEvent(event: Event): void {
    event.target ??= this;
    this.hear(event);
  }

  dispatchEventWith(type: string, bubbles = false, data?: unknown): void {
    this.dispatchEvent(new Event(type, bubbles, data));
  }

  protected hear(event: Event): void {
    const list = this.listeners?.get(event.type);
    if (!list) return;
    event.currentTarget = this;
    // A copy, since listeners come and go while they are called; one that has gone hears nothing any more.
    for (const one of [...list]) {
      if (one.gone) continue;
      attempt(() => one.fn.call(one.owner, event));
      if (event.stoppedAtOnce) return;
    }
  }
}
