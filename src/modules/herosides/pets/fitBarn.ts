import { GlobalData } from '#core/GlobalData';
import type { Group } from '#engine/Group';
import type { Picture } from '#engine/Picture';

interface Barn {
  contentC: Group;
  leftImg: Picture;
  rightImg: Picture;
  skin: { height: number };
}

/** How much room the stage and what is below it take. */
const HEIGHT = 1136;

/** Screens lower than the design, as tablets have them, show the same content smaller, down to the pet's name on top. */
export function fitBarn({ contentC, leftImg, rightImg, skin }: Barn): void {
  const scale = GlobalData.isPad ? Math.min(GlobalData.PAD_SCALE, skin.height / HEIGHT) : 1;
  contentC.height = skin.height / scale;
  Object.assign(contentC, { scaleX: scale, scaleY: scale, x: (640 * (1 - scale)) / 2 });
  leftImg.visible = rightImg.visible = scale < 1;
}
