/*
 * Shows a collection's records in rows that are reused while the list scrolls. A new collection,
 * row class or unindexed change marks the list dirty, and the next `#update` fills every row in
 * range again; scrolling runs the same method without the mark, so only rows that come into range
 * are filled. Where rows stand and which are in range both follow from one pitch, measured on a
 * row filled with the first record. Rows out of range wait in `#spare` under their class.
 */
import { Collection, type CollectionChange } from './Collection';
import { Component } from './Component';
import { type Event, reportFailure } from './events';
import { Group } from './Group';
import { HorizontalLayout, TileLayout, VerticalLayout } from './layouts';
import type { Node } from './Node';
import type { Placed } from './Placed';
import { redraw } from './redraw';
import { Tween } from './Tween';
import { defineKind } from './theme';
import { TouchEvent } from './touch';

/** One row of a list. The list hands it a record, again and again; it draws what it has been given. */
export class RowBase<T = unknown> extends Component {
  #record: T | undefined;
  itemIndex = -1;
  #picked = false;

  constructor(skinName = '') {
    super();
    if (skinName) this.skinName = skinName;
  }

  get data(): T {
    return this.#record as T;
  }
  /** Drawn again also when it is the same record. */
  set data(value: T) {
    // Tells `dataChanged` whether the record differs from the last one. The flag is shared, so the
    // former value is put back even after a failure; filling a row inside this one's `dataChanged`
    // sets it too.
    const { isOther } = redraw;
    redraw.isOther = value !== this.#record;
    this.#record = value;
    try {
      if (value !== undefined && value !== null) this.dataChanged();
    } finally {
      redraw.isOther = isOther;
    }
  }
  get selected(): boolean {
    return this.#picked;
  }
  set selected(value: boolean) {
    if (value === this.#picked) return;
    this.#picked = value;
    this.refreshState();
  }
  protected dataChanged(): void {}
  protected override stateToShow(): string {
    return this.#picked ? 'selected' : super.stateToShow();
  }
}

// oxlint-disable-next-line typescript/no-explicit-any -- a list takes rows of any record
export type RowClass = new () => RowBase<any>;

/**
 * What "itemTap" carries. The row is reused, so it may show another record later; keep the item
 * rather than the row.
 */
export interface ItemTap<T = unknown> {
  item: T;
  itemIndex: number;
  row: RowBase<T>;
}

/**
 * Shows records in rows that it makes only for what can be seen, and uses again. All rows are as large as the first
 * one; with `virtual` off each has its own size and all exist.
 */
export class List<T = unknown> extends Group {
  #records: Collection<T> | null = null;
  #type: RowClass | null = null;
  /**
   * Takes precedence over `rowClass`. It must give the same class for the same record each time,
   * since `#update` replaces a row whose class no longer matches. Setting it does not redraw by
   * itself.
   */
  rowClassFor: ((item: T) => RowClass) | null = null;
  /** The rows' skin, for row classes that take any. */
  rowSkin = '';
  virtual = true;
  /**
   * The rows in use, by the index of their record; those in `#spare` are not children of the list.
   */
  readonly #rows = new Map<number, RowBase<T>>();
  readonly #spare = new Map<RowClass, RowBase<T>[]>();
  #pitch: { width: number; height: number } | null = null;
  #chosen = -1;

  constructor() {
    super();
    this.layout = new VerticalLayout({ gap: 0 });
  }

  get collection(): Collection<T> | null {
    return this.#records;
  }
  set collection(collection: Collection<T> | null) {
    if (collection === this.#records) return;
    this.#records?.removeEventListener('change', this.#onChange, this);
    this.#records = collection;
    collection?.addEventListener('change', this.#onChange, this);
    this.#redraw();
  }

  get rowClass(): RowClass | null {
    return this.#type;
  }
  set rowClass(type: RowClass | null) {
    if (type === this.#type) return;
    this.#type = type;
    // Old rows and spares are of the former class and the pitch was measured on it, so none of
    // them can be kept.
    this.#clearRows();
    this.#redraw();
  }

  get selectedIndex(): number {
    return this.#chosen;
  }
  set selectedIndex(index: number) {
    // Kept even when no row shows this index; `#fill` marks the row once the record comes into
    // range.
    this.#chosen = index;
    for (const [at, row] of this.#rows) row.selected = at === index;
  }

  /** The row that now shows a record, if it can be seen. */
  rowOf(item: T): RowBase<T> | null {
    for (const [index, row] of this.#rows) if (this.#records?.itemAt(index) === item) return row;
    return null;
  }
  rowAt(index: number): RowBase<T> | null {
    this.validateNow();
    return this.#rows.get(index) ?? null;
  }
  /** The rows that exist now, in the records' order. */
  get shownRows(): RowBase<T>[] {
    // The map keeps the order in which rows were added, which after scrolling back is no longer
    // the records' order.
    return [...this.#rows].sort(([a], [b]) => a - b).map(([, row]) => row);
  }

  override get answersTaps(): boolean {
    return super.answersTaps || this.hasEventListener('itemTap');
  }

  protected override hear(event: Event): void {
    if (event.type === TouchEvent.TAP) this.#onTap(event);
    super.hear(event);
  }

  #onTap(event: Event): void {
    // Climbs from what was touched to the list's direct child: a tap on an icon in a button in a
    // row passes the icon and the button and stops at the row. A tap on the list itself finds no
    // row.
    for (let at = event.target as Node | null; at && at !== this; at = at.parent) {
      if (at.parent !== this) continue;
      const row = at as RowBase<T>;
      const item = this.#records?.itemAt(row.itemIndex);
      if (item !== undefined)
        this.dispatchEventWith('itemTap', false, { item, itemIndex: row.itemIndex, row } satisfies ItemTap<T>);
      return;
    }
  }

  #onChange({ data }: Event<CollectionChange>): void {
    // A change with an index refills that one row, if it exists, and looks at neither the count
    // nor other rows. Without an index everything is drawn anew.
    const index = data?.index ?? -1;
    if (index < 0) {
      this.#redraw();
      return;
    }
    const row = this.#rows.get(index);
    if (row) this.#fill(row, index);
  }

  /** All rows draw their records anew; the scroll position stays. */
  #redraw(): void {
    this.#dirty = true;
    // An emptied list forgets its pitch, so the next first record is measured afresh.
    this.#pitch = this.#records?.length ? this.#pitch : null;
    this.changed();
  }
  #dirty = false;

  #clearRows(): void {
    for (const row of this.#rows.values()) this.removeChild(row);
    this.#rows.clear();
    this.#spare.clear();
    this.#pitch = null;
  }

  #classAt(index: number): RowClass | null {
    const item = this.#records?.itemAt(index);
    return (this.rowClassFor && item !== undefined ? this.rowClassFor(item) : this.#type) ?? null;
  }

  #make(type: RowClass): RowBase<T> {
    const row = this.#spare.get(type)?.pop() ?? new type();
    if (this.rowSkin && !row.skinName) row.skinName = this.rowSkin;
    return row;
  }

  #fill(row: RowBase<T>, index: number): void {
    if (row.itemIndex !== index) {
      // What a row's own animation has left must not show on the next record.
      Tween.removeAll(row);
      row.scaleX = row.scaleY = row.alpha = 1;
    }
    // Index and selection are set before the data, so `dataChanged` can already read them.
    row.itemIndex = index;
    row.selected = index === this.#chosen;
    try {
      row.data = this.#records?.itemAt(index) as T;
    } catch (error) {
      // One row that fails is reported and the others are still filled.
      reportFailure(error);
    }
  }

  /** Rows stand one pitch apart; a first row is made to find out how far that is. */
  get #step(): { width: number; height: number; columns: number } | null {
    const rule = this.layout;
    if (!this.#pitch) {
      const type = this.#records?.length ? this.#classAt(0) : null;
      if (!type) return null;
      // Never added to the list; it goes to the spares after measuring, where `#make` can pick it
      // up for the first visible record.
      const row = this.#make(type);
      this.#fill(row, 0);
      this.#pitch = { width: row.ownWidth, height: row.ownHeight };
      this.#putAway(row, type);
    }
    const { width, height } = this.#pitch;
    if (rule instanceof TileLayout) {
      const cell = { width: rule.cellWidth || width, height: rule.cellHeight || height };
      const room = this.givenWidth;
      const columns = rule.columnsOf(Number.isNaN(room) ? 640 : room, cell.width);
      return { width: cell.width + rule.gapX, height: cell.height + rule.gapY, columns };
    }
    // Infinite columns mark a single line that runs sideways; the other methods test for that.
    if (rule instanceof HorizontalLayout) return { width: width + rule.gap, height, columns: Infinity };
    const gap = rule instanceof VerticalLayout ? rule.gap : 0;
    return { width, height: height + gap, columns: 1 };
  }

  #putAway(row: RowBase<T>, type: RowClass): void {
    // No record has this index, so the next `#fill` resets the row's animation, scale and alpha.
    row.itemIndex = -1;
    const rows = this.#spare.get(type);
    if (rows) rows.push(row);
    else this.#spare.set(type, [row]);
  }

  protected override measure(): { width: number; height: number } {
    if (!this.virtual) {
      this.#update();
      return super.measure();
    }
    const count = this.#records?.length ?? 0;
    const step = this.#step;

    if (!count || !step) return { width: 0, height: 0 };
    const rule = this.layout as VerticalLayout;
    const tiles = this.layout instanceof TileLayout ? this.layout : null;
    const gap = tiles ? { x: tiles.gapX, y: tiles.gapY } : { x: rule.gap, y: rule.gap };
    const padding = { x: rule.paddingLeft ?? 0, y: (rule.paddingTop ?? 0) + (rule.paddingBottom ?? 0) };
    if (step.columns === Infinity) return { width: count * step.width - gap.x + padding.x, height: step.height };
    // Ten records in 3 columns of 100 by 50 tiles with gaps of 10 have a step of 110 by 60: 4
    // lines, 3 * 110 - 10 = 320 wide and 4 * 60 - 10 = 230 high, before padding. The last gap is
    // taken off because a step includes one.
    const rows = Math.ceil(count / step.columns);
    const width = step.columns === 1 ? step.width : Math.min(count, step.columns) * step.width - gap.x;
    return { width: width + padding.x, height: rows * step.height - gap.y + padding.y };
  }

  protected override scrolled(): void {
    if (this.virtual) this.#update();
    super.scrolled();
  }

  protected override arrange(): void {
    this.#update();
    if (!this.virtual) super.arrange();
  }

  /** Makes, moves and fills the rows that can be seen now. */
  #update(): void {
    const count = this.#records?.length ?? 0;
    const [first, last] = this.virtual ? this.#range(count) : [0, count];
    const free: [RowClass, RowBase<T>][] = [];
    for (const [index, row] of this.#rows) {
      const stays = index >= first && index < last && row.constructor === this.#classAt(index);
      if (stays) continue;
      this.#rows.delete(index);
      // Freed rows stay children until the end, so one that is reused at once need not be removed
      // and added. When the range moves from 0–6 to 2–8, the rows of 0 and 1 serve records 6 and
      // 7.
      free.push([row.constructor as RowClass, row]);
    }
    for (let index = first; index < last; index += 1) {
      let row = this.#rows.get(index);
      if (row && !this.#dirty) continue;
      if (!row) {
        const type = this.#classAt(index);
        if (!type) break;
        const at = free.findIndex(([kind]) => kind === type);
        row = at >= 0 ? (free.splice(at, 1)[0] as [RowClass, RowBase<T>])[1] : this.#make(type);
        this.#rows.set(index, row);
        if (row.parent !== this) this.addChild(row);
      }
      this.#fill(row, index);
      if (this.virtual) this.#stand(row, index);
    }
    for (const [type, row] of free) {
      this.removeChild(row);
      this.#putAway(row, type);
    }
    this.#dirty = false;
  }

  #stand(row: RowBase<T>, index: number): void {
    const step = this.#step;

    const rule = this.layout as VerticalLayout;
    if (!step) return;
    const column = step.columns === Infinity ? index : index % step.columns;
    const line = step.columns === Infinity ? 0 : Math.floor(index / step.columns);
    const wide = rule instanceof VerticalLayout && rule.align === 'justify' ? this.width : NaN;
    let x = (rule.paddingLeft ?? 0) + column * step.width;
    if (rule instanceof VerticalLayout && rule.align === 'center') x += Math.round((this.width - row.ownWidth) / 2);
    row.lay(x + row.originX, (rule.paddingTop ?? 0) + line * step.height + row.originY, wide, NaN);
  }

  /** Always as many rows as can be seen at most, so that scrolling only moves and fills them. */
  #range(count: number): [first: number, last: number] {
    const step = this.#step;

    if (!count || !step) return [0, 0];
    const across = step.columns === Infinity;
    const given = across ? this.givenWidth : this.givenHeight;
    // Without a given size nothing limits the view, and each record gets a row.
    const size = Number.isNaN(given) ? Infinity : given;
    const pitch = (across ? step.width : step.height) || 1;
    const { paddingLeft, paddingTop } = this.layout as VerticalLayout;
    const scroll = across ? this.scrollX - paddingLeft : this.scrollY - paddingTop;
    const perLine = across ? 1 : step.columns;
    const lines = Math.ceil(count / perLine);
    // One line more than fits, since the first and last can both be cut. A height of 500 and a
    // pitch of 60 give 9 + 1 = 10; scrolled by 130 without padding, a single column shows 2 up to
    // but not including 12.
    const seen = Math.min(lines, Math.ceil(size / pitch) + 1);
    // Held within the records when scrolled beyond either end: of 100 lines with 10 seen, the
    // first is at most 90.
    const first = Math.max(0, Math.min(Math.floor(scroll / pitch), lines - seen));
    return [first * perLine, Math.min(count, (first + seen) * perLine)];
  }

  override places(child: Placed): boolean {
    // Virtual rows are placed by `#stand`; the group's layout must not place them as well.
    return !this.virtual && super.places(child);
  }

  protected override childrenChanged(): void {
    // `#update` adds and removes virtual rows as it scrolls, which is no change of content for the
    // group to answer.
    if (!this.virtual) super.childrenChanged();
  }
  override childResized(): void {
    // Rows of a virtual list have the pitch of the first one: their own changes move nobody.
    if (!this.virtual) super.childResized();
  }
}

defineKind('list', List);
