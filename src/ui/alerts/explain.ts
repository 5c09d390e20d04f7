import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Box, Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';

/** Tells in a bubble below it what something is, while a finger rests on it. */
export function explain(area: Node, message: number, container: Box): void {
  area.addEventListener(TouchEvent.BEGIN, () =>
    App.AlertManger.showDescTip(BaseMessagesList.getMessage(message), area.x - 30, area.y + 110, container),
  );
  for (const end of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL])
    area.addEventListener(end, () => App.AlertManger.hideDescTip());
}
