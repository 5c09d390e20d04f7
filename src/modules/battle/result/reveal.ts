import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

/** Lets parts of a result appear after a while. */
export function fadeIn(wait: number, ms: number, ...parts: Node[]): void {
  for (const part of parts) {
    Tween.removeAll(part);
    part.alpha = 0;
    Tween.of(part).wait(wait).to({ alpha: 1 }, ms);
  }
}

/** The light behind a victory turns until the function that this returns ends it. */
export function turnLight(light: Node): () => void {
  light.visible = true;
  light.rotation = 0;
  const turn = { at: 0 };
  Tween.of(turn, { loop: true, onStep: () => (light.rotation = turn.at) })
    .to({ at: -360 }, 10_000)
    .set({ at: 0 });
  return () => Tween.removeAll(turn);
}
