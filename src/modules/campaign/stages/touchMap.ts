import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import type { Node } from '#engine/Node';
import type { TouchEvent } from '#engine/touch';
import { BattleUtils } from '#modules/battle/api';
import { SGameEnterItem } from './world/SGameItems';
import { ZhanMapItem } from './world/ZhanMapItem';

/** Something on the map was tapped: a stage, the friends who stand there, or the way into a puzzle. */
export function touchMap({ target }: TouchEvent): void {
  App.ViewManager.close(ViewConst.ZhanYiConditionView);
  // A fight goes on that the player has left.
  if (BattleUtils.battleTime > 0) return;
  let part = '';
  for (let one = target as Node | null; one; one = one.parent) {
    if (one instanceof SGameEnterItem) return one.enterSgame(true);
    if (one.name === 'clickbg' || one.name === 'headC') part = one.name;
    if (!(one instanceof ZhanMapItem)) continue;
    if (part === 'clickbg') one.onSelectLevel();
    else if (part === 'headC') one.openGuankaFriendView();
    return undefined;
  }
  return undefined;
}
