import { definedClasses } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Node } from '#engine/Node';
import type { Hole } from './GuideMaskBackgroud';

const is = (node: Node, name: string): boolean => {
  const type = definedClasses().get(name) as (new () => Node) | undefined;
  return type !== undefined && node instanceof type;
};

/** Where a step's hole and hand belong, as seen from the overlay's own place. */
export function aimAt(target: Node, overlay: { x: number; y: number }): { hole: Hole; hand: { x: number; y: number } } {
  const { width, height } = target;
  const scroll = target as Node & { scrollX?: number; scrollY?: number };
  const [left, top] = [scroll.scrollX ?? 0, scroll.scrollY ?? 0];
  const from = target.localToStage(left, top);
  const to = target.localToStage(left + width, top + height);
  const x = Math.ceil(Math.min(from.x, to.x) - overlay.x);
  const y = Math.ceil(Math.min(from.y, to.y) - overlay.y);
  const seen = { width: Math.abs(to.x - from.x), height: Math.abs(to.y - from.y) };
  const centre = { x: x + seen.width / 2, y: y + seen.height / 2 };

  if (is(target, 'BuildingItem')) {
    const size = GlobalData.isPad ? 128 : 160;
    const hole = { x: centre.x - size / 2, y: centre.y - size / 2, width: size, height: size };
    return { hole, hand: { x: centre.x, y: centre.y - 10 } };
  }
  if (is(target, 'RewardsItem')) {
    // A chest stands on its place, and most of it is above.
    const foot = target.parent?.localToStage(target.x, target.y) ?? from;
    const [footX, footY] = [Math.ceil(foot.x - overlay.x), Math.ceil(foot.y - overlay.y)];
    return {
      hole: { x: footX - 50, y: footY - 100, width: 100, height: 100 },
      hand: { x: footX + width / 2 - 70, y: footY + height / 2 - 80 },
    };
  }
  const offset = target.name.includes('diffBtn') ? [-35, -35] : [0, -10];
  return { hole: { x, y, ...seen }, hand: { x: centre.x + (offset[0] ?? 0), y: centre.y + (offset[1] ?? 0) } };
}
