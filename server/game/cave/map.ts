import { cavePlans } from '#modules/modes/cave/cavePlans';
import type { Boosts, Offer } from '#modules/modes/cave/replies';

/** The map of one cave, with all that has happened on it. */
export interface CaveMap {
  cave: number;
  plan: number;
  /** The player's best stage when they came in: the foes are measured by it. */
  stage: number;
  passed: number[];
  boosts: Boosts;
  /** What mysteries have turned out to be, by point. */
  found: Record<number, number>;
  /** The boosts on the wheels that were looked at. */
  wheels: Record<number, number[]>;
  /** What is left of the health of foes who were fought, by point and place. */
  foes: Record<number, Record<number, number>>;
  /** What the merchants have who were met. */
  offers: Record<number, Offer>;
  /** The hidden shop behind the boss, once somebody was in it. */
  hidden?: Offer & { isUsed?: boolean };
}

const START = 1;
const BOSS = 37;
/** Each point that is passed takes one. */
export const STEPS = 22;

export const newMap = (cave: number, plan: number, stage: number): CaveMap => ({
  ...{ cave, plan, stage, passed: [], boosts: [] },
  ...{ found: {}, wheels: {}, foes: {}, offers: {} },
});

const waysOf = ({ plan }: CaveMap): readonly number[][] => cavePlans[plan - 1]?.ways ?? [];

/** How many steps each point is away from the first. */
function distances(ways: readonly number[][]): Map<number, number> {
  const known = new Map([[START, 0]]);
  // Ways only lead to higher numbers.
  for (const [at, next] of ways.entries())
    for (const point of next) if (!known.has(point)) known.set(point, (known.get(at + 1) ?? 0) + 1);
  return known;
}

/** The points that can be reached and weren't passed yet; all branches stay open together. */
export function openPoints(map: CaveMap): number[] {
  const ways = waysOf(map);
  const reached = map.passed.length ? map.passed.flatMap((point) => ways[point - 1] ?? []) : [START];
  return [...new Set(reached)].filter((point) => !map.passed.includes(point));
}

export const stepsLeft = ({ passed }: CaveMap): number => Math.max(0, STEPS - passed.length);

/** Whoever has no steps left can't look around any more, but may always go ahead, so that nobody is stuck. */
export function isWithinSteps(map: CaveMap, point: number): boolean {
  if (stepsLeft(map) > 0) return true;
  const far = distances(waysOf(map));
  return map.passed.every((one) => far.get(one)! < far.get(point)!);
}

export const isBossBeaten = ({ passed }: CaveMap): boolean => passed.includes(BOSS);
/** A merchant waits behind the boss for those who have steps left. */
export const hasHiddenShop = (map: CaveMap): boolean => isBossBeaten(map) && stepsLeft(map) > 0 && !map.hidden?.isUsed;
/** Nothing keeps the player here any more. */
export const isOver = (map: CaveMap): boolean => isBossBeaten(map) && !stepsLeft(map);
