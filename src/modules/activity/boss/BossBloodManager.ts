import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BloodTypeCons } from '#data/enums';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import './BossBloodItem';
import type { BossBloodItem } from './BossBloodItem';

/** Whoever is struck. */
export interface Struck extends Node {
  getBeAttackHeight(): number;
}

/** Places the numbers above an event's boss. */
export class BossBloodManager extends BaseClass {
  createBloodItem(
    target: Struck | null,
    direction: number,
    value: number,
    kind: number,
    parent: Group | null,
  ): BossBloodItem | null {
    if (!target || !parent) return null;
    const item = ObjectPool.pop<BossBloodItem>('BossBloodItem');
    parent.addChild(item);
    item.init(target, direction, value, kind, (one) => this.playEnd(one));
    item.x = target.x + (kind === BloodTypeCons.BAOJI ? 0 : 10);
    item.y = target.y - target.getBeAttackHeight() * target.scaleY - 30;
    item.play();
    return item;
  }

  playEnd(item: BossBloodItem): void {
    ObjectPool.giveBack(item);
  }
}
defineClass('BossBloodManager', BossBloodManager);
