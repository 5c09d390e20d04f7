import { App } from '#core/App';
import { LayerManager } from '#core/LayerManager';
import { after, cancel } from '#engine/clock';
import { attempt } from '#engine/events';
import { ViewConst } from './ViewConst';

/** Milliseconds from one look to the next. Who is at rest at two of them is free: between two windows nobody is. */
const LOOK = 500;

const waiting = new Set<() => void>();
let timer = 0;
let hasRested = false;

/** Nothing is open over the town or the campaign, nothing is on its way there, and no finger is on the screen. */
export function isNothingOpen(): boolean {
  const { UI_Popup, UI_Tips, UI_Top } = LayerManager;
  return (
    App.ControllerManager.isIdle &&
    [UI_Popup, UI_Tips, UI_Top].every((layer) => layer.children.every((child) => !child.visible)) &&
    !App.EasyLoading.stage &&
    !App.BufferLoading.stage &&
    !App.StageUtils.getStage().touches.count
  );
}
/** A passing notice can still be read, and would lie over the next window. */
const isTelling = (): boolean => LayerManager.UI_Message.children.some((child) => child.visible);
const isInTown = (): boolean => Boolean(App.ViewManager.getView(ViewConst.MainIconView)?.isShow());

/** No window waits for the player to be free. */
export const isAllShown = (): boolean => !waiting.size;

function look(): void {
  const isFree = hasRested;
  hasRested = isInTown() && isNothingOpen() && !isTelling();
  const [next] = waiting;
  if (next && isFree && hasRested) {
    hasRested = false;
    waiting.delete(next);
    attempt(next);
  }
  timer = waiting.size ? after(LOOK, look) : 0;
}

/**
 * For windows that nobody has asked for: they come one at a time, and only to a player who stands in the town with nothing
 * open. The same function waits but once.
 */
export function whenCalm(open: () => void): void {
  waiting.add(open);
  timer ||= after(LOOK, look);
}

/** The account changes: what waits was meant for somebody else. */
export function forgetWaiting(): void {
  waiting.clear();
  cancel(timer);
  timer = 0;
  hasRested = false;
}
