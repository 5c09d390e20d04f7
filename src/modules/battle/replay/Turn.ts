import { after, cancel } from '#engine/clock';
import { reportFailure } from '#engine/events';
import type { ActionRow, TargetRow } from './report';

/** Longer than any blow: whatever goes wrong, the battle goes on then. */
const PATIENCE = 6000;

/**
 * One action of the report while it is shown. Each of its rows lands once, at the latest when the next action begins,
 * and it hands over once, at the latest after some seconds.
 */
export class Turn {
  private readonly waiting: Set<TargetRow>;
  private limit: number;
  private isOver = false;

  constructor(
    row: ActionRow,
    private readonly land: (row: TargetRow) => void,
    private readonly handOver: () => void,
    onLate: () => void,
  ) {
    this.waiting = new Set(row[4]);
    this.limit = after(PATIENCE, onLate);
  }

  /** Its blow is still to land. */
  get isFresh(): boolean {
    return this.waiting.size > 0;
  }

  hit(row: TargetRow): void {
    if (!this.waiting.delete(row)) return;
    try {
      this.land(row);
    } catch (error) {
      // One row that can't be shown must not hold up the battle.
      reportFailure(error);
    }
  }

  hitAll(): void {
    for (const row of this.waiting) this.hit(row);
  }

  end(): void {
    if (this.isOver) return;
    this.drop();
    this.hitAll();
    this.handOver();
  }

  /** The battle is over before it. */
  drop(): void {
    this.isOver = true;
    cancel(this.limit);
  }
}
