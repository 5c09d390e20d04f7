import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { Box, Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

const MARGIN = 8;

/** Where a bubble's left edge must stand in its container to be seen whole. */
export function leftOnStage(container: Box, left: number, width: number): number {
  const from = container.localToStage(0, 0).x;
  const most = App.StageUtils.getWidth() - MARGIN - width;
  return Math.max(MARGIN, Math.min(most, from + left)) - from;
}

/** Puts a bubble with its origin at a point of the container; it sinks into place. */
export function showHoldTip(tip: Node, x: number, y: number, container: Box): void {
  Tween.removeAll(tip);
  Object.assign(tip, { x: leftOnStage(container, x, tip.width), y, alpha: 1 });
  container.addChild(tip);
  if (!GlobalData.PLAY_UI_Effect) return;
  Object.assign(tip, { alpha: 0, y: y - 6 });
  Tween.of(tip).to({ alpha: 1, y }, 150);
}

export function hideHoldTip(tip: Node | null): void {
  if (!tip) return;
  Tween.removeAll(tip);
  tip.parent?.removeChild(tip);
}
