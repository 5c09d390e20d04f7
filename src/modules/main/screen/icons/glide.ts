import { GlobalData } from '#core/GlobalData';
import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';
import type { MainIconView } from './MainIconView';

const WAY = 100;

/** The groups of icons, with the way that each comes from its side. */
function groupsOf(view: MainIconView) {
  const left = [view.tabGroupLeft, view.tabGroupGiftLeft, view.tabGroupGiftSideLeft, view.tabGroupBottom];
  const right = [view.tabGroupRight, view.tabGroupLeftTop];
  return [...left.map((group) => [group, WAY] as const), ...right.map((group) => [group, -WAY] as const)];
}

/** The icons glide in from their sides when the town comes back. */
export function glideIn(view: MainIconView): void {
  if (!GlobalData.PLAY_UI_Effect) return;
  for (const [group, scrollX] of groupsOf(view)) {
    Tween.removeAll(group);
    Object.assign(group, { scrollX, alpha: 0 });
    Tween.of(group).to({ scrollX: 0, alpha: 1 }, 400, Ease.backOut);
  }
}
export function stopGliding(view: MainIconView): void {
  for (const [group] of groupsOf(view)) Tween.removeAll(group);
}
