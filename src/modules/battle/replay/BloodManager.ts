/*
 * Takes items from a pool, places them over a fighter's head and sets them going. The item itself
 * calls playEnd when its tween is over, which empties it and puts it back for the next number.
 */
import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BloodTypeCons } from '#data/enums';
import type { BaseDisplay } from './BaseDisplay';
import './BloodItem';
import type { BloodItem } from './BloodItem';
import { isRightSide } from './report';

/** Numbers of effects start lower than those of blows. */
const LOWER = 30;

/** Lets numbers and signs rise from fighters. */
export class BloodManager extends BaseClass {
  createBloodItem(role: BaseDisplay, dir: number, value: number, kind: number, low = false): void {
    const layer = App.BattleManager.bloodLayer;
    if (!layer) return;
    const item = ObjectPool.pop<BloodItem>('BloodItem');
    const isBlow = kind === BloodTypeCons.PUTONG || kind === BloodTypeCons.KEZHI;
    // playEnd is handed over unbound, so it must not use this. inSight below needs the type and
    // width that init sets.
    item.init(dir, value, kind, this.playEnd);
    item.x = item.inSight(role.x + (isBlow ? (isRightSide(role.place) ? -10 : 10) : 0));
    item.y = role.y - role.roleH * role.roleScale + (low ? LOWER : 0);
    layer.addChild(item);
    item.play();
  }

  playEnd(item: BloodItem): void {
    item.dispose();
    ObjectPool.push(item);
  }
}
defineClass('BloodManager', BloodManager);
