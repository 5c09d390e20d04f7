import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';
import { floorsAround } from './floors';
import type { Storey } from './Storey';
import { TowerItem } from './TowerItem';
import { TowerItemfrist } from './TowerItemfrist';
import type { TowerMainView } from './TowerMainView';

const HEIGHT = 224;
/** What the lowest storey stands on. */
const GROUND = 110;
const WALL = 1026;
/** The player's bar covers this much of the top. */
const BAR = 92;
/** From here on the top is in sight. */
const NEAR_TOP = 847;
const CLIMB = 700;

/** The storeys around the player's own, between the walls. */
export class TowerStack {
  private floors: Storey[] = [];
  private height = 0;

  constructor(
    private readonly view: TowerMainView,
    private readonly choose: (scene: number) => void,
  ) {}

  /** How far the eye can go down. */
  private get lowest(): number {
    return Math.max(0, this.height - this.view.floorSco.height);
  }

  draw(now: number): void {
    this.clear();
    const [lowest, highest] = floorsAround(now);
    let y = 0;
    for (let floor = highest; floor >= lowest; floor -= 1) {
      const storey = floor === lowest ? new TowerItemfrist() : new TowerItem();
      storey.setData(floor, now);
      storey.callBack = this.choose;
      storey.y = y;
      this.view.floorC.addChild(storey);
      this.floors.push(storey);
      y += floor === lowest ? HEIGHT + GROUND : HEIGHT;
    }
    for (let piece = 1; piece <= Math.ceil(y / WALL); piece += 1) {
      const wall = new Component('TowerLeftWall');
      wall.y = Math.floor(y - piece * WALL - GROUND) + piece;
      this.view.wallC.addChild(wall);
    }
    this.view.floorC.y = this.view.wallC.y = BAR;
    this.height = y + BAR;
    this.place(now, highest - Math.max(lowest, now) + 1);
  }

  /** `above`: how many of the storeys are still to be won. */
  private place(now: number, above: number): void {
    const { listC, floorSco } = this.view;
    Tween.removeAll(listC);
    floorSco.stop();
    const toBottom = (): void => void (listC.scrollY = this.lowest);
    if (now >= NEAR_TOP) listC.scrollY = 0;
    else if (now > 1) listC.scrollY = (above - 5) * HEIGHT + 160 + BAR;
    else {
      toBottom();
      // Its height may still have to be found.
      for (const ms of [50, 150]) this.view.later(ms, toBottom);
    }
  }

  /** One storey was won: the eye goes up with the player. */
  climb(now: number): void {
    const { listC } = this.view;
    const from = listC.scrollY + HEIGHT;
    this.draw(now);
    const to = listC.scrollY;
    listC.scrollY = Math.min(from, Math.max(to, this.lowest));
    Tween.of(listC).to({ scrollY: to }, CLIMB, Ease.sineOut);
  }

  clear(): void {
    Tween.removeAll(this.view.listC);
    for (const storey of this.floors.splice(0)) storey.dispose();
    this.view.wallC.removeChildren();
  }
}
