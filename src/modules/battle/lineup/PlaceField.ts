import { App } from '#core/App';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Node, Point } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { GUIDE_MOVE } from './HeroHeadItem';
import { type HeroListVO, isHero } from './HeroListVO';

/** A finger that trembles still taps. */
const TREMBLE = 6;
/** Whom the tutorial lets the player move, from 0 on. */
const GUIDE_PLACE = 3;

interface Drag<Item> {
  item: Item;
  touchId: number;
  /** From the finger to the figure. */
  dx: number;
  dy: number;
  startX: number;
  startY: number;
  moved: boolean;
}

export interface FieldHooks<Item> {
  /** Somebody of one's own was tapped. */
  tapped(item: Item): void;
  /** Two places were exchanged. */
  changed(): void;
}

/** Six places whose heroes a finger takes out by a tap and moves about. */
export abstract class PlaceField<Item extends Node & { data: HeroListVO | null }> {
  /** By place: that is how they are saved. */
  readonly own: Item[] = [];
  private drag: Drag<Item> | null = null;
  private heard: Stage | null = null;

  constructor(
    protected readonly group: Group,
    protected readonly hooks: FieldHooks<Item>,
  ) {}

  /** Where an own place lies, counted from 0 on. */
  protected abstract pointOf(index: number): Point;
  /** Whoever is dragged below this is dropped at once. */
  protected readonly lowest: number = Infinity;
  /** He follows the finger from now on. */
  protected lift(item: Item): void {
    this.group.setChildIndex(item, this.group.numChildren - 1);
  }
  /** Shows whose place he would take; null for none. */
  protected aimAt(_item: Item | null): void {}
  /** He has a new place, but still stands where he was let go. */
  protected settle(_item: Item, _index: number): void {}

  protected add(item: Item): void {
    this.own.push(item);
    item.addEventListener(TouchEvent.BEGIN, this.onBegin, this);
  }

  private onBegin(event: TouchEvent): void {
    const item = event.currentTarget as Item;
    const { stage } = this.group;
    if (this.drag || !stage || !isHero(item.data)) return;
    if (App.GuideUtils.currGuideId === GUIDE_MOVE && this.own.indexOf(item) !== GUIDE_PLACE) return;
    const { stageX: startX, stageY: startY, touchId } = event;
    const at = this.group.stageToLocal(startX, startY);
    Tween.removeAll(item);
    this.drag = { item, touchId, dx: item.x - at.x, dy: item.y - at.y, startX, startY, moved: false };
    this.heard = stage;
    stage.addEventListener(TouchEvent.MOVE, this.onMove, this);
    stage.addEventListener(TouchEvent.END, this.onEnd, this);
  }

  private onMove(event: TouchEvent): void {
    const { touchId, stageX, stageY } = event;
    const { drag } = this;
    if (!drag || drag.touchId !== touchId) return;
    const { item } = drag;
    if (!drag.moved) {
      if (Math.hypot(stageX - drag.startX, stageY - drag.startY) < TREMBLE) return;
      drag.moved = true;
      this.lift(item);
    }
    const at = this.group.stageToLocal(stageX, stageY);
    item.x = at.x + drag.dx;
    item.y = at.y + drag.dy;
    const nearest = this.nearest(item);
    this.aimAt(nearest === item ? null : nearest);
    if (item.y > this.lowest) this.onEnd(event);
  }

  /** The first one wins a tie. */
  private nearest(item: Item): Item {
    const distance = (one: Item): number => {
      const { x, y } = this.pointOf(this.own.indexOf(one));
      return Math.hypot(x - item.x, y - item.y);
    };
    return this.own.reduce((best, one) => (distance(one) < distance(best) ? one : best));
  }

  private onEnd({ touchId }: TouchEvent): void {
    const { drag } = this;
    if (!drag || drag.touchId !== touchId) return;
    const { item, moved } = drag;
    this.letGo();
    if (moved) this.drop(item, this.nearest(item));
    else if (App.GuideUtils.currGuideId !== GUIDE_MOVE) {
      App.SoundManager.playEffect('common_1_mp3');
      this.hooks.tapped(item);
    }
  }

  protected drop(item: Item, other: Item): void {
    this.exchange(item, other);
    this.hooks.changed();
  }

  protected exchange(item: Item, other: Item): void {
    const [from, to] = [this.own.indexOf(item), this.own.indexOf(other)];
    this.own[from] = other;
    this.own[to] = item;
    for (const one of new Set([item, other])) {
      const index = this.own.indexOf(one);
      this.settle(one, index);
      const { x, y } = this.pointOf(index);
      Tween.of(one).to({ x, y }, 140, Ease.quadOut);
    }
  }

  protected letGo(): void {
    this.drag = null;
    this.aimAt(null);
    this.heard?.removeEventListener(TouchEvent.MOVE, this.onMove, this);
    this.heard?.removeEventListener(TouchEvent.END, this.onEnd, this);
    this.heard = null;
  }
}
