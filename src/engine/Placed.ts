import type { Container } from 'pixi.js';
import { Dispatcher } from './events';
import type { Box } from './Node';

/** Counts every change of a size or place, so that measured sizes know when they are out of date. */
export const geometry = { version: 0 };

/** Distances to the edges of the group that holds a thing, or parts of its size. They win over x, y, width, height. */
export interface Constraints {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
  percentWidth?: number;
  percentHeight?: number;
}

export interface Placed extends Constraints {}
/** The half of a display object that layouts work with: its place in its group, and its size, apart from any scale. */
export abstract class Placed extends Dispatcher {
  abstract view: Container;
  parent: Box | null = null;
  constraints: Constraints | null = null;
  /** Whether its group decides where it stands or how large it is. */
  placed = false;

  protected setWidth = NaN;
  protected setHeight = NaN;
  protected laidWidth = NaN;
  protected laidHeight = NaN;

  get x(): number {
    if (this.placed) this.parent?.arrangeNow();
    return this.view.position.x;
  }
  set x(value: number) {
    if (value === this.view.position.x) return;
    this.view.position.x = value;
    geometry.version += 1;
  }
  get y(): number {
    if (this.placed) this.parent?.arrangeNow();
    return this.view.position.y;
  }
  set y(value: number) {
    if (value === this.view.position.y) return;
    this.view.position.y = value;
    geometry.version += 1;
  }

  /** The layout size: set by code, else given by the group that holds it, else what its content needs. */
  get width(): number {
    if (this.placed) this.parent?.arrangeNow();
    if (!Number.isNaN(this.laidWidth)) return this.laidWidth;
    return Number.isNaN(this.setWidth) ? this.measuredWidth : this.setWidth;
  }
  set width(value: number) {
    const width = value ?? NaN;
    if (Object.is(width, this.setWidth)) return;
    this.setWidth = width;
    this.changed();
  }
  get height(): number {
    if (this.placed) this.parent?.arrangeNow();
    if (!Number.isNaN(this.laidHeight)) return this.laidHeight;
    return Number.isNaN(this.setHeight) ? this.measuredHeight : this.setHeight;
  }
  set height(value: number) {
    const height = value ?? NaN;
    if (Object.is(height, this.setHeight)) return;
    this.setHeight = height;
    this.changed();
  }

  /** The size that its content needs. */
  get measuredWidth(): number {
    return 0;
  }
  get measuredHeight(): number {
    return 0;
  }
  /** The size without what its group gives it. */
  get ownWidth(): number {
    return Number.isNaN(this.setWidth) ? this.measuredWidth : this.setWidth;
  }
  get ownHeight(): number {
    return Number.isNaN(this.setHeight) ? this.measuredHeight : this.setHeight;
  }
  /** What its group gives it, else what was set; NaN when its content decides. */
  get givenWidth(): number {
    return Number.isNaN(this.laidWidth) ? this.setWidth : this.laidWidth;
  }
  get givenHeight(): number {
    return Number.isNaN(this.laidHeight) ? this.setHeight : this.laidHeight;
  }
  get hasOwnWidth(): boolean {
    return !Number.isNaN(this.setWidth);
  }
  get hasOwnHeight(): boolean {
    return !Number.isNaN(this.setHeight);
  }

  /** To be called when its size has changed or may have. */
  protected changed(): void {
    geometry.version += 1;
    this.sized();
    this.parent?.childResized();
  }

  /** Called after each change of size: what is drawn follows here. */
  protected sized(): void {}

  /** Its group gives it a place and, unless NaN, a size. */
  lay(x: number, y: number, width: number, height: number): void {
    const { position } = this.view;
    if (x === x && position.x !== x) position.x = x;
    if (y === y && position.y !== y) position.y = y;
    if (Object.is(width, this.laidWidth) && Object.is(height, this.laidHeight)) return;
    this.laidWidth = width;
    this.laidHeight = height;
    geometry.version += 1;
    this.sized();
  }

  #inLayout = true;
  /** Whether the layout of its group gives it a place; the others close up when it doesn't. */
  get inLayout(): boolean {
    return this.#inLayout;
  }
  set inLayout(value: boolean) {
    if (value === this.#inLayout) return;
    this.#inLayout = value;
    this.#replace();
  }

  /** Whether its group places it may have changed. */
  #replace(): void {
    this.placed = this.parent?.places(this) ?? false;
    if (!this.placed) this.laidWidth = this.laidHeight = NaN;
    this.changed();
  }

  #constrain(key: keyof Constraints, value: number | undefined): void {
    const all = (this.constraints ??= {});
    const number = value === undefined || Number.isNaN(value) ? undefined : value;
    if (all[key] === number) return;
    all[key] = number;
    this.#replace();
  }
  static {
    const sides = ['left', 'right', 'top', 'bottom', 'centerX', 'centerY', 'percentWidth', 'percentHeight'] as const;
    for (const side of sides)
      Object.defineProperty(this.prototype, side, {
        get(this: Placed) {
          return this.constraints?.[side];
        },
        set(this: Placed, value: number | undefined) {
          this.#constrain(side, value);
        },
      });
  }

  /** How high it is in the width that it has been given. */
  heightFor(): number {
    return this.ownHeight;
  }
}
