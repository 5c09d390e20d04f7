import { MovieClip } from '#engine/MovieClip';
import type { Box, Point } from '#engine/Node';
import { Tween } from '#engine/Tween';

const COUNT = 3;
const FADE = 180;

/** What the eye keeps of a fighter who leaps faster than it can follow. */
export class Afterimage extends MovieClip {
  /** Leaves some along the way, the faintest where it began. */
  static trail(role: MovieClip | null, from: Point, to: Point, layer: Box | null): void {
    if (!role?.movieClipData || !layer) return;
    for (let at = 0; at < COUNT; at += 1) {
      const way = at / COUNT;
      const image = new Afterimage();
      image.takesTouch = false;
      image.movieClipData = role.movieClipData;
      image.stopAt(role.currentFrame);
      image.scaleX = role.scaleX;
      image.scaleY = role.scaleY;
      image.x = from.x + (to.x - from.x) * way;
      image.y = from.y + (to.y - from.y) * way;
      image.alpha = 0.2 + 0.35 * way;
      layer.addChild(image);
      Tween.of(image)
        .to({ alpha: 0 }, FADE * (0.5 + way))
        .call(image.dispose, image);
    }
  }

  dispose(): void {
    Tween.removeAll(this);
    this.movieClipData = null;
    this.parent?.removeChild(this);
  }
}
