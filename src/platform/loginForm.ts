import { GlobalData } from '#core/GlobalData';
import { QudaoCons } from './QudaoCons';

type Fields = Record<string, string | number | boolean | undefined>;

/** What the gateway needs from each channel's login. */
export function loginForm(data: Fields, quDao: number): Fields {
  const pick = (...keys: string[]): Fields => Object.fromEntries(keys.map((key) => [key, data[key]]));
  const text = (key: string): string => String(data[key] ?? '');
  if ([3, 2, 11, 12].includes(quDao)) {
    GlobalData.login_account = text('userName');
    return { username: data.userName, token: data.token, game_id: data.game_id ?? 2 };
  }
  if (quDao === QudaoCons.YYB) {
    GlobalData.yyb_login_data = ['pf', 'pf_key', 'openid', 'openkey', 'opentype'].map(text).join('|');
    return pick('device_id', 'opentype', 'openid', 'openkey', 'display_name');
  }
  if (quDao === QudaoCons.RQ_CARN) {
    GlobalData.login_account = text('openid');
    return pick('device_id', 'sign', 'openid', 'timestamp');
  }
  const native = (quDao >= 5501 && quDao <= 5506) || (quDao >= 5601 && quDao <= 5606);
  const ios = QudaoCons.isIosQudao(quDao) || QudaoCons.isHaiwaiIOSKo(quDao);
  if (!native && !ios) return {};
  GlobalData.device_id = text('device_id');
  GlobalData.login_account = text('login_account');
  const { TARNEL_OVERSEAS_CARN_4, TARNEL_OVERSEAS_CARN_5 } = QudaoCons;
  const isLabelled = native && quDao !== TARNEL_OVERSEAS_CARN_4 && quDao !== TARNEL_OVERSEAS_CARN_5;
  if (isLabelled && data.channelLabel !== undefined) GlobalData.channelLabel = text('channelLabel');
  if (QudaoCons.isGuoNeiIOS(quDao) || QudaoCons.isHaiwaiIOS(quDao)) GlobalData.session_id = text('session_id');
  return pick('device_id', 'login_account', 'session_id', 'display_name');
}
