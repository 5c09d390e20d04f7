import { App } from '#core/App';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { ResultBanner } from '#modules/battle/api';
import { PopUp } from '#ui/PopUp';
import type { HeroGameController } from './HeroGameController';

/** From one part of the presentation to the next. */
export const STEP = 300;

/** What both ends of a puzzle have in common: a banner unrolls, and only buttons lead away. */
export abstract class PuzzleResultView extends PopUp<HeroGameController> {
  protected override readonly isBig = true;
  protected override readonly closesBeside = false;
  protected currPass = 0;
  private banner: ResultBanner | null = null;

  override open([, level]: [state: number, level: number]): void {
    super.open();
    this.currPass = level;
    const { SoundManager } = App;
    SoundManager.stopBg();
    this.whileOpen.add(() => SoundManager.currBg && SoundManager.playBg(SoundManager.currBg));
  }
  /** The banner's own coming takes the place of the window's. */
  protected override grow(done: () => void): void {
    done();
  }

  protected unroll(group: Group, cloth: Node, mask: Node, kind: 'won' | 'lost'): void {
    const banner = (this.banner = new ResultBanner(group, cloth, mask, kind));
    this.whileOpen.add(() => {
      this.banner = null;
      banner.dispose();
    });
    this.later(STEP, () => this.banner?.unroll());
  }
  protected fadeIn(wait: number, ...parts: Node[]): void {
    for (const part of parts) {
      Tween.removeAll(part);
      part.alpha = 0;
      Tween.of(part).wait(wait).to({ alpha: 1 }, STEP);
    }
  }

  protected override get endsFeature(): boolean {
    return true;
  }
}
