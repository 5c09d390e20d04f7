/** What became of a mission, or of a prize. */
export const [OPEN, READY, TAKEN] = [1, 2, 3];
/** How far the road is: the hero was bought, the missions are there, or only the last goal is left. */
export const [BOUGHT, MISSIONS, LAST_GOAL] = [1, 2, 3];
/** What else can be claimed, besides missions 1 to 4. */
export const [STAGE_PRIZE, LAST_PRIZE] = [5, 6];
/** In seconds from the road's start on: the third and the fourth mission come later. */
export const WAITS = [0, 0, 2 * 86_400, 86_400] as const;
export const PRICE = 1200;

export interface RoadRecord {
  /** Whose road it is, from 1 to 3. */
  a: number;
  /** After a claim: 1 when the road has ended. */
  b?: number;
  /** `BOUGHT`, `MISSIONS` or `LAST_GOAL`. */
  c: number;
  /** When the missions began, in server seconds. */
  d: number;
  /** What became of the four missions, the prize for all of them, and the last one. */
  e: number;
  f: number;
  g: number;
  h: number;
  i: number;
  j: number;
  /** How far each of them is. */
  k: number;
  l: number;
  m: number;
  n: number;
  o: number;
  p: number;
}
