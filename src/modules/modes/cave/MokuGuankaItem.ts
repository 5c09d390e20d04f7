import { Lights } from '#ui/cells/Lights';
import { effects } from '#core/effects';
import { Cleanup } from '#core/Cleanup';
import { defineClass } from '#core/classes';
import { GuardedJSON } from '#data/GuardedJSON';
import type { Info } from '#data/tables';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { MokuPoinTypeCons as Kind } from './cavePlans';
import type { MokuGuankaItemSkin } from './CaveMapSkins';
import { MokuUtil } from './MokuUtil';

/** How a point stands. */
export const [OPEN, PASSED, FAR] = [1, 2, 3] as const;
/** These are seen from afar. */
const landmarks: readonly number[] = [Kind.BOSS, Kind.SENIRO_BUSINESSMAN, Kind.ELITE_ENEMY];
const [PULSE, PAUSE] = [1000, 2500];
const MIDDLE = 40;

type PointInfo = Info<'BaseDungeonPointList'>;
/** What waits at a point in a cave. */
export const kindOf = (info: PointInfo, cave: number): number => info[`event_type_${cave as 1}`];

export interface MokuGuankaItem extends Parts<typeof MokuGuankaItemSkin> {}

/** A point of the map. */
export class MokuGuankaItem extends Component {
  readonly kind: number;
  state = 0;
  private readonly pulse = new Cleanup(this);
  private readonly lights = new Lights(this.effectG);

  constructor(
    readonly info: PointInfo,
    [x, y]: readonly [number, number],
    /** A tap on the point, and on the way out behind a beaten boss. */
    private readonly taps: { enter(point: number): void; leave(): void },
  ) {
    super('MokuGuankaItemSkin');
    // It grows about its middle.
    Object.assign(this, { originX: MIDDLE, originY: MIDDLE, x: x + MIDDLE, y: y + MIDDLE });
    this.kind = kindOf(info, MokuUtil.curMap);
    this.iconImg.source = `moku_atlas_json.moku_icon_${this.kind}`;
    this.container.addEventListener(TouchEvent.TAP, this.onTap, this);
    this.effectG.addEventListener(TouchEvent.TAP, this.onLeave, this);
  }

  private onTap(): void {
    this.taps.enter(this.info.point_id);
  }
  private onLeave(): void {
    this.taps.leave();
  }

  /** The points that can be reached from here. */
  get opens(): number[] {
    const points = GuardedJSON.parse<unknown>(this, this.info.son_point);
    return Array.isArray(points) ? (points as number[]) : [];
  }

  changeState(state: number): void {
    this.state = state;
    const isLandmark = landmarks.includes(this.kind);
    this.container.visible = true;
    this.openImg.visible = state === OPEN;
    this.passImg.visible = state === PASSED;
    this.iconImg.visible = state !== FAR || isLandmark;
    this.lockImg.visible = !this.iconImg.visible;
    this.stopPulse();
    if (this.kind !== Kind.BOSS) {
      if (state === OPEN) this.pulse.timer(PAUSE, 0, this.beat);
    } else if (state === PASSED) this.showExit();
  }

  private beat(): void {
    Tween.of(this).to({ scaleX: 1.2, scaleY: 1.2 }, PULSE).to({ scaleX: 1, scaleY: 1 }, PULSE);
  }
  private stopPulse(): void {
    this.pulse.run();
    Tween.removeAll(this);
    this.scaleX = this.scaleY = 1;
  }

  /** The way out: taps reach it now, and an arrow says so. */
  private showExit(): void {
    this.container.visible = false;
    this.effectG.visible = true;
    this.lights.show(effects.exitSign, this.effectG.width / 2 + 10, 85, 0.7);
    this.lights.show(effects.nextStageArrow, MIDDLE, -30);
  }

  dispose(): void {
    this.stopPulse();
    this.container.removeEventListener(TouchEvent.TAP, this.onTap, this);
    this.effectG.removeEventListener(TouchEvent.TAP, this.onLeave, this);
    this.lights.clear();
    this.parent?.removeChild(this);
  }
}
defineClass('MokuGuankaItem', MokuGuankaItem);
