/*
 * Presents a lost level with sound, an unrolling title and buttons that fade in. Playing again and
 * going back both close the window, but only going back ends the feature.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import { PuzzleResultView, STEP } from './PuzzleResultView';
import type { HeroGameFailSkin } from './PuzzleWindowSkins';

export interface HeroGameFailView extends Parts<typeof HeroGameFailSkin> {}

/** A level is lost: once more, or back. */
export class HeroGameFailView extends PuzzleResultView {
  protected readonly skinFile = 'HeroGameFailSkin';
  private isOnceMore = false;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.resetBtn, () => {
      // Set before leaving, so that closing doesn't end the feature; `again` closes and reopens
      // the controller itself.
      this.isOnceMore = true;
      const { _controller } = this;
      this.leave(() => _controller.again());
    });
  }

  override open(result: [state: number, level: number]): void {
    super.open(result);
    // Cleared on each opening, or a former retry would keep the feature from ending.
    this.isOnceMore = false;
    App.SoundManager.playEffect('zdsb_mp3');
    this.unroll(this.titleGroup, this.failBg, this.failMask, 'lost');
    const buttons = [this.resetBtn, this.closeBtn];
    // Whoever taps on because the level was lost hasn't chosen yet.
    for (const one of buttons) one.enabled = false;
    this.fadeIn(2 * STEP, ...buttons);
    this.fadeIn(3 * STEP, this.content);
    // Both buttons come alive together after three steps, one step later than their fade is timed.
    this.later(3 * STEP, () => buttons.forEach((one) => (one.enabled = true)));
  }

  protected override get endsFeature(): boolean {
    return !this.isOnceMore;
  }
}
defineClass('HeroGameFailView', HeroGameFailView);
