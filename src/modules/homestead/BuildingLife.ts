import { effects } from '#core/effects';
import { UIEffect } from '#core/UIEffect';
import { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import { groupOf, stageOf } from './looks';
import type { Building } from './replies';

/** What lives around a building, and where in its picture, by the thousands of the kinds. */
const life: Record<number, readonly [name: string, x: number, y: number, scale: number][]> = {
  1: [
    [effects.butterflies, 132, 150, 0.8],
    [effects.smallGlitter, 520, 166, 0.5],
  ],
  2: [[effects.butterflies, 330, 96, 0.7]],
  3: [[effects.sparks, 400, 120, 1]],
  4: [[effects.dust, 190, 208, 0.8]],
  5: [
    [effects.snow, 150, 110, 1],
    [effects.snow, 438, 110, 1],
  ],
  7: [[effects.sparks, 300, 84, 1.1]],
};
const FARM = 2;
/** The windmill's hub, and how large its sails are: a small farm has a small one. */
const hubs = [
  { x: 512, y: 116, scaleX: 0.9, scaleY: 0.9 },
  { x: 512, y: 103, scaleX: 1.06, scaleY: 1.06 },
];
const TURN = 14_000;

/** All that moves in a building's picture. */
export class BuildingLife extends Group {
  private living: UIEffect[] = [];
  private group = 0;
  private readonly sails = Object.assign(new Picture(), {
    ...{ source: 'homestead_json.sails', width: 120, height: 120, originX: 60, originY: 60 },
  });

  constructor() {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
  }

  /** Where nothing is built, nothing lives. */
  show({ a, b: kind, c: level }: Building): void {
    const group = a ? groupOf(kind) : 0;
    if (group !== this.group) this.clear();
    if (group === FARM) {
      Object.assign(this.sails, hubs[stageOf(level) === 1 ? 0 : 1]);
      this.addChild(this.sails);
      if (!Tween.has(this.sails)) Tween.of(this.sails, { loop: true }).to({ rotation: 360 }, TURN).set({ rotation: 0 });
    }
    if (group === this.group) return;
    this.group = group;
    for (const [name, x, y, scale] of life[group] ?? []) {
      const effect = Object.assign(new UIEffect(name), { x, y, scaleX: scale, scaleY: scale });
      this.living.push(effect);
      this.addChild(effect);
    }
  }

  clear(): void {
    Tween.removeAll(this.sails);
    for (const one of this.living) one.dispose();
    this.living = [];
    this.group = 0;
    this.removeChildren();
  }
}
