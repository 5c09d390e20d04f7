import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { PlatformCons } from '#data/enums';
import { LangType } from '#data/LangType';
import { QudaoCons } from '#platform/QudaoCons';

/** Where gift codes are entered: the window of events, and its panel. */
export const GIFT_CODES = [0, ActType.GiftExchange] as const;

const GUEST = 0;
const REGISTERED = 1;
/** Platforms where customers are served by an account of ours. */
const served: ReadonlySet<number> = new Set([PlatformCons.WEI_XIN, PlatformCons.WEIXIN_WEB, PlatformCons.QQ]);

/** Which buttons of the settings this build and this account have; all others are always there. */
export function shownButtons() {
  const { quDao: channel, selfRoleVo } = GlobalData;
  const isApp = !CommonConfig.isWeb(CommonConfig.platform);
  const hasOwnAccounts = isApp && !QudaoCons.isAndroidQudao(channel) && !QudaoCons.isIosQudao(channel);
  const hasCommunity =
    QudaoCons.isTest(channel) || QudaoCons.isHaiwaiAndroid(channel) || QudaoCons.isHaiwaiIOS(channel);
  return {
    regBtn: hasOwnAccounts && Number(selfRoleVo.ty) === GUEST,
    chgpwBtn: hasOwnAccounts && Number(selfRoleVo.ty) === REGISTERED,
    joinGroupBtn: isApp && hasCommunity,
    langBtn: isApp && LangType.isCanChangeLang(channel),
    exitBtn: isApp,
    feedbackBtn: isApp,
    // Without its panel the window would show another event.
    giftBtn: App.ControllerManager.canOpen('WonderfulActController', GIFT_CODES),
    contactServiceBtn: served.has(CommonConfig.platform),
  };
}
