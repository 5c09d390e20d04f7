import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { PlatformCons } from '#data/enums';
import { QudaoCons } from '#platform/QudaoCons';

type Prices = readonly [clothes: string, training: string];

/** What a pack would cost without its discount, as each channel writes it. */
function pricesOf(channel: number): Prices {
  if (QudaoCons.isHaiwaiIOSKo(channel)) return ['₩650000', '₩11900000'];
  const inWon = [QudaoCons.TARNEL_OVERSEAS_CARN_4, QudaoCons.TARNEL_OVERSEAS_CARN_5] as number[];
  if (inWon.includes(channel)) return ['₩6500000', '₩11900000'];
  if (QudaoCons.isHaiwaiAndroid(channel) || QudaoCons.isHaiwaiIOS(channel)) return ['$49.99', '$99.99'];
  const isHidden = CommonConfig.platform === PlatformCons.WEI_XIN && GlobalData.isWXBanshu === 1;
  return isHidden || GlobalData.isQQIOS ? ['', ''] : ['328元', '648元'];
}

export const GetoriginalPrice1 = (): string => pricesOf(GlobalData.quDao)[0];
export const GetoriginalPrice2 = (): string => pricesOf(GlobalData.quDao)[1];
