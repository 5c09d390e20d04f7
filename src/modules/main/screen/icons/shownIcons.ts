import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import { LangType } from '#data/LangType';
import { type IconName, guildWarLevel } from './iconTable';

const [LIMITED_LEVEL, MONTH_LEVEL] = [20, 33];
/** Days left of a month card that the player is reminded of; those below 0 have passed. */
const cardDays = new Set([1, -1, -2]);

export const isCardEnding = (): boolean => {
  const { BMonthCardRestDay, SMonthCardRestDay } = GlobalData.selfRoleVo;
  return cardDays.has(BMonthCardRestDay) || cardDays.has(SMonthCardRestDay);
};

type Choice = [IconName, boolean];
const chosen = (choices: Choice[]): IconName[] => choices.flatMap(([name, isShown]) => (isShown ? name : []));

/** Icons that come as the player rises. */
export function iconsOfLevel(): IconName[] {
  const { level } = GlobalData.selfRoleVo;
  return chosen([
    ['timeBtn', level >= LIMITED_LEVEL],
    ['monthBtn', level >= MONTH_LEVEL],
  ]);
}

/** Icons that the town begins with for this player, on this platform. */
export function iconsAtStart(): IconName[] {
  const { selfRoleVo } = GlobalData;
  const { platform } = CommonConfig;
  return [
    ...iconsOfLevel(),
    ...chosen([
      ['yuekaBtn', isCardEnding()],
      ['guildBattleBtn', selfRoleVo.guild_id > 0 && selfRoleVo.guild_level >= guildWarLevel()],
      ['shareBtn', LangType.hasCommunity],
      ['wxshareBtn', platform === PlatformCons.WEI_XIN || platform === PlatformCons.QQ],
      ['wxpublicBtn', platform === PlatformCons.WEI_XIN],
    ]),
  ];
}
