import { Texture } from 'pixi.js';
import { Group } from './Group';
import type { Box, Node } from './Node';
import { isSolid } from './art';
import { Picture } from './Picture';
import type { Stage } from './Stage';

/** Whether it reaches from corner to corner. */
function fills(node: Node, { width, height }: Stage): boolean {
  const start = node.localToStage(0, 0);
  const side = node.localToStage(node.width, 0);
  const end = node.localToStage(node.width, node.height);
  const isUpright = Math.abs(side.y - start.y) < 1;
  return isUpright && start.x < 1 && start.y < 1 && end.x > width - 1 && end.y > height - 1;
}

/** Whether all pictures in it have come: until then others show through. */
const isWhole = (node: Node): boolean =>
  !node.visible ||
  (node instanceof Picture
    ? !node.source || node.texture !== Texture.EMPTY
    : !(node instanceof Group) || node.children.every(isWhole));

function search(box: Box, stage: Stage, below: Set<Node>): boolean {
  for (let at = box.children.length - 1; at >= 0; at -= 1) {
    const child = box.children[at] as Node;
    const { visible, alpha, blendMode } = child.view;
    if (!visible || alpha < 1 || blendMode === 'add' || child.mask) continue;
    const isSolidPart =
      child instanceof Picture ? isSolid(child.texture) : child instanceof Group && child.solid && isWhole(child);
    const covers =
      (isSolidPart && fills(child, stage)) || (child instanceof Group && !child.clips && search(child, stage, below));
    if (!covers) continue;
    for (const one of box.children.slice(0, at)) below.add(one);
    return true;
  }
  return false;
}

/**
 * Leaves undrawn what lies below a picture or a solid group that fills the stage: phones take their time over each pixel.
 */
export class Cover {
  private hidden = new Set<Node>();

  constructor(private readonly stage: Stage) {}

  /** Before each drawing. */
  update(): void {
    const below = new Set<Node>();
    search(this.stage, this.stage, below);
    for (const one of this.hidden) if (!below.has(one)) one.view.culled = false;
    for (const one of below) one.view.culled = true;
    this.hidden = below;
  }
}
