import { App } from '#core/App';
import type { Group } from '#engine/Group';
import type { RectShape } from '#engine/shapes';
import { Tween } from '#engine/Tween';

const DURATION = 2000;
/** How far beyond the screen's left and right edges they go. */
const [LEFT, RIGHT] = [-1000, 500];

/** Where each of them begins, and to which side it goes. */
const clouds = [
  { x: 1052, y: -30 },
  { x: 1083, y: 472 },
  { x: 1106, y: 551 },
  { x: 1022, y: 328 },
  { x: 90, y: 266, isLeft: true },
  { x: 94, y: 515, isLeft: true },
  { x: 164, y: 946 },
  { x: 1171, y: 890 },
];

/** The clouds before the war's map make way for it. Gives back what stops them. */
export function partClouds(cover: RectShape, box: Group): () => void {
  const stop = (): void => [cover, ...box.children].forEach((part) => Tween.removeAll(part));
  stop();
  Object.assign(cover, { visible: true, alpha: 1 });
  box.visible = true;
  clouds.forEach(({ x, y, isLeft }, at) => {
    const cloud = box.children[at];
    if (!cloud) return;
    Object.assign(cloud, { x, y });
    Tween.of(cloud).to({ x: isLeft ? LEFT : App.StageUtils.getWidth() + RIGHT }, DURATION);
  });
  Tween.of(cover)
    .to({ alpha: 0 }, DURATION)
    .call(() => (cover.visible = box.visible = false));
  return stop;
}
