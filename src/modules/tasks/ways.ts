import { hasLevel } from '#ui/alerts/hasLevel';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { Opening } from '#core/peers';
import type { FunctionType } from '#data/FunctionType';
import { MainUIUtil } from '#modules/main/api';

/** Where a goal is reached. */
export interface Way {
  opens: Opening;
  /** The feature is one of the main screen's tabs. */
  isTab?: boolean;
  /** It shows something else to those who come from the list. */
  isAware?: boolean;
  /** The number under which the feature's level stands. */
  gate?: (typeof FunctionType)[keyof typeof FunctionType];
}

const levelOf = ({ gate }: Way): number => (gate ? App.FunctionData.GetFuncOpenLevel(gate) : 0);

/** The look of the button that leads there. Below the feature's level it is grey, and a tap on it names the level. */
export const lookOf = (way: Way | undefined): '' | 'disabled' =>
  way && GlobalData.selfRoleVo.level < levelOf(way) ? 'disabled' : '';

const leaveFlags = { MissionController: 'isMissionLeave', AchievementController: 'isAchievementLeave' } as const;

/** Leads from a list to where something is to be done. Whoever closes that feature comes back, but not from a tab. */
export function follow(list: keyof typeof leaveFlags, way: Way): void {
  if (!hasLevel(levelOf(way))) return;
  const { ControllerManager } = App;
  const { isTab, isAware = false } = way;
  const [feature, arg]: readonly [string, unknown?] = way.opens;
  // The list goes first: it shows the town again, which the feature may hide.
  ControllerManager.close(list);
  if (isTab) {
    GlobalData.isVipMissionLeave = false;
    MainUIUtil.openMainSys(feature);
    return;
  }
  GlobalData[leaveFlags[list]] = isAware;
  ControllerManager.open(feature, arg);
  GlobalData[leaveFlags[list]] = true;
}
