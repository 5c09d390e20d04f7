import { effects } from '#core/effects';
import { App } from '#core/App';
import { Ease } from '#engine/ease';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import type { HeroSummonNewView } from '#modules/summon/tavern/HeroSummonNewView';
import { flashIn, putOut } from './lights';
import { Steps } from './Steps';

/** Light gathers over a stand, a card rises in it, and bursts. */
export class Intro {
  private readonly steps = new Steps();
  private readonly card = Object.assign(new Picture(), { originX: 70, originY: 93, takesTouch: false });

  constructor(private readonly view: HeroSummonNewView) {}

  /** The short one has only the ring. */
  play(isShort: boolean, onEnd: () => void): void {
    const { taizi, effposNew0, effposNew2 } = this.view;
    this.stop();
    taizi.visible = true;
    App.SoundManager.playEffect('common_11_mp3');
    if (isShort) this.burst();
    else {
      this.raiseCard();
      flashIn(effposNew0, effects.summonPillar, 2);
      this.steps.after(500, () => this.burst());
      this.steps.after(1000, () => {
        flashIn(effposNew2, effects.summonBurst, 2.8);
        effposNew2.addChild(this.card); // before the light
      });
    }
    this.steps.after(isShort ? 800 : 2000, () => {
      putOut(effposNew0);
      taizi.visible = false;
      this.dropCard();
      onEnd();
    });
  }

  /** A ring that closes in. */
  private burst(): void {
    const ring = flashIn(this.view.effposNew1, effects.summonRing, 5);
    Tween.of(ring).to({ scaleX: 3, scaleY: 3 }, 200);
  }

  /** Faster and faster it turns, until it is nothing but light. */
  private raiseCard(): void {
    const { card } = this;
    Object.assign(card, { source: 'ajiuguan_wenhao', y: 110, alpha: 0, scaleX: 0.6, scaleY: 0.6 });
    this.view.effposNew2.addChildAt(card, 0);
    Tween.of(card).to({ y: 0, alpha: 1, scaleY: 1 }, 700, Ease.cubicOut);
    const turning = Tween.of(card);
    for (const ms of [170, 150, 130, 110, 90, 75, 60, 50])
      turning.to({ scaleX: 0 }, ms, Ease.sineIn).to({ scaleX: 1 }, ms, Ease.sineOut);
    this.steps.after(1250, () => {
      Tween.removeAll(card);
      Tween.of(card).to({ scaleX: 2.4, scaleY: 2.4, alpha: 0 }, 350, Ease.cubicOut);
    });
  }
  private dropCard(): void {
    Tween.removeAll(this.card);
    this.card.parent?.removeChild(this.card);
    this.card.source = '';
  }

  stop(): void {
    const { taizi, effposNew0, effposNew1, effposNew2 } = this.view;
    this.steps.stop();
    taizi.visible = false;
    for (const home of [effposNew0, effposNew1, effposNew2]) putOut(home);
    this.dropCard();
  }
}
