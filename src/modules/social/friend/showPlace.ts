import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';

const MEDALS = 3;

/** The first three places have medals in place of words. */
export function showPlace(
  { rankImg, rankTxt }: { rankImg: Picture; rankTxt: Label },
  place: number,
  words: string,
): void {
  rankImg.source = place <= MEDALS ? `base-rank${place}` : '';
  rankTxt.text = place <= MEDALS ? '' : words;
}
