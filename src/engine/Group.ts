import { Clip } from './Clip';
import { type Layout, type LayoutData, freeLayout, makeLayout } from './layouts';
import { Box, type Node } from './Node';
import { type Placed, geometry } from './Placed';
import type { Stage } from './Stage';

const due = new Set<Group>();
/** How often any group has been put in place. */
let arranged = 0;

const depthOf = (node: Node): number => {
  let depth = 0;
  for (let at = node.parent; at; at = at.parent) depth += 1;
  return depth;
};

/** Puts everything in place whose size or surroundings have changed. Runs before each frame. */
export function layoutAll(): void {
  // From the outside in, since what is inside depends on the room that it is given.
  for (let round = 0; due.size && round < 50; round += 1) {
    const groups = [...due];
    if (groups.length > 1) {
      const depths = new Map(groups.map((one) => [one, depthOf(one)]));
      groups.sort((a, b) => (depths.get(a) ?? 0) - (depths.get(b) ?? 0));
    }
    for (const group of groups) group.arrangeNow();
  }
  due.clear();
}

/** Holds others, gives them places by a layout or by their distances to its edges, and can be scrolled. */
export class Group extends Box {
  #rule: Layout | null = null;
  #solid = false;
  /** Its content has to be put in place. */
  #late = false;
  /** When its own group heard that its size may have changed; since the next arrangement it has to hear again. */
  #told = -1;
  #arranging = false;
  #measuredAt = -1;
  #measured = { width: 0, height: 0 };
  #sx2 = 0;
  #sy2 = 0;
  #clip: Clip | null = null;

  /** All solid groups on the stage. */
  static readonly solids = new Set<Group>();

  /** Set where no single picture fills a screen, but nothing shows through: what lies below is left undrawn. */
  get solid(): boolean {
    return this.#solid;
  }
  set solid(value: boolean) {
    this.#solid = value;
    if (value && this.stage) Group.solids.add(this);
    else Group.solids.delete(this);
  }

  override enter(stage: Stage | null): void {
    super.enter(stage);
    if (this.#solid) this.solid = true;
  }

  get layout(): Layout | null {
    return this.#rule;
  }
  set layout(layout: Layout | LayoutData | null) {
    this.#rule = layout && 'kind' in layout ? makeLayout(layout) : layout;
    for (const child of this.children) {
      child.placed = this.places(child);
      if (!child.placed) child.lay(NaN, NaN, NaN, NaN);
    }
    this.changed();
  }

  /** Lets touches by in its empty parts; its children take theirs. */
  get passThrough(): boolean {
    return !this.takesTouch;
  }
  set passThrough(value: boolean) {
    this.takesTouch = !value;
  }

  /** Shows its content only inside its own rectangle. */
  get clips(): boolean {
    return this.#clip !== null;
  }
  set clips(value: boolean) {
    if (value === this.clips) return;
    if (value) {
      const { view } = this;
      const start = { x: () => view.pivot.x - this.originX, y: () => view.pivot.y - this.originY };
      this.#clip = new Clip(view, view, this, start);
    } else {
      this.#clip?.destroy();
      this.#clip = null;
    }
  }

  /** How far its content is moved up and to the left. Kept as set, also before there is any content. */
  get scrollX(): number {
    return this.#sx2;
  }
  set scrollX(value: number) {
    if (value === this.#sx2 || value !== value) return;
    this.#sx2 = value;
    this.movePivot();
    this.scrolled();
  }
  get scrollY(): number {
    return this.#sy2;
  }
  set scrollY(value: number) {
    if (value === this.#sy2 || value !== value) return;
    this.#sy2 = value;
    this.movePivot();
    this.scrolled();
  }

  protected scrolled(): void {
    if (this.hasEventListener('scroll')) this.dispatchEventWith('scroll');
  }

  protected override movePivot(): void {
    this.view.pivot.set(this.originX + this.#sx2, this.originY + this.#sy2);
  }

  override holds(x: number, y: number): boolean {
    return super.holds(x - this.#sx2, y - this.#sy2);
  }

  protected override within(x: number, y: number): boolean {
    return (!this.#clip || this.holds(x, y)) && super.within(x, y);
  }

  get contentWidth(): number {
    return Math.max(this.measuredWidth, 0);
  }
  get contentHeight(): number {
    return Math.max(this.measuredHeight, 0);
  }

  override get measuredWidth(): number {
    return this.measure().width;
  }
  override get measuredHeight(): number {
    return this.measure().height;
  }

  protected measure(): { width: number; height: number } {
    if (this.#measuredAt !== geometry.version) {
      this.#measured = (this.#rule ?? freeLayout).measure(this);
      this.#measuredAt = geometry.version;
    }
    return this.#measured;
  }

  override places(child: Placed): boolean {
    if (this.#rule) return child.inLayout;
    const c = child.constraints;
    return c !== null && Object.values(c).some((value) => value !== undefined);
  }

  override childResized(): void {
    const isTold = this.#told === arranged;
    this.#late = true;
    this.#told = arranged;
    due.add(this);
    // Its own size follows its content unless both sides are fixed.
    if (!isTold && !(this.hasOwnWidth && this.hasOwnHeight)) this.parent?.childResized();
  }

  protected override sized(): void {
    this.#late = true;
    due.add(this);
    // A clip of another size is a change that the renderer can't see.
    if (this.#clip) this.view._onUpdate();
  }

  override arrangeNow(): void {
    if (!due.size || this.#arranging) return;
    if (this.placed) this.parent?.arrangeNow();
    this.#arranging = true;
    try {
      // Once more when a text inside has wrapped otherwise than before.
      for (let pass = 0; this.#late && pass < 4; pass += 1) {
        this.#late = false;
        arranged += 1;
        due.delete(this);
        this.arrange();
      }
    } finally {
      this.#arranging = false;
    }
  }

  protected arrange(): void {
    (this.#rule ?? freeLayout).arrange(this);
  }

  /** Puts its content in place at once. */
  validateNow(): void {
    layoutAll();
  }
}
