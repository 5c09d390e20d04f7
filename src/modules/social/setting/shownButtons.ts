import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import { LangType } from '#data/LangType';
import { QudaoCons } from '#platform/QudaoCons';

const GUEST = 0;
const REGISTERED = 1;
/** Platforms where customers are served by an account of ours. */
const served: ReadonlySet<number> = new Set([PlatformCons.WEI_XIN, PlatformCons.WEIXIN_WEB, PlatformCons.QQ]);

/** Which buttons of the settings this build and this account have; all others are always there. */
export function shownButtons() {
  const { quDao: channel, selfRoleVo } = GlobalData;
  const isApp = !CommonConfig.isWeb(CommonConfig.platform);
  const hasOwnAccounts = isApp && !QudaoCons.isAndroidQudao(channel) && !QudaoCons.isIosQudao(channel);
  return {
    regBtn: hasOwnAccounts && Number(selfRoleVo.ty) === GUEST,
    chgpwBtn: hasOwnAccounts && Number(selfRoleVo.ty) === REGISTERED,
    joinGroupBtn: isApp && LangType.hasCommunity,
    langBtn: isApp && LangType.isCanChangeLang(channel),
    exitBtn: isApp,
    feedbackBtn: isApp,
    contactServiceBtn: served.has(CommonConfig.platform),
  };
}
