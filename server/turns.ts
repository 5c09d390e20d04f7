/** Milliseconds after which all else that the server does has its turn. */
const AT_ONCE = 5;
/** How many milliseconds of the processor's time anybody may use in one go, and in each second in the long run. */
const [BUDGET, A_SECOND] = [200, 100];
/** How many are known before those are forgotten who have used nothing lately. */
const MANY = 1000;

interface Waiting {
  line: object;
  address: string;
  requests: (() => void)[];
}

/**
 * Lets those who ask have their answers in turn. Whatever the requests cost, an address that has used up its budget of the
 * processor's time comes after all others, and so does each of its lines: who asks for too much keeps nobody else waiting.
 */
export class Turns {
  /** Whoever has waited longest comes first. */
  private readonly waiting = new Map<object, Waiting>();
  /** What each address and each line had left of its budget, and when. */
  private readonly budgets = new Map<object | string, { left: number; at: number }>();

  private turn: NodeJS.Immediate | null = null;

  /** Answers a request when it is its line's turn. */
  take(address: string, line: object, request: () => void): void {
    this.turn ??= setImmediate(this.serve);
    const own = this.waiting.get(line) ?? { line, address, requests: [] };
    this.waiting.set(line, own);
    own.requests.push(request);
  }

  /**
   * The line has closed: what it had asked for is done now, before its player can come back. All closed lines of an address
   * share a budget for it, which those that are still open can't use up.
   */
  end(line: object): void {
    const own = this.waiting.get(line);
    if (own) own.address += ' closed';
    while (own?.requests.length && this.leftOf(own.address, performance.now()) > 0) this.answer(own);
    this.waiting.delete(line);
    this.budgets.delete(line);
  }

  private readonly serve = (): void => {
    const until = performance.now() + AT_ONCE;
    while (this.waiting.size && performance.now() < until) this.answer(this.next());
    this.turn = this.waiting.size ? setImmediate(this.serve) : null;
    if (!this.turn && this.budgets.size > MANY)
      for (const who of this.budgets.keys()) if (this.leftOf(who, until) === BUDGET) this.budgets.delete(who);
  };

  private answer(next: Waiting): void {
    const { line, address, requests } = next;
    const began = performance.now();
    requests.shift()?.();
    this.waiting.delete(line);
    if (requests.length) this.waiting.set(line, next);
    const took = performance.now() - began;
    for (const who of [address, line])
      this.budgets.set(who, { left: Math.max(-BUDGET, this.leftOf(who, began) - took), at: began });
  }

  private next(): Waiting {
    const now = performance.now();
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
