import { QudaoCons } from './QudaoCons';

const all = ['en', 'zh_CN', 'zh_TW', 'th', 'vi', 'ko', 'ja'];

/** The language of the game, from that of the device and what the channel offers. */
export function shellLanguage(language: string, quDao: number, isIos: boolean): string {
  const exact = (offered: readonly string[]): string => (offered.includes(language) ? language : 'en');
  if (isIos) {
    if (!QudaoCons.isHaiwaiIOS(quDao) && !QudaoCons.isHaiwaiIOSKo(quDao)) return 'zh_CN';
    return all.includes(language) ? language : (['th', 'vi', 'ko', 'ja'].find((one) => language.includes(one)) ?? 'en');
  }
  if (quDao === QudaoCons.TEST_LAN || (quDao >= 5601 && quDao <= 5605)) return exact(all);
  return quDao === 5606 ? exact(['en', 'zh_TW', 'ja']) : 'zh_CN';
}
