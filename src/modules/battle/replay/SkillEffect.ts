/*
 * Plays one movie clip and reports its blow and its end to whoever started it. The order is init,
 * then the callbacks, then play; at the end of the clip the object clears itself and goes back to
 * the pool, so its holder must let go of it then.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BattleConst } from '#data/BattleConst';
import type { Event } from '#engine/events';
import { MovieClip } from '#engine/MovieClip';
import { Box } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { BattleUtils } from './BattleUtils';
import { isSmallEffect } from './fighterArt';

/**
 * The first match wins. A key that only scale2Res knows gives 1.5, and its small picture is drawn
 * at 1.5 * 2 = 3.
 */
const sizeOf = (key: string): number => (BattleUtils.twoScaleRes(key) ? 2 : BattleUtils.scale2Res(key) ? 1.5 : 1);

/** One clip of a skill: what the attacker does, what flies, or what strikes. */
export class SkillEffect extends Box {
  private readonly _eff = new MovieClip();
  /** At the moment that the clip names for its blow. */
  onFrameEvent: (() => void) | null = null;
  onLoopBack: (() => void) | null = null;

  constructor() {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    this._eff.addEventListener('frameEvent', this.onLabel, this);
    this._eff.addEventListener('complete', this.onEnd, this);
  }

  init(key: string): this {
    const isSmall = isSmallEffect(key);
    const { _eff } = this;
    _eff.movieClipData = App.ResourceUtils.getMCDataByHeroNo(key, 2, isSmall);
    _eff.scaleX = _eff.scaleY = sizeOf(key) * (isSmall ? 2 : 1);
    // Undoes setRotation from an earlier use: dispose straightens only the box, not the clip
    // inside.
    _eff.rotation = 0;
    _eff.frameRate = BattleUtils.FRAME;
    this.addChild(_eff);
    return this;
  }

  get hasArt(): boolean {
    return this._eff.movieClipData !== null;
  }

  play(times = 1): void {
    this._eff.playFrom(1, times);
    // Nothing would ever end it.
    if (!this.hasArt) this.dispose();
  }

  setRotation(angle: number): void {
    this._eff.rotation = angle;
  }

  private onLabel({ data }: Event): void {
    // Can fire more than once in a clip that has several such frames.
    if (data === BattleConst.ATTACK_FRAME || data === BattleConst.SKILL_FRAME) this.onFrameEvent?.();
  }

  private onEnd(): void {
    // Read first, because dispose clears it; called last, so that the callback finds the effect
    // already off the screen.
    const { onLoopBack } = this;
    this.dispose();
    onLoopBack?.();
  }

  dispose(): void {
    Tween.removeAll(this);
    this.onFrameEvent = this.onLoopBack = null;
    this._eff.stop();
    this._eff.movieClipData = null;
    this.parent?.removeChild(this);
    this.scaleX = this.scaleY = 1;
    this.rotation = 0;
    ObjectPool.push(this);
  }
}
defineClass('SkillEffect', SkillEffect);
