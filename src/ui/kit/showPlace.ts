import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';

const MEDALS = 3;

/** Draws a place in a ranking: the first three have medals in place of words. Tells whether it has one. */
export function showPlace(
  { rankImg, rankTxt }: { rankImg: Picture; rankTxt: Label },
  place: number,
  words = String(place),
): boolean {
  const hasMedal = place >= 1 && place <= MEDALS;
  rankImg.source = hasMedal ? `base-rank${place}` : '';
  rankTxt.text = hasMedal ? '' : words;
  return hasMedal;
}
