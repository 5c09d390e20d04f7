import { ColorType } from '#data/ColorType';
import * as words from '#data/words';
import type { Label } from '#engine/Label';

const { GOLDEN, RED, GREEN } = ColorType;
/** The division of the strong. */
export const MASTERS = 2;

/** How far somebody came in the knockout, from the champion on: in each division's words, and their colour. */
const results = [
  [words.champion368057, words.champion368064, GOLDEN],
  [words.runnerUp368058, words.runnerUp368065, RED],
  [words.top368059, words.top368066, RED],
  [words.top368060, words.top368067, GREEN],
  [words.top368061, words.top368068, GREEN],
  [words.top368062, words.top368069, GREEN],
] as const;

/** By a place: 1, 2, up to 4, 8 and 16, and all others. */
export function codeOf(place: number): number {
  const at = [1, 2, 4, 8, 16].findIndex((last) => place > 0 && place <= last);
  return at < 0 ? results.length : at + 1;
}

/** Nothing for a code that nobody knows. */
export function showResult(label: Label, code: number | undefined, division: number): void {
  const result = results[Number(code) - 1];
  label.visible = result !== undefined;
  if (!result) return;
  label.msg = result[division === MASTERS ? 1 : 0];
  label.color = result[2];
  // Gold on golden paper needs an edge.
  label.outline = result[2] === GOLDEN ? 1.6 : 0;
  label.outlineColor = '#5a2a08';
}
