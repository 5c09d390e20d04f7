import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BaseRoleSoundList } from '#data/tables';
import { ShowFigure, hasSkeleton } from './ShowFigure';

/** A pet on display, if need be with the lights that it has earned. */
export class PetShow extends ShowFigure {
  private withEffect = false;

  /** Its art is named `s_` and its number. */
  init(res: string, action: string | null = 'idle', sound = false, freeze = false, withEffect = false): void {
    this.res = res;
    this.isSound = sound;
    this.withEffect = withEffect;
    const end = withEffect ? '_eff' : '';
    this.idle = `idle${end}`;
    this.shown = `show${end}`;
    this.listen();
    if (!hasSkeleton(res)) {
      this.hideSkeleton();
      this.useArt('');
      return;
    }
    this.showSkeleton(action && action + end, freeze);
    this.stopSecond();
    if (sound) this.playHeroSound();
  }

  protected tapped(): void {
    if (this.playShow() && this.isSound) this.playHeroSound();
  }

  playHeroSound(): void {
    this.stopVoice();
    const [voice, second] = BaseRoleSoundList.getInfo(this.res.replace('s_', ''))?.debut?.split(',') ?? [];
    if (voice) this.playVoice(`${voice}_mp3`);
    if (second && this.withEffect) this.playSecond(`${second}_mp3`);
  }

  dispose(): void {
    this.clear();
    this.withEffect = false;
    ObjectPool.push(this);
  }
}
defineClass('PetShow', PetShow);
