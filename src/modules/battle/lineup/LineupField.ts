import { App } from '#core/App';
import { UIEffect } from '#core/UIEffect';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Stage } from '#engine/Stage';
import { Tween } from '#engine/Tween';
import { TouchEvent } from '#engine/touch';
import { HeroBodyItem, placeOf } from './HeroBodyItem';
import { GUIDE_MOVE } from './HeroHeadItem';
import { isHero } from './HeroListVO';

/** A finger that trembles still taps. */
const TREMBLE = 6;
/** Whom the tutorial lets the player move. */
const GUIDE_PLACE = 4;

interface Drag {
  item: HeroBodyItem;
  touchId: number;
  /** From the finger to the figure. */
  dx: number;
  dy: number;
  startX: number;
  startY: number;
  moved: boolean;
}

interface Hooks {
  /** Somebody of one's own was tapped. */
  tapped(item: HeroBodyItem): void;
  /** Two places were exchanged. */
  changed(): void;
}

function markAt({ place, home }: HeroBodyItem): Component {
  const mark = Object.assign(new Component('LineupMarkSkin'), { x: home.x, y: home.y, originX: 75, originY: 31 });
  mark.takesTouch = mark.childrenTakeTouch = false;
  (mark as Component & { placeTxt?: Label }).placeTxt!.text = String(place);
  return mark;
}

/** The field of the editor: twelve places, of which the player moves his own six about. */
export class LineupField {
  readonly own: HeroBodyItem[] = [];
  readonly enemies: HeroBodyItem[] = [];
  private drag: Drag | null = null;
  private heard: Stage | null = null;
  private aim: HeroBodyItem | null = null;
  private aimEff: UIEffect | null = null;
  /** Keeps the place of him who is moved. */
  private mark: Component | null = null;

  constructor(
    private readonly group: Group,
    private readonly hooks: Hooks,
  ) {
    for (let place = 1; place <= 12; place += 1) {
      const item = group.addChild(new HeroBodyItem(place));
      (place > 6 ? this.enemies : this.own).push(item);
      if (place > 6) item.takesTouch = false;
      else {
        item.hide();
        item.addEventListener(TouchEvent.BEGIN, this.onBegin, this);
      }
    }
    this.restack();
  }

  /** Who stands lower stands in front. */
  restack(): void {
    [...this.own, ...this.enemies]
      .sort((a, b) => a.home.y - b.home.y)
      .forEach((item, at) => this.group.setChildIndex(item, at));
  }

  private onBegin(event: TouchEvent): void {
    const item = event.currentTarget as HeroBodyItem;
    const { stage } = this.group;
    if (this.drag || !stage || !isHero(item.data)) return;
    if (App.GuideUtils.currGuideId === GUIDE_MOVE && item.place !== GUIDE_PLACE) return;
    const { stageX: startX, stageY: startY, touchId } = event;
    const at = this.group.stageToLocal(startX, startY);
    Tween.removeAll(item);
    this.drag = { item, touchId, dx: item.x - at.x, dy: item.y - at.y, startX, startY, moved: false };
    this.heard = stage;
    stage.addEventListener(TouchEvent.MOVE, this.onMove, this);
    stage.addEventListener(TouchEvent.END, this.onEnd, this);
  }

  private onMove({ touchId, stageX, stageY }: TouchEvent): void {
    const { drag } = this;
    if (!drag || drag.touchId !== touchId) return;
    const { item } = drag;
    if (!drag.moved) {
      if (Math.hypot(stageX - drag.startX, stageY - drag.startY) < TREMBLE) return;
      drag.moved = true;
      this.group.setChildIndex(item, this.group.numChildren - 1);
      item.move();
      this.mark = this.group.addChildAt(markAt(item), 0);
    }
    const at = this.group.stageToLocal(stageX, stageY);
    item.x = at.x + drag.dx;
    item.y = at.y + drag.dy;
    this.aimAt(this.nearest(item));
  }

  private nearest(item: HeroBodyItem): HeroBodyItem {
    const distance = (one: HeroBodyItem): number => {
      const { x, y } = placeOf(one.place);
      return Math.hypot(x - item.x, y - item.y);
    };
    return this.own.reduce((best, one) => (distance(one) < distance(best) ? one : best));
  }

  /** Shows where he would go. */
  private aimAt(item: HeroBodyItem | null): void {
    const aim = item === this.drag?.item ? null : item;
    if (aim === this.aim) return;
    this.aim?.showAim(false);
    this.aim = aim;
    if (!aim) {
      this.dropEffect();
      return;
    }
    aim.showAim(true);
    aim.showEff((this.aimEff ??= new UIEffect('ui_1149', -1)));
  }
  private dropEffect(): void {
    this.aimEff?.dispose();
    this.aimEff = null;
  }

  private onEnd({ touchId }: TouchEvent): void {
    const { drag } = this;
    if (!drag || drag.touchId !== touchId) return;
    const { item, moved } = drag;
    const to = moved ? this.nearest(item) : item;
    this.aimAt(null);
    this.letGo();
    if (!moved) {
      if (App.GuideUtils.currGuideId === GUIDE_MOVE) return;
      App.SoundManager.playEffect('common_1_mp3');
      this.hooks.tapped(item);
      return;
    }
    this.exchange(item, to);
    this.restack();
    this.hooks.changed();
  }

  /** The places go with the order of the list, which is what is saved. */
  private exchange(item: HeroBodyItem, other: HeroBodyItem): void {
    const [from, to] = [this.own.indexOf(item), this.own.indexOf(other)];
    this.own[from] = other;
    this.own[to] = item;
    for (const one of new Set([item, other])) {
      const { x, y } = one;
      one.updatePos(this.own.indexOf(one) + 1);
      one.x = x;
      one.y = y;
      Tween.of(one).to({ x: one.home.x, y: one.home.y }, 140, Ease.quadOut);
    }
  }

  private letGo(): void {
    this.drag = null;
    if (this.mark) this.group.removeChild(this.mark);
    this.mark = null;
    this.heard?.removeEventListener(TouchEvent.MOVE, this.onMove, this);
    this.heard?.removeEventListener(TouchEvent.END, this.onEnd, this);
    this.heard = null;
  }

  dispose(): void {
    this.letGo();
    this.dropEffect();
    for (const item of [...this.own, ...this.enemies]) {
      Tween.removeAll(item);
      item.removeAllListeners();
      item.dispose();
    }
    this.own.length = this.enemies.length = 0;
  }
}
