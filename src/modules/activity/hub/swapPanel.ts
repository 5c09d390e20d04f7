import { reportFailure } from '#engine/events';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';

type Panel = Node & { showView(): void; hideView(): void };

/** Shows an event's panel in the place of the former one. What fails in either leaves the window usable. */
export function swapPanel(place: Group, former: Panel | null, panel: Panel | null): void {
  try {
    if (former) place.removeChild(former);
    former?.hideView();
    panel?.showView();
  } catch (error) {
    reportFailure(error);
  }
  if (panel) place.addChild(panel);
}
