/*
 * Draws a hero's cell with its stars, element and points. The second class differs only in
 * `pointsOf`, which `dataChanged` calls when the entry brings no points of its own.
 */
import { ItemRendererBase } from '#core/ComponentBase';
import { defineClass } from '#core/classes';
import { playCellEffect } from '#core/viewTweens';
import { BaseBillustratedPointList, BaseRoleList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { HeroCollectHeroCellSkin } from './BonusSkins';
import type { PointsEntry } from './HeroCollectProxy';

/**
 * An entry without a hero is allowed, and leaves an empty frame.
 */
type Entry = Omit<PointsEntry, 'roleId'> & { roleId?: number };

/** The first stars that bring points. */
const FIRST = 5;
const pointsAt = (star: number): number => BaseBillustratedPointList.GetChipNum(star);

export interface HeroCollectHeroCellItem extends Parts<typeof HeroCollectHeroCellSkin> {}

/** A hero and the points that its new stars bring. */
export class HeroCollectHeroCellItem extends ItemRendererBase<Entry> {
  constructor() {
    super('HeroCollectHeroCellSkin');
    this.addEventListener(TouchEvent.BEGIN, () => playCellEffect(this));
  }

  protected override dataChanged(): void {
    const { roleId, star, chipNum = 0 } = this.data;
    // Comes before the check of the role, so that a reused cell doesn't keep its former hero when
    // there is none to draw.
    this.clear();
    const role = roleId ? BaseRoleList.getInfo(roleId) : undefined;
    if (!role) return;
    this.icon.source = role.role_no;
    this.star.source = `base-H${star}`;
    this.element.source = `base-zy${role.role_element}`;
    // Frames go up to 6 here: an element of 7 would get frame 6 too.
    this.gridImg.source = `base-cellNormal${Math.min(role.role_element, 6)}`;
    // Points sent with the entry go first; 0 or none means that the table is asked.
    this.numTxt.text = `+${chipNum > 0 ? chipNum : this.pointsOf(star)}`;
  }

  protected pointsOf(star: number): number {
    return pointsAt(star);
  }

  private clear(): void {
    this.icon.source = this.star.source = this.element.source = this.levelTxt.text = this.numTxt.text = '';
    this.gridImg.source = 'base_kuang';
  }

  override dispose(): void {
    super.dispose();
    this.clear();
  }
}

/** The same with the points of all stars up to the hero's. */
export class HeroCollectHeroCellItem2 extends HeroCollectHeroCellItem {
  protected override pointsOf(star: number): number {
    let sum = 0;
    // Both ends count: 7 stars add the points of 5, 6 and 7, while 4 stars give 0.
    for (let one = FIRST; one <= star; one += 1) sum += pointsAt(one);
    return sum;
  }
}
defineClass('HeroCollectHeroCellItem', HeroCollectHeroCellItem);
defineClass('HeroCollectHeroCellItem2', HeroCollectHeroCellItem2);
