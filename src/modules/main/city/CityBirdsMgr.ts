import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { after, cancel } from '#engine/clock';
import type { Box } from '#engine/Node';

type Place = readonly [x: number, y: number];

const POINTS = 343;
const SPREAD = 0.2 * POINTS;
const REST = 5000;

/** Down from the left, up again to the right. */
const path: Place[] = Array.from({ length: POINTS }, (_, point) => {
  const t = Math.min(point, POINTS - 2) / (POINTS - 2);
  const curve = (from: number, by: number, to: number): number =>
    Math.round((1 - t) ** 2 * from + 2 * t * (1 - t) * by + t ** 2 * to);
  return [curve(-68, 228, 720), curve(-50, 374, -100)];
});

/** Each bird's place in the flock, its size, and how it leaves its place as they fly on. */
const flock: { at: Place; scale: number; drift: Place }[] = [
  { at: [0, 0], scale: 0.6, drift: [0, -0.5] },
  { at: [100, 20], scale: 0.5, drift: [0, -0.5] },
  { at: [50, 40], scale: 0.4, drift: [0, 0] },
  { at: [40, 60], scale: 0.4, drift: [-0.4, 0] },
  { at: [110, 50], scale: 0.3, drift: [-0.6, 0.2] },
];

/** A flock that crosses the town's sky from time to time. */
export class CityBirdsMgr extends BaseClass {
  birds: DragonBonesTool[] = [];
  private point = 0;
  private sky: Box | null = null;
  private waiting = 0;

  addBird(sky: Box): void {
    this.sky = sky;
    if (!this.birds.length)
      this.birds = flock.map(({ scale }) => {
        const bird = new DragonBonesTool('citybird', 'animation');
        bird.takesTouch = false;
        bird.x = bird.y = -100;
        bird.scaleX = bird.scaleY = scale;
        return bird;
      });
    this.point = 0;
    this.startLater(2000);
  }

  private startLater(ms: number): void {
    cancel(this.waiting);
    this.waiting = after(ms, () => this.start());
  }

  start(): void {
    cancel(this.waiting);
    if (!this.sky) return;
    for (const bird of this.birds) {
      bird.play();
      this.sky.addChild(bird);
    }
    App.TimerManager.doFrame(1, 0, this.fly, this);
  }

  /** The flock stays in mid-flight, and flies on from there. */
  stop(): void {
    cancel(this.waiting);
    for (const bird of this.birds) {
      bird.stop();
      bird.parent?.removeChild(bird);
    }
    App.TimerManager.remove(this.fly, this);
  }

  private fly(): void {
    const [x, y] = path[this.point] as Place;
    const far = Math.max(0, this.point - SPREAD);
    this.birds.forEach((bird, number) => {
      const { at, drift } = flock[number] as (typeof flock)[number];
      bird.x = x + at[0] + far * drift[0];
      bird.y = y + at[1] + far * drift[1];
    });
    this.point += 1;
    if (this.point < POINTS) return;
    this.point = 0;
    this.stop();
    this.startLater(REST);
  }
}
defineClass('CityBirdsMgr', CityBirdsMgr);
