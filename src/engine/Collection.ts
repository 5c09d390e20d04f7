import { Dispatcher } from './events';

/** What changed: one record at an index, or everything (-1). */
export interface CollectionChange {
  index: number;
}

/** Records for a list, which follows their changes. */
export class Collection<T = unknown> extends Dispatcher {
  private items: T[];

  constructor(source: T[] = []) {
    super();
    this.items = source;
  }

  get source(): T[] {
    return this.items;
  }
  set source(source: T[]) {
    this.items = source;
    this.refresh();
  }
  get length(): number {
    return this.items.length;
  }
  itemAt(index: number): T | undefined {
    return this.items[index];
  }
  indexOf(item: T): number {
    return this.items.indexOf(item);
  }
  add(item: T): void {
    this.addAt(item, this.items.length);
  }
  addAt(item: T, index: number): void {
    this.items.splice(index, 0, item);
    this.refresh();
  }
  removeAt(index: number): T | undefined {
    if (index < 0 || index >= this.items.length) return undefined;
    const [gone] = this.items.splice(index, 1);
    this.refresh();
    return gone;
  }
  removeAll(): void {
    this.source = [];
  }
  replaceAt(item: T, index: number): void {
    this.items[index] = item;
    this.tell(index);
  }
  /** Redraws one record in place; the others and the scroll position stay as they are. */
  updated(item: T): void {
    const index = this.items.indexOf(item);
    if (index >= 0) this.tell(index);
  }
  /** Redraws all. */
  refresh(): void {
    this.tell(-1);
  }
  private tell(index: number): void {
    this.dispatchEventWith('change', false, { index } satisfies CollectionChange);
  }
}
