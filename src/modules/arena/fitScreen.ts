import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { Group } from '#engine/Group';

const SCALE = 0.75;
/** So the titles stay below the bar with the player's money. */
const TOP = 28;

/** Tablets are low: what a screen holds gets smaller there, and what is drawn wider than it fills the sides. */
export function fitScreen(content: Group, height = App.StageUtils.getMaxHeight() - TOP): void {
  if (!GlobalData.isPad) return;
  const free = { left: undefined, right: undefined, top: undefined, bottom: undefined, centerX: undefined };
  const place = { x: (640 * (1 - SCALE)) / 2, y: App.StageUtils.getMaxHeight() - height };
  Object.assign(content, free, place, { width: 640, height: height / SCALE, scaleX: SCALE, scaleY: SCALE });
}
