import { UIEffect } from '#core/UIEffect';
import type { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';

const CLOUD = { y: 100, width: 220, time: 30_000 };
const BACK_WIDTH = 870;

/** What moves in an area of its own: its cloud, and the lights over its land. */
export class MapLife {
  private effects: UIEffect[] = [];
  private cloud: Picture | null = null;

  constructor(
    private readonly back: Group,
    private readonly land: Group,
  ) {}

  draw(area: string): void {
    this.dispose();
    if (area !== 'map_05') return;
    this.cloud = this.back.addChild(Object.assign(new Picture(), { source: 'map_obj_1_png', y: CLOUD.y }));
    Tween.of(this.cloud, { loop: true }).set({ x: -CLOUD.width }).to({ x: BACK_WIDTH }, CLOUD.time);
    this.light(this.land, 'ui_scene14', 533, 346);
    this.light(this.land, 'ui_scene13', 300, 620);
    this.light(this.back, 'ui_scene12', 572, 405);
  }

  private light(layer: Group, name: string, x: number, y: number): void {
    this.effects.push(layer.addChild(Object.assign(new UIEffect(name, -1), { x, y })));
  }

  dispose(): void {
    Tween.removeAll(this.cloud);
    this.cloud?.parent?.removeChild(this.cloud);
    this.cloud = null;
    for (const one of this.effects.splice(0)) one.dispose();
  }
}
