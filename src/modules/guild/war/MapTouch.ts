import { App } from '#core/App';
import type { Cleanup } from '#core/Cleanup';
import { mapSize } from './warPlaces';
import type { Group } from '#engine/Group';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';

interface Point {
  x: number;
  y: number;
}
const SCREEN = 640;
/** A pinch changes the scale by a tenth of what the fingers do. */
const SLOWNESS = 10;

/** Drags the war's map by one finger, and zooms it by two. */
export class MapTouch {
  /** 1, or less on tablets. */
  currMaxScale = 1;
  currMapScale = 1;
  /** The last place of each finger, and the fingers in the order in which they came. */
  readonly touchPoints = { names: [] as number[], points: new Map<number, Point>() };
  /** Between two fingers, as the second one came. */
  distance = 0;
  /** A pinch is under way. */
  scaleState = false;
  /** A drag is under way, so far from the map's own place. */
  _touchStatus = false;
  _distance: Point = { x: 0, y: 0 };

  constructor(private readonly map: Group) {}

  /** Fingers that are down. */
  get touchCon(): number {
    return this.touchPoints.names.length;
  }
  get isTwoFingered(): boolean {
    return this.scaleState || this.touchCon > 1;
  }

  private get height(): number {
    return App.StageUtils.getMaxHeight();
  }
  /** The map is at least as high as the screen. */
  get least(): number {
    return this.height / mapSize.height;
  }

  listen(whileOpen: Cleanup): void {
    const stage = App.StageUtils.getStage();
    whileOpen.hear(this.map, TouchEvent.BEGIN, this.beginDrag, this);
    whileOpen.hear(this.map, TouchEvent.END, this.endDrag, this);
    whileOpen.hear(stage, TouchEvent.BEGIN, this.begin, this);
    whileOpen.hear(stage, TouchEvent.MOVE, this.move, this);
    whileOpen.hear(stage, TouchEvent.END, this.end, this);
  }

  private beginDrag({ stageX, stageY }: TouchEvent): void {
    // The stage hears of this finger after the map.
    if (this.scaleState || this.touchCon > 0) return;
    this._touchStatus = true;
    this._distance = { x: stageX - this.map.x, y: stageY - this.map.y };
  }
  private endDrag(): void {
    if (!this.scaleState) this._touchStatus = false;
  }

  private begin({ touchId, stageX, stageY }: TouchEvent): void {
    const { names, points } = this.touchPoints;
    if (!points.has(touchId)) names.push(touchId);
    points.set(touchId, { x: stageX, y: stageY });
    if (this.touchCon === 2) this.distance = this.between();
  }

  private between(): number {
    const { names, points } = this.touchPoints;
    const [one, other] = names.slice(-2).map((name) => points.get(name));
    return one && other ? Math.hypot(one.x - other.x, one.y - other.y) : 0;
  }

  private move({ touchId, stageX, stageY }: TouchEvent): void {
    const { points } = this.touchPoints;
    if (points.has(touchId)) points.set(touchId, { x: stageX, y: stageY });
    if (this.touchCon === 2) this.pinch();
    else if (this._touchStatus && !this.scaleState) {
      Tween.removeAll(this.map);
      this.place(stageX - this._distance.x, stageY - this._distance.y);
    }
  }

  private pinch(): void {
    this.scaleState = true;
    const scale = (this.currMapScale * (SLOWNESS - 1 + this.between() / this.distance)) / SLOWNESS;
    if (Number.isNaN(scale) || scale < 0) {
      App.DebugUtils.showLog(`newdistance error:${scale}`);
      this.clear();
      return;
    }
    Tween.removeAll(this.map);
    this.zoom(scale);
  }

  private end({ touchId }: TouchEvent): void {
    const { names, points } = this.touchPoints;
    points.delete(touchId);
    if (names.includes(touchId)) names.splice(names.indexOf(touchId), 1);
    if (!this.touchCon) this.clear();
  }

  /** At once, within what is allowed. */
  zoom(scale: number): void {
    this.currMapScale = Math.min(this.currMaxScale, Math.max(this.least, scale));
    Object.assign(this.map, { scaleX: this.currMapScale, scaleY: this.currMapScale });
    this.place(this.map.x, this.map.y);
  }

  /** No edge of the map comes into view. */
  private place(x: number, y: number): void {
    const { map, height } = this;
    const free = (size: number, screen: number): number => Math.max(0, (size * map.scaleX - screen) / 2);
    const within = (at: number, middle: number, most: number): number =>
      Math.min(middle + most, Math.max(middle - most, at));
    map.x = within(x, SCREEN / 2, free(mapSize.width, SCREEN));
    map.y = within(y, height / 2, free(mapSize.height, height));
  }

  clear(): void {
    this.touchPoints.names.length = 0;
    this.touchPoints.points.clear();
    this.scaleState = this._touchStatus = false;
  }
}
