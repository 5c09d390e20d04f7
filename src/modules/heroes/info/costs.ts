import { App } from '#core/App';
import { definedClasses } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Feature, OpenedWith } from '#core/peers';
import type { Label } from '#engine/Label';
import { MainUIUtil } from '#modules/main/api';

/** White, or red with a light edge where more is asked for than is there. */
export function paintCost(label: Label, cost: number, owned: number): void {
  const isShort = cost > owned;
  label.color = isShort ? '#ff0000' : '#ffffff';
  label.outlineColor = isShort ? '#ffe9dc' : '#3b2147';
}

/** Leaves for another feature, over the town. Nobody shall end up there before nothing. */
export function leaveFor<Name extends string>(feature: Feature<Name>, ...args: OpenedWith<Name>): void {
  if (definedClasses().has(feature)) MainUIUtil.openMainSys('');
  App.ControllerManager.open(feature, ...args);
}

/** Opens the advice on where to get something, at its row. */
export function toStronger(row: number): void {
  GlobalData.strongerPos = row;
  App.ControllerManager.open('StrongerController');
}
