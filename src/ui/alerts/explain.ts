import { onHold } from '#core/taps';
import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Box, Node } from '#engine/Node';

/**
 * Tells what something is while a finger rests on it; `message` may be looked up then. `x`, `y`: where the bubble stands in
 * `home`, from the part's place.
 */
export function explain(part: Node, message: number | (() => number), home: Box, x = -30, y = 110): void {
  const text = (): string => BaseMessagesList.getMessage(typeof message === 'number' ? message : message());
  const show = (): void => App.AlertManger.showDescTip(text(), part.x + x, part.y + y, home);
  onHold(part, (isHeld) => (isHeld ? show() : App.AlertManger.hideDescTip()));
}
