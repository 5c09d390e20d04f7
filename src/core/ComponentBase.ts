import { Component } from '#engine/Component';
import { type List, RowBase } from '#engine/List';
import type { Node } from '#engine/Node';
import type { BaseController } from './BaseController';
import { defineClass, classOf } from './classes';
import { ObjectPool } from './ObjectPool';

interface Cell extends Node {
  dispose(): void;
}

const isPrizeCell = (node: unknown): node is Cell => {
  const PrizeCell = classOf('PrizeCell');
  return PrizeCell !== undefined && node instanceof PrizeCell;
};

/** The reward cells that somebody took from the pool to fill itself with. */
class CellStore {
  cells: Cell[] | undefined;

  push(cell: unknown): void {
    if (!cell) return;
    this.cells ??= [];
    if (isPrizeCell(cell)) this.cells.push(cell);
  }

  release(): void {
    const { cells } = this;
    this.cells = undefined;
    for (const cell of cells ?? []) ObjectPool.giveBack(cell);
  }
}

/** A component that gives the reward cells it holds back to the pool. */
export class ComponentBase extends Component {
  private readonly store = new CellStore();

  get cells(): readonly Node[] | undefined {
    return this.store.cells;
  }
  pushOneCell(cell: unknown): void {
    this.store.push(cell);
  }
  popAllCell(): void {
    this.store.release();
  }
}

/** The same for rows of lists: they call `popAllCell` before they draw another record. */
export class ItemRendererBase<T = unknown> extends RowBase<T> {
  private readonly store = new CellStore();

  get cells(): readonly Node[] | undefined {
    return this.store.cells;
  }
  pushOneCell(cell: unknown): void {
    this.store.push(cell);
  }
  popAllCell(): void {
    this.store.release();
  }
  dispose(): void {
    this.popAllCell();
  }
}

/** Rows hold cells of the pool: they give them back here. */
export function disposeRows(list: List | undefined): void {
  for (const row of list?.shownRows ?? []) (row as { dispose?(): void }).dispose?.();
  if (list) list.collection = null;
}

/** A tab that takes itself off the screen. */
export class BaseTabItem extends Component {
  dispose(): void {
    this.parent?.removeChild(this);
  }
}

/** A panel inside a view, which reaches the server through the view's controller. */
export class ChildPanel<C extends BaseController = BaseController> extends Component {
  constructor(
    public _controller: C | null,
    skinName?: string,
  ) {
    super(skinName);
  }
  dispose(): void {
    this._controller = null;
    this.parent?.removeChild(this);
  }
}
defineClass('ComponentBase', ComponentBase);
defineClass('ItemRendererBase', ItemRendererBase);
defineClass('BaseTabItem', BaseTabItem);
