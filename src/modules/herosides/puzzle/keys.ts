import { App } from '#core/App';
import type { Component } from '#engine/Component';

/** Marks the keys that have been won: the later levels have one each. */
export function showKeys(view: Component): void {
  for (const level of [2, 3, 4]) {
    const mark = view.part(`gou${level - 1}`);
    if (mark) mark.visible = App.BagData.getGameState(level) === 1;
  }
}
