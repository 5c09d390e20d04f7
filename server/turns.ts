/** Milliseconds after which all else that the server does has its turn. */
const AT_ONCE = 5;

interface Waiting {
  line: object;
  address: string;
  requests: (() => void)[];
}

/**
 * Shares the processor's time among those who ask at once, whatever their requests cost: the next answer goes to the address
 * that has had the least of it, and there to the line that has. So who asks for too much keeps only himself waiting.
 */
export class Turns {
  private readonly waiting = new Map<object, Waiting>();
  /** The milliseconds of each address and each line since last nobody was waiting. */
  private readonly had = new Map<object | string, number>();

  /** Answers a request as soon as it is its line's turn. Gives how many of that line wait now. */
  take(address: string, line: object, request: () => void): number {
    if (!this.waiting.size) setImmediate(this.serve);
    const own = this.waiting.get(line) ?? { line, address, requests: [] };
    this.waiting.set(line, own);
    return own.requests.push(request);
  }

  private readonly serve = (): void => {
    const until = performance.now() + AT_ONCE;
    while (this.waiting.size && performance.now() < until) this.answer(this.next());
    if (this.waiting.size) setImmediate(this.serve);
    else this.had.clear();
  };

  private next(): Waiting {
    const had = (one: object | string): number => this.had.get(one) ?? 0;
    return [...this.waiting.values()].reduce((least, one) =>
      (had(one.address) - had(least.address) || had(one.line) - had(least.line)) < 0 ? one : least,
    );
  }

  private answer({ line, address, requests }: Waiting): void {
    const began = performance.now();
    requests.shift()?.();
    if (!requests.length) this.waiting.delete(line);
    const took = performance.now() - began;
    for (const one of [address, line]) this.had.set(one, (this.had.get(one) ?? 0) + took);
  }
}
