/*
 * Plays a shield clip in two parts: HUDUN_1 repeats while the shield holds, and HUDUN_2 runs once
 * for a hit or for the burst. The wanted part is remembered, so a hit or an end that comes before
 * the art has loaded is played once it arrives.
 */
import { defineClass } from '#core/classes';
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';
import { Tween } from '#engine/Tween';

const FADE = 200;

/** A shield around a fighter. */
export class HuDun extends UIEffect {
  private act = BattleConst.HUDUN_1;
  private isEnding = false;

  constructor(key: string) {
    super(key, -1, null, null, true);
    this.addEventListener('loop', this.onLoop, this);
    this.alpha = 0;
  }

  override loadComplete(): void {
    super.loadComplete();
    // The shield ended while loading and no clip came, so no loop event would ever remove it.
    if (!this.movieClipData && this.isEnding) return this.dispose();
    if (!this.isLoadOver) return;
    this.playPart(this.act);
    if (!this.isEnding) Tween.of(this).to({ alpha: 1 }, FADE);
  }

  private playPart(act: string): void {
    this.act = act;
    if (this.movieClipData) this.playFrom(act, act === BattleConst.HUDUN_1 ? -1 : 1);
  }

  private onLoop(): void {
    // The holding part also sends loop events; these change nothing.
    if (this.act !== BattleConst.HUDUN_2) return;
    if (this.isEnding) this.dispose();
    else this.playPart(BattleConst.HUDUN_1);
  }

  beAttack(): void {
    if (!this.isEnding) this.playPart(BattleConst.HUDUN_2);
  }

  /** It bursts; unseen it goes at once. */
  end(): void {
    this.isEnding = true;
    if (!this.stage) return this.dispose();
    this.playPart(BattleConst.HUDUN_2);
    // The part ends with the whole shield, for those that hold.
    Tween.removeAll(this);
    // This takes 100 ms to full, 100 ms of holding and 200 ms of fading, but only hides the
    // shield; onLoop disposes of it.
    Tween.of(this)
      .to({ alpha: 1 }, FADE / 2)
      .wait(FADE / 2)
      .to({ alpha: 0 }, FADE);
  }

  override dispose(): void {
    Tween.removeAll(this);
    super.dispose();
  }
}
defineClass('HuDun', HuDun);
