import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Box, Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';

/**
 * Tells what something is while a finger rests on it; `message` may be looked up then. `x`, `y`: where the bubble stands in
 * `home`, from the part's place.
 */
export function explain(part: Node, message: number | (() => number), home: Box, x = -30, y = 110): void {
  const text = (): string => BaseMessagesList.getMessage(typeof message === 'number' ? message : message());
  part.addEventListener(TouchEvent.BEGIN, () => App.AlertManger.showDescTip(text(), part.x + x, part.y + y, home));
  for (const end of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL])
    part.addEventListener(end, () => App.AlertManger.hideDescTip());
}
