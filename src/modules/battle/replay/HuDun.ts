import { defineClass } from '#core/classes';
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';

/** A shield around a fighter. */
export class HuDun extends UIEffect {
  private act = BattleConst.HUDUN_1;
  private isEnding = false;

  constructor(key: string) {
    super(key, -1, null, null, true);
    this.addEventListener('loop', this.onLoop, this);
  }

  override loadComplete(): void {
    super.loadComplete();
    if (!this.movieClipData && this.isEnding) this.dispose();
    else if (this.isLoadOver) this.playPart(this.act);
  }

  private playPart(act: string): void {
    this.act = act;
    if (this.movieClipData) this.playFrom(act, act === BattleConst.HUDUN_1 ? -1 : 1);
  }

  private onLoop(): void {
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
    if (this.stage) this.playPart(BattleConst.HUDUN_2);
    else this.dispose();
  }
}
defineClass('HuDun', HuDun);
