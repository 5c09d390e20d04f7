import { reportFailure } from '#engine/events';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';

type Panel = Node & { showView(): void; hideView(): void };

/**
 * Shows an event's panel in the place of the former one, and gives the panel that stands there now. One that fails is
 * reported and leaves: the window stays usable, and whoever asks for the panel again gets another try.
 */
export function swapPanel<P extends Panel>(place: Group, former: P | null, panel: P | null): P | null {
  try {
    if (former) place.removeChild(former);
    former?.hideView();
  } catch (error) {
    reportFailure(error);
  }
  try {
    panel?.showView();
    if (panel) place.addChild(panel);
    return panel;
  } catch (error) {
    reportFailure(error);
    return null;
  }
}
