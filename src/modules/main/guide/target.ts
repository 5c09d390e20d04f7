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
  /** Where the finger taps. */
  tip: Point;
  /** Whence the hand comes: 1 from the right, -1 from the left. */
  side: 1 | -1;
}

/** Higher targets are lists and the like, with more in them than a word or two. */
const BUTTON = 240;
/** Icons and heroes are no higher than this, cards are higher; neither is wider than so many times its height. */
const ICON = { height: 150, ratio: 1.5 };
/** How much of the hand must find room on the screen beside its finger, and below. */
const ROOM = { x: 110, y: 84 };
/**
 * How far into a button's corner the finger reaches: words stand in the middle, and prices there or above. At the very edge
 * it would point at the button's neighbour, too.
 */
const insetOf = (width: number) => ({ x: Math.min(width / 8, 24), y: 8 });

/** Where a step's hole and hand belong, as seen from the overlay's own place. `edge`: the screen's right and lower end. */
export function aimAt(target: Node, overlay: Point, edge: Point): Aim {
  const { width, height } = target;
  const scroll = target as Node & { scrollX?: number; scrollY?: number };
  const [left, top] = [scroll.scrollX ?? 0, scroll.scrollY ?? 0];
  const start = target.localToStage(left, top);
  const end = target.localToStage(left + width, top + height);
  const x = Math.ceil(Math.min(start.x, end.x) - overlay.x);
  const y = Math.ceil(Math.min(start.y, end.y) - overlay.y);
  const seen = { width: Math.abs(end.x - start.x), height: Math.abs(end.y - start.y) };
  const centre = { x: x + seen.width / 2, y: y + seen.height / 2 };
  const sideOf = (right: number) => (right + ROOM.x > edge.x ? -1 : 1);
  const pointInto = (hole: Hole, tip: Point): Aim => ({ hole, tip, side: sideOf(tip.x) });

  if (is(target, 'BuildingItem')) {
    const size = GlobalData.isPad ? 128 : 160;
    const hole = { x: centre.x - size / 2, y: centre.y - size / 2, width: size, height: size };
    return pointInto(hole, { x: centre.x, y: centre.y - 10 });
  }
  if (is(target, 'RewardsItem')) {
    // A chest stands on its place, and most of it is above.
    const foot = target.parent?.localToStage(target.x, target.y) ?? start;
    const [footX, footY] = [Math.ceil(foot.x - overlay.x), Math.ceil(foot.y - overlay.y)];
    return pointInto({ x: footX - 50, y: footY - 100, width: 100, height: 100 }, { x: footX, y: footY - 60 });
  }
  const hole = { x, y, ...seen };
  if (target.name.includes('diffBtn')) return pointInto(hole, { x: centre.x - 35, y: centre.y - 35 });
  // The hand stays above the name that stands at the foot of an isle.
  if (seen.height > BUTTON) return pointInto(hole, { x: centre.x, y: y + seen.height / 4 });
  const inset = insetOf(seen.width);
  const lowest = Math.max(y + inset.y, edge.y - ROOM.y);
  // Icons and cards stand close together: only the middle of one can't be taken for its neighbour. A card's words stay free.
  if (seen.width < seen.height * ICON.ratio) {
    const tipY = seen.height > ICON.height ? y + seen.height - inset.y : centre.y;
    return pointInto(hole, { x: centre.x, y: Math.min(tipY, lowest) });
  }
  // A wide button at the edge of the screen has room for the hand beside its words.
  const right = Math.min(x + seen.width - inset.x, edge.x - ROOM.x);
  const side = right < x + (seen.width * 3) / 4 ? -1 : 1;
  return { hole, side, tip: { x: side < 0 ? x + inset.x : right, y: Math.min(y + seen.height - inset.y, lowest) } };
}
