import { GlobalData } from '#core/GlobalData';
import type { Group } from '#engine/Group';
import type { Picture } from '#engine/Picture';

interface Barn {
  contentC: Group;
  leftImg: Picture;
  rightImg: Picture;
  skin: { height: number };
}

/** Screens lower than the design, as tablets have them, show the same content smaller. */
export function fitBarn({ contentC, leftImg, rightImg, skin }: Barn): void {
  const scale = GlobalData.isPad ? GlobalData.PAD_SCALE : 1;
  contentC.height = skin.height / scale;
  Object.assign(contentC, { scaleX: scale, scaleY: scale, x: (640 * (1 - scale)) / 2 });
  leftImg.visible = rightImg.visible = scale < 1;
}
