import { Texture } from 'pixi.js';
import { solidArtInUse } from './art';
import { Group } from './Group';
import type { Node } from './Node';
import { Picture } from './Picture';
import type { Stage } from './Stage';

/** Whether it reaches from corner to corner of what screens fill. */
export function fills(node: Node, { width, height, above, below }: Stage): boolean {
  const start = node.localToStage(0, 0);
  const side = node.localToStage(node.width, 0);
  const end = node.localToStage(node.width, node.height);
  const isUpright = Math.abs(side.y - start.y) < 1;
  return isUpright && start.x < 1 && start.y < above + 1 && end.x > width - 1 && end.y > height - below - 1;
}

/** Whether all pictures in it have come: until then others show through. */
const isWhole = (node: Node): boolean =>
  !node.visible ||
  (node instanceof Picture
    ? !node.source || node.texture !== Texture.EMPTY
    : !(node instanceof Group) || node.children.every(isWhole));

/** Whether something and all that holds it is drawn in full. */
function isPlain(node: Node): boolean {
  for (let at: Node | null = node; at; at = at.parent) {
    const { visible, alpha, blendMode } = at.view;
    if (!visible || alpha < 1 || blendMode === 'add' || at.mask || (at instanceof Group && at.clips)) return false;
  }
  return true;
}

/** Its place among its siblings, and that of each group around it, from the stage down. */
function placeOf(node: Node): number[] {
  const place: number[] = [];
  for (let at = node; at.parent; at = at.parent) place.unshift(at.index);
  return place;
}

function isAbove(one: readonly number[], other: readonly number[]): boolean {
  const level = one.findIndex((index, at) => index !== other[at]);
  return level >= 0 && (one[level] ?? 0) > (other[level] ?? -1);
}

/**
 * Leaves undrawn what lies below a picture or a solid group that fills the stage: phones take their time over each pixel.
 */
export class Cover {
  private top: Node | null = null;
  private hidden = new Set<Node>();

  constructor(private readonly stage: Stage) {}

  private *candidates(): Iterable<Node> {
    for (const list of [solidArtInUse(), Group.solids])
      for (const one of list)
        if ((one instanceof Picture || one instanceof Group) && one.stage === this.stage && isPlain(one)) yield one;
  }

  /** Before each drawing. */
  update(): void {
    let top: Node | null = null;
    let place: number[] = [];
    for (const one of this.candidates()) {
      const at = placeOf(one);
      if (top && !isAbove(at, place)) continue;
      // The one that covered the last frame needn't be looked through again.
      if (fills(one, this.stage) && (one === this.top || isWhole(one))) [top, place] = [one, at];
    }
    this.top = top;
    const below = new Set<Node>();
    let level = place.length;
    for (let at = top; at?.parent; at = at.parent) {
      level -= 1;
      for (let index = 0; index < (place[level] ?? 0); index += 1) below.add(at.parent.children[index] as Node);
    }
    for (const one of this.hidden) if (!below.has(one)) one.view.culled = false;
    for (const one of below) one.view.culled = true;
    this.hidden = below;
  }
}
