/** The way ends here. */
const LAST_POINT = 20;
const STEPS = 3;

export interface Walk {
  from: number;
  to: number;
}

/**
 * The rules of a trek. Six covers hide three steps and three bonus numbers; steps are walked in their order, and the bonus
 * numbers open when the last one was walked.
 */
export class CanyonBoard {
  /** A trek is under way. */
  isScratch = false;
  /** The bonus numbers can be rubbed. */
  isScratch1 = false;
  steps: readonly number[] = [];
  private readonly open = new Set<number>();
  private walked = 0;
  private isWalking = false;

  draw(steps: readonly number[]): void {
    this.reset();
    this.isScratch = true;
    this.steps = steps;
  }
  reset(): void {
    this.isScratch = this.isScratch1 = this.isWalking = false;
    this.walked = 0;
    this.open.clear();
  }

  /** Where the walker is after this many steps. */
  pointAfter(steps: number): number {
    const sum = this.steps.slice(0, steps).reduce((all, step) => all + step, 0);
    return Math.min(LAST_POINT, sum);
  }

  /** The finger has gone over these covers, 1 to 6; gives those that came off now. */
  rub(covers: Iterable<number>): number[] {
    if (!this.isScratch) return [];
    const off = [...covers].filter((cover) => !this.open.has(cover) && (cover <= STEPS || this.isScratch1));
    for (const cover of off) this.open.add(cover);
    return off;
  }

  /** The walk that is due; the next one waits until this one has ended. */
  nextWalk(): Walk | null {
    let count = 0;
    while (count < STEPS && this.open.has(count + 1)) count += 1;
    if (!this.isScratch || this.isWalking || count <= this.walked) return null;
    const from = this.pointAfter(this.walked);
    this.walked = count;
    this.isWalking = true;
    return { from, to: this.pointAfter(count) };
  }
  walkEnded(): void {
    this.isWalking = false;
    if (this.isScratch && this.walked === STEPS) this.isScratch1 = true;
  }

  /** All is known: what it brings can be taken. */
  get isDone(): boolean {
    return this.isScratch && this.open.size === 2 * STEPS;
  }
}
