import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ObjectPool } from '#core/ObjectPool';
import { ResType } from '#data/enums';
import type { Node, Point } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { MainUIUtil } from './MainUIUtil';

const COPIES = 20;
/** Below its target from the start, or above it: on the screen it has as good as arrived. */
type Way = 'up' | 'down';

interface Flight {
  thing: Node;
  from: Point;
  to: Point;
  way: Way;
  /** The part of the way that it covers in one pass of the timers. */
  speed: number;
  done: number;
  /** How far it flutters to the sides. */
  flutter: number;
  end(): void;
}

/** What rains up to its counter: its picture, and how fast its slowest copies are. */
const showers: Readonly<Record<number, { source: string; slowest: number; spread: boolean; flutter: number }>> = {
  [ResType.Gold]: { source: 'base_icon1', slowest: 0.9, spread: false, flutter: 26 },
  [ResType.Diamond]: { source: 'base_icon2', slowest: 0.7, spread: true, flutter: 12 },
  [ResType.Exp]: { source: 'base_icon3', slowest: 0.7, spread: true, flutter: 12 },
};
const cellSpeeds = [1.1, 0.7, 0.8, 0.9];

/** Sends rewards from their cells to the main screen's counters and buttons. */
export class PropFly extends BaseClass {
  private flights: Flight[] = [];

  reset(): void {
    this.endFly();
    for (const flight of this.flights) flight.end();
    this.flights = [];
  }

  /** Gold, diamonds and experience leave their cells behind and take them from the list; all other cells fly themselves. */
  startFly(cells: PrizeCell[]): void {
    const { bagBtn, heroBtn } = MainUIUtil.getMainView() ?? {};
    const { goldGroup, diamondGroup, headImg } = MainUIUtil.getTopHeadPanel() ?? {};
    if (!bagBtn || !heroBtn || !goldGroup || !diamondGroup || !headImg) return;
    const counters: Record<number, Node> = {
      [ResType.Gold]: goldGroup,
      [ResType.Diamond]: diamondGroup,
      [ResType.Exp]: headImg,
    };
    // All places first: the cells that stay close up when others leave.
    const shown = cells.filter((cell) => cell.parent).map((cell) => ({ cell, from: cell.localToStage(0, 0) }));
    let count = 0;
    for (const { cell, from } of shown) {
      const kind = cell.vo?.type ?? 0;
      cell.takesTouch = cell.childrenTakeTouch = false;
      const counter = counters[kind];
      if (counter) {
        cells.splice(cells.indexOf(cell), 1);
        this.shower(kind, from, counter.localToStage(0, 0));
        continue;
      }
      count += 1;
      const target = kind === ResType.Hero || kind === ResType.SkinCard ? heroBtn : bagBtn;
      App.StageUtils.getStage().addChild(cell);
      this.fly(cell, from, target.localToStage(0, 0), 'down', cellSpeeds[count % 4] ?? 1, 0, () =>
        ObjectPool.giveBack(cell),
      );
    }
    if (this.flights.length) App.TimerManager.doFrame(1, 0, this.move, this);
  }

  private shower(kind: number, from: Point, to: Point): void {
    const shower = showers[kind];
    if (!shower) return;
    const scatter = (): number => (shower.spread ? App.MathUtils.random(-50, 100) : 0);
    for (let copy = 1; copy <= COPIES; copy += 1) {
      const picture = ObjectPool.pop<Picture>('Picture');
      Object.assign(picture, { source: shower.source, takesTouch: false, scaleX: 1, scaleY: 1 });
      LayerManager.UI_Tips.addChild(picture);
      const start = { x: from.x + scatter(), y: from.y + scatter() };
      const speed = shower.slowest + 0.1 * ((copy + 4) % 5);
      const side = copy % 2 ? 1 : -1;
      this.fly(picture, start, to, 'up', speed, side * shower.flutter, () => {
        picture.parent?.removeChild(picture);
        picture.source = '';
        ObjectPool.push(Object.assign(picture, { takesTouch: true }));
      });
    }
  }

  private fly(thing: Node, from: Point, to: Point, way: Way, speed: number, flutter: number, end: () => void): void {
    thing.x = from.x;
    thing.y = from.y;
    this.flights.push({ thing, from, to, way, speed: speed / 100, done: 0, flutter, end });
  }

  private move(): void {
    this.flights = this.flights.filter((flight) => {
      const { thing, from, to, way, flutter } = flight;
      flight.done += flight.speed;
      const isPast = way === 'up' ? from.y <= to.y : from.y >= to.y;
      if (isPast || flight.done >= 1) {
        flight.end();
        return false;
      }
      const { done } = flight;
      thing.x = from.x + (to.x - from.x) * done + flutter * Math.sin(done * 12) * (1 - done);
      thing.y = from.y + (to.y - from.y) * done;
      return true;
    });
    if (!this.flights.length) this.endFly();
  }

  /** What is in the air stays there. */
  endFly(): void {
    App.TimerManager.remove(this.move, this);
  }
}
defineClass('PropFly', PropFly);
