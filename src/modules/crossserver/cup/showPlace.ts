import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';

interface PlaceParts {
  bgImg: Picture;
  rankImg: Picture;
  rankTxt: Label;
}

const MEDALS = 3;
export const hasMedal = (place: number): boolean => place >= 1 && place <= MEDALS;

/** Draws a place into a row: the first three have medals and papers of their own, all others a number. */
export function showPlace(
  { bgImg, rankImg, rankTxt }: PlaceParts,
  place: number,
  text = place > 0 ? `${place}` : '',
): void {
  bgImg.source = hasMedal(place) ? `rank_item_bg${place}` : 'base_skillbg3';
  rankImg.source = hasMedal(place) ? `base-rank${place}` : '';
  rankTxt.text = hasMedal(place) ? '' : text;
}
