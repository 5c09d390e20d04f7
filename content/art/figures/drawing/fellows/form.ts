import type { FellowRecipe } from '#content/art/figures/drawing/recipe';
import { ink, light, line } from '#content/art/figures/drawing/shapes';

/** What makes one of the small folk: all of it hops as one piece, apart from what hangs. */
export interface Form {
  /** Tails, ears and arms that swing behind the body. */
  back?: string;
  body: string;
  /** Over the face. */
  front?: string;
  /** The middle between its eyes, and their size. */
  face: readonly [x: number, y: number, size: number];
  /** Something else is its mouth. */
  beak?: boolean;
  /** Where it holds its weapon. */
  hand: readonly [x: number, y: number];
  /** The middle of its chest and how large a plate it can wear there. */
  chest?: readonly [x: number, y: number, size: number];
  /** Where a crown sits. */
  top: readonly [x: number, y: number];
}
export type Former = (look: Required<Pick<FellowRecipe, 'main' | 'second' | 'third'>>, sway: number) => Form;

export const round = (x: number, y: number, rx: number, ry = rx): string =>
  `M${x - rx},${y}A${rx},${ry} 0 1 1 ${x + rx},${y}A${rx},${ry} 0 1 1 ${x - rx},${y}Z`;

/** An arm, a leg or a tail. */
export const thick = (path: string, colour: string, width: number): string =>
  line(path, ink, width + 6) + line(path, colour, width) + line(path, light(colour, 0.4), width * 0.24);

/** Both feet. */
export const feet = (colour: string, apart = 18, x = 4): string =>
  [x + apart, x - apart]
    .map((at) => `<ellipse cx="${at}" cy="-4" rx="14" ry="7.5" fill="${colour}" stroke="${ink}" stroke-width="3"/>`)
    .join('');
