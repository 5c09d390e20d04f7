import type { Group } from '#engine/Group';
import { ticker } from '#engine/clock';
import { Picture } from '#engine/Picture';
import { GlobalData } from '#core/GlobalData';
import { hasNearStrips, type MapRow } from './mapArt';

/** Two strips of this width follow one another for ever. */
const WIDTH = 869;
const BEYOND = 50;
/** Six pixels in a thirtieth of a second. */
const SPEED = (6 * 30) / 1000;

/** The land that passes by while the heroes of the idle battle walk on. */
export class WalkingLand {
  private readonly far: readonly [Picture, Picture];
  private readonly near: readonly [Picture, Picture];
  private stopWalk: (() => void) | null = null;

  constructor(
    private readonly land: Group,
    nearLand: Group,
  ) {
    this.far = this.pair(land, -132);
    this.near = this.pair(nearLand, 0);
    for (const one of this.near) one.visible = !GlobalData.isPad;
  }

  private pair(layer: Group, bottom: number): [Picture, Picture] {
    const strip = (x: number) => layer.addChildAt(Object.assign(new Picture(), { x, bottom }), 0);
    return [strip(0), strip(WIDTH)];
  }

  draw(map: MapRow): void {
    const near = hasNearStrips(map);
    this.far.forEach((one, at) => (one.source = `${map.map_no}_qian_${at + 1}_png`));
    this.near.forEach((one, at) => (one.source = near ? `${map.map_no}_jin_qian_${at + 1}_png` : ''));
  }

  start(): void {
    this.stopWalk ??= ticker.addStepper((ms) => {
      if (!this.land.stage) return;
      this.move(this.far, ms);
      this.move(this.near, ms);
    });
  }
  stop(): void {
    this.stopWalk?.();
    this.stopWalk = null;
  }

  private move([one, other]: readonly [Picture, Picture], ms: number): void {
    one.x -= SPEED * ms;
    other.x -= SPEED * ms;
    if (one.x <= -WIDTH - BEYOND) one.x = other.x + WIDTH;
    if (other.x <= -WIDTH - BEYOND) other.x = one.x + WIDTH;
  }

  dispose(): void {
    this.stop();
    for (const one of [...this.far, ...this.near]) one.parent?.removeChild(one);
  }
}
