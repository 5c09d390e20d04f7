import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BootCampUtil } from '#modules/battle/api';
import { MissionUtil } from './MissionUtil';

afterEach(() => vi.restoreAllMocks());

const leaveVip = (): void => {
  MissionUtil.reOpenVipMissionView();
  MissionUtil.reOpenFirstChargeMainView();
  MissionUtil.reOpenTimeRecharge();
};

test.each<[string, object, () => void, unknown[][]]>([
  ['nowhere', {}, leaveVip, []],
  ['daily tasks', { isMissionLeave: true }, () => MissionUtil.reOpenMissionView(), [['MissionController', 0]]],
  [
    'achievements',
    { isAchievementLeave: true },
    () => MissionUtil.reOpenAchievementView(),
    [['AchievementController']],
  ],
  ['VIP tasks', { isVipMissionLeave: true }, leaveVip, [['VipController', { viptime: 2 }]]],
  ['a top-up ladder', { isTimeRechargeLeave: 4101 }, leaveVip, [['WonderfulActController', [1, 4101]]]],
  // The second opening would close the first window again.
  ['two offers', { isFirstChargeLeave: true, isTimeRechargeLeave: 4101 }, leaveVip, [['WonderfulActController', [3]]]],
])('whoever came from %s is led back there once', (_, flags, leave, windows) => {
  const open = vi.spyOn(App.ControllerManager, 'open').mockReturnValue(undefined);
  Object.assign(GlobalData, flags);
  leave();
  leave();
  expect(open.mock.calls).toEqual(windows);
});

test('whoever is led elsewhere from everything that is open comes back to no list later', () => {
  const open = vi.spyOn(App.ControllerManager, 'open').mockReturnValue(undefined);
  GlobalData.isMissionLeave = GlobalData.isAchievementLeave = true;
  App.ControllerManager.closeAll();
  MissionUtil.reOpenMissionView();
  MissionUtil.reOpenAchievementView();
  expect(open).not.toHaveBeenCalled();
});

test('another account finds no way back, and no red point, of the one before', () => {
  const left = { isMissionLeave: true, isAchievementLeave: true, isVipMissionLeave: true, isTimeRechargeLeave: 4102 };
  Object.assign(GlobalData, left, { isFirstChargeLeave: true, isHasTenDayReward: true, is2022RedPoint: true });
  Object.assign(BootCampUtil, { currentDay: 4, tabIndex: 2, chooseArr: [1] });
  GlobalData.dispose();
  const { isMissionLeave, isAchievementLeave, isVipMissionLeave, isFirstChargeLeave } = GlobalData;
  const { isTimeRechargeLeave, isHasTenDayReward, is2022RedPoint } = GlobalData;
  const flags = [isMissionLeave, isAchievementLeave, isVipMissionLeave, isFirstChargeLeave, isTimeRechargeLeave];
  expect([...flags, isHasTenDayReward, is2022RedPoint].filter(Boolean)).toEqual([]);
  expect({ ...BootCampUtil }).toMatchObject({ currentDay: 0, tabIndex: 0, chooseArr: [] });
});
