import type { Group } from './Group';
import type { Node } from './Node';

/** Puts a group's children in place, or says how much room they need. */
export interface Layout {
  measure(group: Group): { width: number; height: number };
  arrange(group: Group): void;
}

/** A layout as skins write it. */
export type LayoutData =
  | ({ kind: 'vertical' | 'horizontal' } & Options)
  | ({ kind: 'tile' } & ConstructorParameters<typeof TileLayout>[0]);

export type Align = 'start' | 'center' | 'end' | 'justify';

interface Options {
  gap?: number;
  /** Across the row or column. */
  align?: Align;
  /** Along it, when there is more room than needed. */
  pack?: 'start' | 'center' | 'end';
  padding?: number;
  paddingTop?: number;
  paddingBottom?: number;
  paddingLeft?: number;
  paddingRight?: number;
}

const laidOut = (group: Group): Node[] => group.children.filter((one) => one.inLayout);

/** Rows and columns are the same but for the axis. */
abstract class LineLayout implements Layout {
  gap = 6;
  align: Align = 'start';
  pack: 'start' | 'center' | 'end' = 'start';
  paddingTop = 0;
  paddingBottom = 0;
  paddingLeft = 0;
  paddingRight = 0;

  constructor({ padding = 0, ...options }: Options & { kind?: string } = {}) {
    this.paddingTop = this.paddingBottom = this.paddingLeft = this.paddingRight = padding;
    Object.assign(this, options);
  }

  protected abstract readonly upright: boolean;

  measure(group: Group): { width: number; height: number } {
    let [long, wide] = [0, 0];
    const children = laidOut(group);
    for (const child of children) {
      long += this.upright ? child.ownHeight : child.ownWidth;
      wide = Math.max(wide, this.upright ? child.ownWidth : child.ownHeight);
    }
    long += Math.max(0, children.length - 1) * this.gap;
    const [width, height] = this.upright ? [wide, long] : [long, wide];
    return {
      width: width + this.paddingLeft + this.paddingRight,
      height: height + this.paddingTop + this.paddingBottom,
    };
  }

  arrange(group: Group): void {
    const [width, height] = [group.width, group.height];
    const needs = this.measure(group);
    const spare = this.upright ? height - needs.height : width - needs.width;
    const shift = this.pack === 'start' || spare <= 0 ? 0 : this.pack === 'end' ? spare : spare / 2;
    let along = (this.upright ? this.paddingTop : this.paddingLeft) + shift;
    const [from, room] = this.upright
      ? [this.paddingLeft, width - this.paddingLeft - this.paddingRight]
      : [this.paddingTop, height - this.paddingTop - this.paddingBottom];
    for (const child of laidOut(group)) {
      const full = this.align === 'justify' ? room : NaN;
      // What wraps in the width that it is given has its height only afterwards.
      if (this.upright && full === full) child.lay(NaN, NaN, full, NaN);
      const [w, h] = [child.ownWidth, child.ownHeight];
      const size = this.upright ? w : h;
      const rest = room - size;
      const across = from + (this.align === 'center' ? Math.round(rest / 2) : this.align === 'end' ? rest : 0);
      if (this.upright) child.lay(across + child.originX, along + child.originY, full, NaN);
      else child.lay(along + child.originX, across + child.originY, NaN, full);
      along += (this.upright ? h : w) + this.gap;
    }
  }
}

export class VerticalLayout extends LineLayout {
  protected get upright(): boolean {
    return true;
  }
}

export class HorizontalLayout extends LineLayout {
  protected get upright(): boolean {
    return false;
  }
}

/** Equal cells, filled row by row. */
export class TileLayout implements Layout {
  /** 0: as many as fit. */
  columns = 0;
  gapX = 6;
  gapY = 6;
  /** 0: as large as the largest child. */
  cellWidth = 0;
  cellHeight = 0;
  paddingTop = 0;
  paddingBottom = 0;
  paddingLeft = 0;
  /** Where a row stands that is narrower than the group. */
  align: 'start' | 'center' = 'start';

  constructor(options: Partial<Omit<TileLayout, 'measure' | 'arrange' | 'cell' | 'columnsOf'>> = {}) {
    Object.assign(this, options);
  }

  cell(children: readonly Node[]): { width: number; height: number } {
    let [width, height] = [this.cellWidth, this.cellHeight];
    if (!width) for (const child of children) width = Math.max(width, child.ownWidth);
    if (!height) for (const child of children) height = Math.max(height, child.ownHeight);
    return { width, height };
  }

  columnsOf(width: number, cellWidth: number): number {
    if (this.columns) return this.columns;
    return Math.max(1, Math.floor((width - this.paddingLeft + this.gapX) / (cellWidth + this.gapX)) || 1);
  }

  measure(group: Group): { width: number; height: number } {
    const children = laidOut(group);
    if (!children.length) return { width: 0, height: 0 };
    const cell = this.cell(children);
    const room = group.givenWidth;
    const columns = Number.isNaN(room) ? this.columns || children.length : this.columnsOf(room, cell.width);
    const rows = Math.ceil(children.length / columns);
    return {
      width: this.paddingLeft + Math.min(columns, children.length) * (cell.width + this.gapX) - this.gapX,
      height: this.paddingTop + this.paddingBottom + rows * (cell.height + this.gapY) - this.gapY,
    };
  }

  arrange(group: Group): void {
    const children = laidOut(group);
    const cell = this.cell(children);
    const columns = this.columnsOf(group.width, cell.width);
    const used = Math.min(columns, children.length) * (cell.width + this.gapX) - this.gapX;
    const from = this.paddingLeft + (this.align === 'center' ? Math.max(0, (group.width - used) / 2) : 0);
    children.forEach((child, at) => {
      const x = from + (at % columns) * (cell.width + this.gapX);
      const y = this.paddingTop + Math.floor(at / columns) * (cell.height + this.gapY);
      child.lay(x + child.originX, y + child.originY, NaN, NaN);
    });
  }
}

export function makeLayout(data: LayoutData): Layout {
  if (data.kind === 'tile') return new TileLayout(data);
  return data.kind === 'vertical' ? new VerticalLayout(data) : new HorizontalLayout(data);
}

const between = (start: number | undefined, end: number | undefined, room: number, size: number): number => {
  if (start !== undefined) return start;
  if (end !== undefined) return room - end - size;
  return NaN;
};

/** Children stand where they say, or at the distances from the group's edges that they ask for. */
export const freeLayout: Layout = {
  measure(group) {
    let [width, height] = [0, 0];
    for (const child of group.children) {
      if (!child.inLayout) continue;
      const c = child.constraints;
      const across = c && (c.left !== undefined || c.right !== undefined || c.centerX !== undefined);
      const down = c && (c.top !== undefined || c.bottom !== undefined || c.centerY !== undefined);
      const w = c?.percentWidth === undefined ? child.ownWidth : 0;
      const h = c?.percentHeight === undefined ? child.ownHeight : 0;
      width = Math.max(
        width,
        across
          ? w + (c.left ?? 0) + (c.right ?? 0) + 2 * Math.abs(c.centerX ?? 0)
          : child.view.position.x - child.originX + w,
      );
      height = Math.max(
        height,
        down
          ? h + (c.top ?? 0) + (c.bottom ?? 0) + 2 * Math.abs(c.centerY ?? 0)
          : child.view.position.y - child.originY + h,
      );
    }
    return { width: Math.ceil(width), height: Math.ceil(height) };
  },

  arrange(group) {
    let [groupWidth, groupHeight] = [NaN, NaN];
    for (const child of group.children) {
      const c = child.constraints;
      if (!child.placed || !c) continue;
      if (groupWidth !== groupWidth) [groupWidth, groupHeight] = [group.width, group.height];
      let [width, height] = [NaN, NaN];
      if (c.percentWidth !== undefined) width = (groupWidth * c.percentWidth) / 100;
      else if (c.left !== undefined && c.right !== undefined) width = Math.max(0, groupWidth - c.left - c.right);
      if (c.percentHeight !== undefined) height = (groupHeight * c.percentHeight) / 100;
      else if (c.top !== undefined && c.bottom !== undefined) height = Math.max(0, groupHeight - c.top - c.bottom);

      // What wraps in the width that it is given has its height only afterwards.
      if (width === width) child.lay(NaN, NaN, width, height);
      const w = width === width ? width : child.ownWidth;
      const h = height === height ? height : child.heightFor();
      const x =
        c.centerX === undefined
          ? between(c.left, c.right, groupWidth, w)
          : Math.round((groupWidth - w) / 2 + c.centerX);
      const y =
        c.centerY === undefined
          ? between(c.top, c.bottom, groupHeight, h)
          : Math.round((groupHeight - h) / 2 + c.centerY);
      child.lay(x + child.originX, y + child.originY, width, height);
    }
  },
};
