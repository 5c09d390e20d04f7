import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';

const signs: Readonly<Record<number, string>> = { 1: 'base_male', 2: 'base_female' };

/** Draws the sign of a player's gender, if they show it. Their name begins `behind` it, or `instead`. */
export function showGender(
  sign: Picture,
  name: Label,
  gender: number,
  [behind, instead]: readonly [number, number],
): void {
  sign.source = signs[gender] ?? '';
  name.x = sign.source ? behind : instead;
}
