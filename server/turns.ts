/** Milliseconds after which all else that the server does has its turn. */
const AT_ONCE = 5;
/** So many milliseconds of the processor's time anybody may use in one go, and in each second in the long run. */
const [BUDGET, A_SECOND] = [200, 100];
/** From so many on, those who have used nothing lately are forgotten. */
const MANY = 1000;

interface Waiting {
  line: object;
  address: string;
  requests: (() => void)[];
}

/**
 * Lets those who ask have their answers in turn. Whatever the requests cost, an address that has used up its budget of the
 * processor's time comes after all others, and so does each of its lines: who asks for too much keeps only himself waiting.
 */
export class Turns {
  /** Who has waited longest comes first. */
  private readonly waiting = new Map<object, Waiting>();
  /** What each address and each line had left of its budget, and when. */
  private readonly budgets = new Map<object | string, { left: number; at: number }>();

  /** Answers a request when it is its line's turn. Gives how many of that line wait now. */
  take(address: string, line: object, request: () => void): number {
    if (!this.waiting.size) setImmediate(this.serve);
    const own = this.waiting.get(line) ?? { line, address, requests: [] };
    this.waiting.set(line, own);
    return own.requests.push(request);
  }

  private readonly serve = (): void => {
    const until = performance.now() + AT_ONCE;
    for (let now = 0; this.waiting.size && now < until;) now = this.answerNext();
    if (this.waiting.size) setImmediate(this.serve);
    else if (this.budgets.size > MANY)
      for (const who of this.budgets.keys()) if (this.leftOf(who, until) === BUDGET) this.budgets.delete(who);
  };

  /** Gives when that was done. */
  private answerNext(): number {
    const began = performance.now();
    const next = this.next(began);
    const { line, address, requests } = next;
    requests.shift()?.();
    this.waiting.delete(line);
    if (requests.length) this.waiting.set(line, next);
    const now = performance.now();
    for (const who of [address, line]) {
      const left = this.leftOf(who, began) - (now - began);
      this.budgets.set(who, { left: Math.max(-BUDGET, left), at: began });
    }
    return now;
  }

  private next(now: number): Waiting {
    const isOver = (who: object | string): number => Number(this.leftOf(who, now) < 0);
    let [next, least]: [Waiting | null, number] = [null, Infinity];
    for (const one of this.waiting.values()) {
      const place = 2 * isOver(one.address) + isOver(one.line);
      if (place < least) [next, least] = [one, place];
      if (!least) break;
    }
    return next as Waiting;
  }

  private leftOf(who: object | string, now: number): number {
    const known = this.budgets.get(who);
    return known ? Math.min(BUDGET, known.left + ((now - known.at) / 1000) * A_SECOND) : BUDGET;
  }
}
