/*
 * Sets out twelve hero bodies in one group: places 1 to 6 go to the base class as the player's
 * own, 7 to 12 to enemies, which take no touch. During a move, lift leaves a mark at the hero's
 * home, aimAt shows an effect on the place aimed at, and letGo takes the mark away. restack draws
 * bodies in order of home height, and dispose ends the move before it empties both lists.
 */
import { effects } from '#core/effects';
import { UIEffect } from '#core/UIEffect';
import { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Point } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { HeroBodyItem, placeOf } from './HeroBodyItem';
import { type FieldHooks, PlaceField } from './PlaceField';

function markAt({ place, home }: HeroBodyItem): Component {
  const mark = Object.assign(new Component('LineupMarkSkin'), { x: home.x, y: home.y, originX: 75, originY: 31 });
  mark.takesTouch = mark.childrenTakeTouch = false;
  (mark as Component & { placeTxt?: Label }).placeTxt!.text = String(place);
  return mark;
}

/** The field of the editor: twelve places. The player moves heroes about on six of them. */
export class LineupField extends PlaceField<HeroBodyItem> {
  readonly enemies: HeroBodyItem[] = [];
  private aim: HeroBodyItem | null = null;
  private aimEff: UIEffect | null = null;
  /** Keeps the place of the hero who is moved. */
  private mark: Component | null = null;

  constructor(group: Group, hooks: FieldHooks<HeroBodyItem>) {
    super(group, hooks);
    for (let place = 1; place <= 12; place += 1) {
      const item = group.addChild(new HeroBodyItem(place));
      if (place > 6) {
        this.enemies.push(item);
        item.takesTouch = false;
      } else {
        this.add(item);
        item.hide();
      }
    }
    this.restack();
  }

  protected pointOf(index: number): Point {
    // Indexes start at 0 and places at 1, so index 5 is place 6; settle makes the same shift.
    return placeOf(index + 1);
  }

  /** Whoever stands lower stands in front. */
  restack(): void {
    // The sort works on a joined copy, so own and enemies keep their order.
    [...this.own, ...this.enemies]
      .sort((a, b) => a.home.y - b.home.y)
      .forEach((item, at) => this.group.setChildIndex(item, at));
  }

  protected override lift(item: HeroBodyItem): void {
    super.lift(item);
    item.move();
    this.mark = this.group.addChildAt(markAt(item), 0);
  }

  protected override aimAt(aim: HeroBodyItem | null): void {
    // The same aim again changes nothing, so its effect isn't shown anew.
    if (aim === this.aim) return;
    this.aim?.showAim(false);
    this.aim = aim;
    if (!aim) {
      this.dropEffect();
      return;
    }
    aim.showAim(true);
    // One effect passes from hero to hero; only an empty aim disposes of it.
    aim.showEff((this.aimEff ??= new UIEffect(effects.comeIn, -1)));
  }
  private dropEffect(): void {
    this.aimEff?.dispose();
    this.aimEff = null;
  }

  protected override settle(item: HeroBodyItem, index: number): void {
    // The position is put back after updatePos, so the hero changes place without jumping on
    // screen.
    const { x, y } = item;
    item.updatePos(index + 1);
    item.x = x;
    item.y = y;
  }

  protected override letGo(): void {
    super.letGo();
    // dispose also comes through here, perhaps with no mark.
    if (this.mark) this.group.removeChild(this.mark);
    this.mark = null;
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
