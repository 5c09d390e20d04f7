import { GlobalData } from '#core/GlobalData';
import { QudaoCons } from '#platform/QudaoCons';

/** Hours until somebody who has left a guild may join another one. */
export function guildWait(): number {
  const { quDao } = GlobalData;
  return QudaoCons.isTest(quDao) || QudaoCons.isHaiwaiAndroid(quDao) || QudaoCons.isHaiwaiIOS(quDao) ? 2 : 24;
}
