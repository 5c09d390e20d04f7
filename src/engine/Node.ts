import { Container } from 'pixi.js';
import { Clip } from './Clip';
import type { Event } from './events';
import { Placed, geometry } from './Placed';
import type { Stage } from './Stage';

const RAD = Math.PI / 180;
const touches = ['touchTap', 'touchBegin', 'touchMove', 'touchEnd'];

export interface Point {
  x: number;
  y: number;
}

/** Everything that can be seen. Each owns one container of the renderer; size and scale are apart from each other. */
export class Node extends Placed {
  view: Container;
  name = '';
  stage: Stage | null = null;
  /** Whether a touch on its own area finds it. */
  takesTouch = true;
  /** Takes touches, but raises no taps. */
  muted = false;
  /** Pictures and texts that lie on it, and to which nobody listens, leave it its touches. */
  readonly isButton: boolean = false;
  /** Whether a tap on it does something. */
  get answersTaps(): boolean {
    return this.isButton || this.hasEventListener('touchTap');
  }
  #turn = 0;
  #sx = 1;
  #sy = 1;
  #ox = 0;
  #oy = 0;
  #press = 1;
  #maskNode: Node | null = null;
  #maskClip: Clip | null = null;

  constructor(view: Container = new Container()) {
    super();
    this.view = view;
  }

  get scaleX(): number {
    return this.#sx;
  }
  set scaleX(value: number) {
    if (value === this.#sx) return;
    this.#sx = value;
    this.view.scale.x = value * this.#press;
  }
  get scaleY(): number {
    return this.#sy;
  }
  set scaleY(value: number) {
    if (value === this.#sy) return;
    this.#sy = value;
    this.view.scale.y = value * this.#press;
  }
  /** Scaled about its middle, on top of its own scale: buttons give way to the finger. */
  get pressScale(): number {
    return this.#press;
  }
  set pressScale(value: number) {
    this.#press = value;
    this.view.origin.set(this.width / 2 - this.#ox, this.height / 2 - this.#oy);
    this.view.scale.set(this.#sx * value, this.#sy * value);
  }
  /** In degrees; read back it lies within -180 to 180. */
  get rotation(): number {
    return this.#turn;
  }
  set rotation(value: number) {
    let turn = value % 360;
    if (turn > 180) turn -= 360;
    else if (turn < -180) turn += 360;
    this.#turn = turn;
    this.view.rotation = turn * RAD;
  }
  get alpha(): number {
    return this.view.alpha;
  }
  set alpha(value: number) {
    this.view.alpha = value;
  }
  get visible(): boolean {
    return this.view.visible;
  }
  set visible(value: boolean) {
    this.view.visible = value;
  }
  get blend(): 'normal' | 'add' {
    return this.view.blendMode === 'add' ? 'add' : 'normal';
  }
  set blend(value: 'normal' | 'add') {
    this.view.blendMode = value;
  }
  /** The point, in its own pixels, that stands at x, y and is the centre of scale and rotation. */
  get originX(): number {
    return this.#ox;
  }
  set originX(value: number) {
    if (value === this.#ox) return;
    this.#ox = value;
    this.movePivot();
    this.changed();
  }
  get originY(): number {
    return this.#oy;
  }
  set originY(value: number) {
    if (value === this.#oy) return;
    this.#oy = value;
    this.movePivot();
    this.changed();
  }

  /** Draws itself by another container from now on. */
  protected swapView(next: Container): void {
    const old = this.view;
    next.position.copyFrom(old.position);
    next.scale.copyFrom(old.scale);
    next.pivot.copyFrom(old.pivot);
    next.rotation = old.rotation;
    next.alpha = old.alpha;
    next.visible = old.visible;
    next.renderable = old.renderable;
    if (old.blendMode !== 'inherit') next.blendMode = old.blendMode;
    const { mask } = this;
    this.mask = null;
    const { parent } = old;
    if (parent) {
      const at = parent.children.indexOf(old);
      parent.removeChildAt(at);
      parent.addChildAt(next, at);
    }
    this.view = next;
    this.mask = mask;
    old.destroy();
  }

  protected movePivot(): void {
    this.view.pivot.set(this.#ox, this.#oy);
  }

  /** Its place among its siblings; -1 without a parent. */
  get index(): number {
    return this.parent?.getChildIndex(this) ?? -1;
  }

  /** Shows this only inside another object's rectangle, which itself isn't drawn any more. */
  get mask(): Node | null {
    return this.#maskNode;
  }
  set mask(node: Node | null) {
    if (node === this.#maskNode) return;
    if (this.#maskNode) this.#maskNode.view.renderable = true;
    this.#maskClip?.destroy();
    this.#maskNode = node;
    this.#maskClip = node && new Clip(this.view, node.view, node);
    if (node) node.view.renderable = false;
  }

  localToStage(x = 0, y = 0): Point {
    this.stage?.layoutAll();
    let [px, py] = [x, y];
    for (let at: Node | null = this; at?.parent; at = at.parent) {
      at.view.updateLocalTransform();
      const m = at.view.localTransform;
      [px, py] = [m.a * px + m.c * py + m.tx, m.b * px + m.d * py + m.ty];
    }
    return { x: px, y: py };
  }

  stageToLocal(x: number, y: number): Point {
    this.stage?.layoutAll();
    return this.#fromStage(x, y) ?? { x: NaN, y: NaN };
  }

  #fromStage(x: number, y: number): Point | null {
    const above = this.parent ? this.parent.#fromStage(x, y) : { x, y };
    return above && this.parent ? this.fromParent(above.x, above.y) : above;
  }

  /** From the parent's coordinates into its own; nothing when it is scaled to nothing. */
  protected fromParent(x: number, y: number): Point | null {
    this.view.updateLocalTransform(); // nearly free when nothing has changed
    const m = this.view.localTransform;
    const det = m.a * m.d - m.b * m.c;
    if (!det) return null;
    const [dx, dy] = [x - m.tx, y - m.ty];
    return { x: (m.d * dx - m.c * dy) / det, y: (m.a * dy - m.b * dx) / det };
  }

  /** The innermost object in it that takes a touch at this point of the stage. */
  hitTest(stageX: number, stageY: number): Node | null {
    this.stage?.layoutAll();
    const above = this.parent ? this.parent.#fromStage(stageX, stageY) : { x: stageX, y: stageY };
    return above && this.hit(above.x, above.y);
  }

  /** The same for a finger: under it, what gives way is still as large as before, or its edges would slip away. */
  protected underFinger(x: number, y: number): Point | null {
    const at = this.fromParent(x, y);
    if (!at || this.#press === 1) return at;
    const unpressed = (from: number, size: number): number => size / 2 + (from - size / 2) * this.#press;
    return { x: unpressed(at.x, this.width), y: unpressed(at.y, this.height) };
  }

  /** As `hitTest`, from the parent's coordinates. */
  hit(x: number, y: number): Node | null {
    if (!this.view.visible) return null;
    const at = this.underFinger(x, y);
    return at && this.within(at.x, at.y) && this.takesTouch && this.holds(at.x, at.y) ? this : null;
  }

  /** Whether its own area holds the point, in its own coordinates. */
  holds(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  /** Whether its mask, if any, lets the point through. */
  protected within(x: number, y: number): boolean {
    if (!this.#maskNode?.parent) return true;
    const on = this.localToStage(x, y);
    const at = this.#maskNode.stageToLocal(on.x, on.y);
    return this.#maskNode.holds(at.x, at.y);
  }

  get hearsTouches(): boolean {
    return touches.some((type) => this.hasEventListener(type));
  }

  override dispatchEvent(event: Event): void {
    event.target ??= this;
    if (!event.bubbles) return this.hear(event);
    // The way up is fixed beforehand: a listener may take the object off the stage.
    const way: Node[] = [];
    for (let at: Node | null = this; at; at = at.parent) way.push(at);
    for (const node of way) {
      node.hear(event);
      if (event.stopped) return;
    }
  }

  /** It has come onto the stage. */
  onAdded(): void {}
  /** It has left the stage. */
  onRemoved(): void {}

  /** Told by its parent only. */
  enter(stage: Stage | null): void {
    if (stage === this.stage) return;
    this.stage = stage;
    if (stage) {
      this.onAdded();
      if (this.hasEventListener('addedToStage')) this.dispatchEventWith('addedToStage');
    } else {
      this.onRemoved();
      if (this.hasEventListener('removedFromStage')) this.dispatchEventWith('removedFromStage');
    }
  }
}

/** A node that holds others. */
export class Box extends Node {
  childrenTakeTouch = true;
  readonly children: Node[] = [];

  get numChildren(): number {
    return this.children.length;
  }

  addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, this.children.length);
  }

  /** An index beyond the end means the end. A child that is already here moves there. */
  addChildAt<T extends Node>(child: T, index: number): T {
    if (child.parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    child.parent?.removeChild(child);
    const at = Math.max(0, Math.min(Math.trunc(index), this.children.length));
    this.children.splice(at, 0, child);
    this.view.addChildAt(child.view, at);
    child.parent = this;
    child.placed = this.places(child);
    child.enter(this.stage);
    this.childrenChanged();
    return child;
  }

  removeChild<T extends Node>(child: T): T {
    const at = this.children.indexOf(child);
    if (at < 0) return child;
    this.children.splice(at, 1);
    this.view.removeChild(child.view);
    child.parent = null;
    child.placed = false;
    child.lay(NaN, NaN, NaN, NaN);
    child.enter(null);
    this.childrenChanged();
    return child;
  }

  removeChildAt(index: number): Node | null {
    const child = this.children[index];
    return child ? this.removeChild(child) : null;
  }

  removeChildren(): void {
    while (this.children.length) this.removeChild(this.children.at(-1) as Node);
  }

  getChildAt(index: number): Node | null {
    return this.children[index] ?? null;
  }

  getChildIndex(child: Node): number {
    return this.children.indexOf(child);
  }

  setChildIndex(child: Node, index: number): void {
    const from = this.children.indexOf(child);
    const to = Math.max(0, Math.min(Math.trunc(index), this.children.length - 1));
    if (from < 0 || from === to) return;
    this.children.splice(from, 1);
    this.children.splice(to, 0, child);
    this.view.removeChild(child.view);
    this.view.addChildAt(child.view, to);
    this.childrenChanged();
  }

  contains(node: Node | null): boolean {
    for (let at = node; at; at = at.parent) if (at === this) return true;
    return false;
  }

  protected childrenChanged(): void {
    geometry.version += 1;
    this.childResized();
  }

  /** A child came, went or changed its size. */
  childResized(): void {}
  /** Whether this decides about the child's place or size. */
  places(_child: Placed): boolean {
    return false;
  }
  /** Puts all children in place if that is due. */
  arrangeNow(): void {}

  override hit(x: number, y: number): Node | null {
    if (!this.view.visible) return null;
    const at = this.underFinger(x, y);
    if (!at || !this.within(at.x, at.y)) return null;
    if (this.childrenTakeTouch) {
      for (let i = this.children.length - 1; i >= 0; i -= 1) {
        const found = this.children[i]?.hit(at.x, at.y);
        if (found) return found;
      }
    }
    return this.takesTouch && this.holds(at.x, at.y) ? this : null;
  }

  override enter(stage: Stage | null): void {
    if (stage === this.stage) return;
    super.enter(stage);
    for (const child of [...this.children]) if (child.parent === this) child.enter(this.stage);
  }
}
