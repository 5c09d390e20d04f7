import { hasLevel } from '#ui/alerts/hasLevel';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { FunctionType } from '#data/FunctionType';
import { MainUIUtil } from '#modules/main/api';

/** Where a goal is reached. */
export interface Way {
  opens: string;
  arg?: unknown;
  /** The feature is one of the main screen's tabs. */
  isTab?: boolean;
  /** It shows something else to those who come from the list. */
  isAware?: boolean;
  /** The number under which the feature's level stands. */
  gate?: (typeof FunctionType)[keyof typeof FunctionType];
}

const leaveFlags = { MissionController: 'isMissionLeave', AchievementController: 'isAchievementLeave' } as const;

/** Leads from a list to where something is to be done. Whoever closes that feature comes back, but not from a tab. */
export function follow(list: keyof typeof leaveFlags, { opens, arg, isTab, isAware = false, gate }: Way): void {
  const { ControllerManager, FunctionData } = App;
  const needed = gate ? FunctionData.GetFuncOpenLevel(gate) : 0;
  if (!hasLevel(needed)) return;
  // The list goes first: it shows the town again, which the feature may hide.
  ControllerManager.close(list);
  if (isTab) {
    GlobalData.isVipMissionLeave = false;
    MainUIUtil.openMainSys(opens);
    return;
  }
  GlobalData[leaveFlags[list]] = isAware;
  ControllerManager.open(opens, arg);
  GlobalData[leaveFlags[list]] = true;
}
