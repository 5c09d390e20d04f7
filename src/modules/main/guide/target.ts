import { definedClasses } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Node } from '#engine/Node';
import type { Hole } from './GuideMaskBackgroud';

const is = (node: Node, name: string): boolean => {
  const type = definedClasses().get(name) as (new () => Node) | undefined;
  return type !== undefined && node instanceof type;
};

interface Point {
  x: number;
  y: number;
}
export interface Aim {
  hole: Hole;
  /** What is pointed at. */
  ring: Point;
  /** The tip of the finger. */
  hand: Point;
  /** The hand comes from above, where there is no room below. */
  isAbove?: boolean;
}

/** Higher targets are lists and the like, with more in them than a word or two. */
const BUTTON = 240;
const HAND = 100;
/** How far into a button the finger reaches, from below and from above: not to its words. */
const REACH = { up: 0.14, down: 0.3 };

/** Where a step's hole and hand belong, as seen from the overlay's own place. */
export function aimAt(target: Node, overlay: Point, screen = Infinity): Aim {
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
    const hand = { x: centre.x, y: centre.y - 10 };
    return { hole, ring: hand, hand };
  }
  if (is(target, 'RewardsItem')) {
    // A chest stands on its place, and most of it is above.
    const foot = target.parent?.localToStage(target.x, target.y) ?? from;
    const [footX, footY] = [Math.ceil(foot.x - overlay.x), Math.ceil(foot.y - overlay.y)];
    const hand = { x: footX, y: footY - 60 };
    return { hole: { x: footX - 50, y: footY - 100, width: 100, height: 100 }, ring: hand, hand };
  }
  const hole = { x, y, ...seen };
  const [right, down] = target.name.includes('diffBtn') ? [-35, -35] : [0, -10];
  const ring = { x: centre.x + right, y: centre.y + down };
  if (seen.height > BUTTON || right) return { hole, ring, hand: ring };
  // The hand must not lie on the words.
  const isAbove = y + seen.height + HAND > screen;
  return { hole, ring, hand: { x: centre.x, y: y + seen.height * (isAbove ? REACH.down : 1 - REACH.up) }, isAbove };
}
