import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';

const SIGNS = ['', 'base_male', 'base_female'];

/** The picture of a player's gender: 1 male, 2 female, and none for those who don't say. */
export const genderSign = (gender?: number | string): string => SIGNS[Number(gender)] ?? '';

/** Beside a name, which moves up for those who don't say. */
export function markGender(mark: Picture, gender = 0): void {
  mark.source = genderSign(gender);
  mark.visible = mark.inLayout = gender > 0;
}

/** Draws the sign of a player's gender, if they show it. Their name begins `behind` it, or `instead`. */
export function showGender(
  sign: Picture,
  name: Label,
  gender: number | string | undefined,
  [behind, instead]: readonly [number, number],
): void {
  sign.source = genderSign(gender);
  name.x = sign.source ? behind : instead;
}
