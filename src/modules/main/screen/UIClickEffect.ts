/*
 * Plays a short clip, loading its art on first use, and returns itself to the pool when the clip
 * completes. A pooled effect keeps its art, so a later beginPlay starts without loading.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { MovieClip } from '#engine/MovieClip';

/** The sparkle under a finger. It gives itself back when it has played. */
export class UIClickEffect extends MovieClip {
  private idle = false;

  constructor(
    private readonly res: string,
    private readonly times = -1,
    private onEnd: (() => void) | null = null,
  ) {
    super();
    this.takesTouch = false;
  }

  beginPlay(): void {
    this.idle = false;
    this.addEventListener('complete', this.dispose, this);
    if (this.movieClipData) {
      this.playFrom(1, this.times);
      return;
    }
    // The art is stored even if the effect was disposed of while loading; only the playing is
    // skipped.
    App.ResourceUtils.loadResource([`${this.res}_png`, `${this.res}_json`], [], () => {
      this.movieClipData = App.ResourceUtils.getMCDataByHeroNo(this.res);
      if (this.idle) return;
      // Without art there is nothing to wait for.
      if (this.movieClipData) this.playFrom(1, this.times);
      else this.dispose();
    });
  }

  setScale(scale: number): void {
    this.scaleX = this.scaleY = scale;
  }
  stopEffect(): void {}

  /**
   * Both the clip's end and outside code may call this. The idle flag lets only the first call
   * through, since a second push would put the same object into the pool twice.
   */
  dispose(): void {
    if (this.idle) return;
    this.idle = true;
    this.onEnd?.();
    this.removeEventListener('complete', this.dispose, this);
    this.stop();
    this.parent?.removeChild(this);
    ObjectPool.push(this);
  }
}
defineClass('UIClickEffect', UIClickEffect);
