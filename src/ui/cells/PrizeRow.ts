import { GlobalData } from '#core/GlobalData';
import { PrizeParser, type Reward } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { Group } from '#engine/Group';
import type { Stage } from '#engine/Stage';
import { defineKind } from '#engine/theme';
import { labelPrize, layPrizes } from '#ui/rewards/prizeCells';
import type { PrizeCell } from './PrizeCell';

const CELL = 108;

/**
 * Rewards side by side: `this.prizeC.rewards = '{"d":50}'`. It takes its cells from the pool when it comes onto the stage
 * and gives them back when it leaves, so that neither windows nor rows have to.
 */
export class PrizeRow extends Group {
  /** The cells' size, as a part of their full 108 units. */
  size = 0.7;
  gap = 6;
  /** After this many a new line begins. */
  columns = Infinity;
  #rewards: readonly PrizeVo[] = [];
  #cells: PrizeCell[] = [];

  /** Tells a cell more than its reward each time it is drawn: `(cell) => cell.setSelected(isTaken)`. Set it first. */
  each: ((cell: PrizeCell, at: number) => void) | null = null;

  get cells(): readonly PrizeCell[] {
    return this.#cells;
  }

  get rewards(): readonly PrizeVo[] {
    return this.#rewards;
  }
  set rewards(rewards: Reward | readonly PrizeVo[]) {
    this.#rewards = Array.isArray(rewards) ? rewards : PrizeParser.parse(rewards as Reward);
    this.#draw();
  }

  override enter(stage: Stage | null): void {
    const isNew = stage !== this.stage;
    super.enter(stage);
    if (isNew) this.#draw();
  }

  get #pitch(): number {
    return Math.round(CELL * this.size) + this.gap;
  }

  /** As large as the cells look: a group knows only their full size. */
  protected override measure(): { width: number; height: number } {
    const { length } = this.#rewards;
    const room = (lines: number): number => (length ? lines * this.#pitch - this.gap : 0);
    return { width: room(Math.min(length, this.columns)), height: room(Math.max(1, Math.ceil(length / this.columns))) };
  }

  #draw(): void {
    GlobalData.cacheGroupChildren(this);
    const { size: scale, columns } = this;
    this.#cells = this.stage ? layPrizes(this, this.#rewards, { scale, pitch: this.#pitch, columns }) : [];
    this.#cells.forEach((cell, at) => {
      labelPrize(cell, this.#rewards[at] as PrizeVo);
      this.each?.(cell, at);
    });
  }
}
defineKind('prizeRow', PrizeRow);
