import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { clock } from '#engine/clock';
import type { Box } from '#engine/Node';
import { Leaf } from '#modules/battle/api';

const MOST = 20;
const PAUSE = 1000;
const MAP_WIDTH = 1920;

/** By size in tenths: the smaller a leaf, the faster. */
const speeds: Record<number, number> = { 9: 3, 8: 3, 7: 4, 6: 5, 5: 6, 4: 7, 3: 8, 2: 8 };

/** Leaves that drift over the town. */
export class CityLeafMgr extends BaseClass {
  leaves: Leaf[] = [];
  private last = 0;
  private place: Box | null = null;

  init(place: Box): void {
    this.place = place;
    this.last = clock.now();
    this.start();
  }

  start(): void {
    if (!this.place) return;
    for (const leaf of this.leaves) this.place.addChild(leaf);
    App.TimerManager.doFrame(1, 0, this.drift, this);
  }

  stop(): void {
    App.TimerManager.remove(this.drift, this);
    for (const leaf of this.leaves) leaf.parent?.removeChild(leaf);
  }

  private static height(): number {
    return App.MathUtils.random(200, 1000);
  }

  private grow(): void {
    const leaf = new Leaf('ui_scene30');
    const size = App.MathUtils.random(2, 9);
    leaf.y = CityLeafMgr.height();
    leaf.setScale(size / 10);
    leaf.speedX = speeds[size] ?? 3;
    leaf.speedY = App.MathUtils.random(5, 20) / 10;
    this.leaves.push(leaf);
    this.place?.addChild(leaf);
  }

  private drift(): void {
    if (this.leaves.length < MOST && clock.now() - this.last > PAUSE) {
      this.last = clock.now();
      this.grow();
      this.grow();
    }
    for (const leaf of this.leaves) {
      leaf.x += leaf.speedX;
      leaf.y += leaf.speedY;
      if (leaf.x <= MAP_WIDTH) continue;
      leaf.x = 0;
      leaf.y = CityLeafMgr.height();
    }
  }
}
defineClass('CityLeafMgr', CityLeafMgr);
