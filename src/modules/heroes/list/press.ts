import { GlobalData } from '#core/GlobalData';
import { Ease } from '#engine/ease';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

/** Cards give way to the finger about their middle. */
export function press(card: Node): void {
  if (!GlobalData.PLAY_UI_Effect) return;
  Tween.removeAll(card);
  card.pressScale = 1;
  Tween.of(card).to({ pressScale: 0.88 }, 90).to({ pressScale: 1 }, 120, Ease.backOut);
}
