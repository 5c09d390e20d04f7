import { clock, ticker } from './clock';
import { Group } from './Group';
import type { Node } from './Node';
import type { Stage } from './Stage';
import { defineKind } from './theme';
import { TouchEvent } from './touch';

type Policy = 'auto' | 'on' | 'off';

/** How far a finger moves before a touch is a drag. */
const threshold = 8;
/** Pixels a millisecond at which a row is too fast to be tapped. */
const passing = 0.15;
/** What is left of a glide's speed after a millisecond. */
const friction = 0.9965;

/** One direction of a scroller's motion. */
class Axis {
  /** Pixels a millisecond while gliding. */
  speed = 0;
  dragging = false;
  moving = false;
  #from = 0;
  #start = 0;
  #trail: { at: number; time: number }[] = [];

  constructor(
    private readonly get: () => number,
    private readonly set: (value: number) => void,
    readonly most: () => number,
    private readonly bounces: () => boolean,
  ) {}

  begin(point: number, time: number): void {
    this.#start = point;
    this.#from = this.get();
    this.speed = 0;
    this.#trail = [{ at: point, time }];
  }

  drag(point: number, time: number): void {
    let to = this.#from + this.#start - point;
    const most = this.most();
    // Beyond the edges the content follows more and more slowly.
    if (to < 0) to = this.bounces() ? to / (1 - to / 260) / 1.6 : 0;
    else if (to > most) to = this.bounces() ? most + (to - most) / (1 + (to - most) / 260) / 1.6 : most;
    this.set(to);
    this.#trail.push({ at: point, time });
    while (this.#trail.length > 2 && time - (this.#trail[0]?.time ?? 0) > 100) this.#trail.shift();
  }

  release(time: number): void {
    const [first, last] = [this.#trail[0], this.#trail.at(-1)];
    const span = last && first ? last.time - first.time : 0;
    const rested = last ? time - last.time > 60 : true;
    this.speed = span > 0 && !rested && last && first ? Math.max(-4, Math.min(4, (first.at - last.at) / span)) : 0;
    this.dragging = false;
    this.moving = true;
  }

  /** Glides and springs back; false once it has come to rest, on a whole pixel. */
  step(ms: number): boolean {
    const most = this.most();
    let at = this.get();
    const over = at < 0 ? at : at > most ? at - most : 0;
    if (over) {
      this.speed *= 0.985 ** ms;
      at += this.speed * ms;
      const left = (at < 0 ? at : Math.max(0, at - most)) * 0.988 ** ms;
      at = at < 0 ? left : at > most ? most + left : at;
      if (Math.abs(left) < 0.6 && Math.abs(this.speed) < 0.1) {
        this.set(over < 0 ? 0 : most);
        return (this.moving = false);
      }
    } else {
      at += (this.speed * (friction ** ms - 1)) / Math.log(friction);
      this.speed *= friction ** ms;
      if (!this.bounces() && (at < 0 || at > most)) {
        this.set(at < 0 ? 0 : most);
        return (this.moving = false);
      }
      if (Math.abs(this.speed) < 0.02) {
        this.set(Math.round(Math.max(0, Math.min(most, at))));
        return (this.moving = false);
      }
    }
    this.set(at);
    return true;
  }
}

/**
 * Shows a part of its viewport, which the player can drag. Announces "change" at each move of the position and
 * "changeEnd" when a drag by the player, with its glide, is over.
 */
export class Scroller extends Group {
  #content: Group | null = null;
  bounces = true;
  policyX: Policy = 'off';
  policyY: Policy = 'auto';
  #finger = -1;
  #taken = false;
  /** The stage that it listens to while a finger is down. */
  #heard: Stage | null = null;
  #begunX = 0;
  #begunY = 0;
  #gliding: (() => void) | null = null;
  readonly #across = new Axis(
    () => this.#content?.scrollX ?? 0,
    (value) => this.#content && (this.#content.scrollX = value),
    () => this.maxX,
    () => this.bounces,
  );
  readonly #down = new Axis(
    () => this.#content?.scrollY ?? 0,
    (value) => this.#content && (this.#content.scrollY = value),
    () => this.maxY,
    () => this.bounces,
  );

  constructor() {
    super();
    this.clips = true;
    this.addEventListener(TouchEvent.BEGIN, this.#onBegin, this);
  }

  get viewport(): Group | null {
    return this.#content;
  }
  set viewport(group: Group | null) {
    if (group === this.#content) return;
    if (this.#content) {
      this.#content.removeEventListener('scroll', this.#onScroll, this);
      if (this.#content.parent === this) this.removeChild(this.#content);
    }
    this.#content = group;
    if (!group) return;
    group.left = group.right = group.top = group.bottom = 0;
    group.addEventListener('scroll', this.#onScroll, this);
    this.addChildAt(group, 0);
  }

  /** In a skin the first group inside becomes the viewport. */
  override addChildAt<T extends Node>(child: T, index: number): T {
    if (!this.#content && child instanceof Group) {
      this.viewport = child;
      return child;
    }
    return super.addChildAt(child, index);
  }

  /** How far it can be scrolled. */
  get maxX(): number {
    return this.#content ? Math.max(0, Math.round(this.#content.contentWidth - this.width)) : 0;
  }
  get maxY(): number {
    return this.#content ? Math.max(0, Math.round(this.#content.contentHeight - this.height)) : 0;
  }

  #onScroll(): void {
    if (this.hasEventListener('change')) this.dispatchEventWith('change');
  }

  #movable(policy: Policy, most: number): boolean {
    return policy === 'on' || (policy === 'auto' && most > 0);
  }

  #onBegin(event: TouchEvent): void {
    if (this.#finger >= 0 || !this.stage) return;
    this.#finger = event.touchId;
    this.#taken = this.#gliding !== null; // a touch stops a glide and goes on from there
    const speed = Math.max(Math.abs(this.#across.speed), Math.abs(this.#down.speed));
    // It isn't meant for the row that happens to pass by.
    if (this.#taken && speed > passing) this.stage.touches.take(event.touchId, this);
    this.#halt();
    this.#begunX = event.stageX;
    this.#begunY = event.stageY;
    this.#heard = this.stage;
    this.#heard.addEventListener(TouchEvent.MOVE, this.#onMove, this);
    this.#heard.addEventListener(TouchEvent.END, this.#onEnd, this);
  }

  #onMove(event: TouchEvent): void {
    if (event.touchId !== this.#finger || !this.stage) return;
    const now = clock.now();
    const dx = Math.abs(event.stageX - this.#begunX);
    const dy = Math.abs(event.stageY - this.#begunY);
    const [canX, canY] = [this.#movable(this.policyX, this.maxX), this.#movable(this.policyY, this.maxY)];
    if (!this.#across.dragging && !this.#down.dragging) {
      // The direction in which the finger leaves decides, so that rows and pages can be nested.
      const goesX = canX && dx > threshold && (dx >= dy || !canY || dx > threshold * 2);
      const goesY = canY && dy > threshold && (dy >= dx || !canX || dy > threshold * 2);
      if (!goesX && !goesY) return;
      if (!canX && dx > dy * 1.5) return;
      if (!canY && dy > dx * 1.5) return;
      if (!this.stage.touches.take(this.#finger, this)) {
        this.#letGo();
        return;
      }
      this.#taken = true;
      this.#across.dragging = canX;
      this.#down.dragging = canY;
      this.#across.begin(event.stageX, now);
      this.#down.begin(event.stageY, now);
      return;
    }
    if (this.#across.dragging) this.#across.drag(event.stageX, now);
    if (this.#down.dragging) this.#down.drag(event.stageY, now);
  }

  #onEnd(event: TouchEvent): void {
    if (event.touchId !== this.#finger) return;
    const taken = this.#taken;

    const now = clock.now();
    this.#letGo();
    if (!taken) return;
    if (this.#across.dragging) this.#across.release(now);
    if (this.#down.dragging) this.#down.release(now);
    // Also a touch that only stopped a glide may have left the content beyond its edge.
    this.#across.moving ||= this.policyX !== 'off';
    this.#down.moving ||= this.policyY !== 'off';
    this.#gliding = ticker.addStepper((ms) => {
      const moves = [this.#across, this.#down].filter((axis) => axis.moving && axis.step(ms));
      if (moves.length) return;
      this.#halt();
      this.dispatchEventWith('changeEnd');
    });
  }

  #letGo(): void {
    this.#finger = -1;
    this.#heard?.removeEventListener(TouchEvent.MOVE, this.#onMove, this);
    this.#heard?.removeEventListener(TouchEvent.END, this.#onEnd, this);
    this.#heard = null;
  }

  #halt(): void {
    this.#gliding?.();
    this.#gliding = null;
    for (const axis of [this.#across, this.#down]) {
      axis.moving = false;
      axis.speed = 0;
    }
  }

  /** Ends a drag or glide where it is. */
  stop(): void {
    this.#halt();
    this.#across.dragging = this.#down.dragging = false;
    if (this.#finger >= 0) this.#letGo();
  }

  /** Shows the beginning, as for other content. */
  toStart(): void {
    this.stop();
    if (this.#content) this.#content.scrollX = this.#content.scrollY = 0;
  }

  protected override arrange(): void {
    super.arrange();
    const content = this.#content;

    // A position set before the content has come is kept; one beyond the end of what is there isn't.
    if (!content || this.#finger >= 0 || this.#gliding || !content.contentHeight || !content.contentWidth) return;
    if (this.policyY !== 'off' && content.scrollY > this.maxY) content.scrollY = this.maxY;
    if (this.policyX !== 'off' && content.scrollX > this.maxX) content.scrollX = this.maxX;
  }

  override onRemoved(): void {
    this.stop();
  }
}

defineKind('scroller', Scroller);
