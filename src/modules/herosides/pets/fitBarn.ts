import { GlobalData } from '#core/GlobalData';
import type { Group } from '#engine/Group';

/** Screens lower than the design, as tablets have them, show the same content smaller. */
export function fitBarn({ contentC, skin }: { contentC: Group; skin: { height: number } }): void {
  const scale = GlobalData.isPad ? GlobalData.PAD_SCALE : 1;
  contentC.height = skin.height / scale;
  Object.assign(contentC, { scaleX: scale, scaleY: scale, x: (640 * (1 - scale)) / 2 });
}
