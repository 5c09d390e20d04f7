import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import * as words from '#data/words';
import { QudaoCons } from '#platform/QudaoCons';
import type { Order } from '#platform/adapters/sdk';
import { QGUtil, VivoUtil, WXUtil } from '#platform/adapters/SdkAdapter';
import { OppoUtil, UCUtil, WebUtil, WXWebUtil } from '#platform/adapters/webSdk';
import { QQUtil } from '#platform/adapters/QQUtil';
import { say } from '#ui/alerts/say';

type Pay = (order: Order) => void;

const C = QudaoCons;
/** Channels whose platforms have several stores. */
const stores: Readonly<Record<number, Record<number, Pay>>> = {
  [PlatformCons.QQ]: {
    [C.QQ]: (order) => QQUtil.QQPay(order),
    [C.QQ2]: (order) => QQUtil.ZUQQPay(order),
  },
  [PlatformCons.MIX]: {
    [C.H5_XIAOMI]: (order) => QGUtil.pay(order),
    [C.H5_UC]: (order) => UCUtil.pay(order),
    [C.H5_HUAWEI]: (order) => UCUtil.pay(order),
    [C.H5_OPPO]: (order) => OppoUtil.pay(order),
    [C.H5_MEIZU]: (order) => OppoUtil.pay(order),
    [C.H5_VIVO]: (order) => VivoUtil.pay(order),
  },
};

/** Hands an order of the game's server to the platform that the build was made for. */
export function payOrder(order: Order): void {
  const { platform } = CommonConfig;
  if (platform === PlatformCons.WEIXIN_WEB) WXWebUtil.pay(order);
  else if (platform === PlatformCons.WEB) WebUtil.pay(order);
  else if (platform !== PlatformCons.WEI_XIN) stores[platform]?.[GlobalData.quDao]?.(order);
  else if (GlobalData.bCanPay) WXUtil.pay(order);
  else say(words.paymentsArentPossibleAt416002);
}
