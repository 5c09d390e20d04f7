import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { isOverseas } from '#data/LangType';
import { QudaoCons } from '#platform/QudaoCons';

/** What the gateway answers to a login. */
export interface TokenReply {
  host?: string;
  ip?: string;
  uri?: string;
  port?: number;
  auth_token?: string;
  login_token?: string;
  dist_id?: number;
  name?: string;
}

/** Keeps the server and the tokens that the gateway has given; what it left out stays as it was on the device. */
export function keepSession({ host, ip, uri, port, auth_token, login_token, dist_id, name }: TokenReply): void {
  CommonConfig.host = host || ip || '';
  if (uri) CommonConfig.url = uri;
  CommonConfig.port = Number(port ?? 0);
  CommonConfig.auth_token = auth_token ?? '';
  CommonConfig.login_token = login_token ?? '';
  CommonConfig.distName = name ?? '';
  GlobalData.dist_id = Number(dist_id ?? 0);
  const { quDao, select_vpc } = GlobalData;
  const chooses = QudaoCons.isTest(quDao) || isOverseas(quDao);
  if (chooses && select_vpc && GlobalData.point_auto_id > 0) {
    CommonConfig.host = select_vpc.trim();
    CommonConfig.url = '';
  }
  for (const [key, value] of Object.entries({ auth_token, login_token, dist_id, dist_name: name }))
    if (value) GlobalData.setLocalItem(key, String(value));
}
