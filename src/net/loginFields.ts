import { GlobalData } from '#core/GlobalData';
import { QudaoCons } from '#platform/QudaoCons';

/** What every login of a role tells of its device. */
export function loginFields(): Record<string, unknown> {
  const fields: Record<string, unknown> = {
    d: GlobalData.isIos ? 2 : 1,
    e: GlobalData.device_id,
    lang: GlobalData.LANGUAGE,
  };
  if (GlobalData.quDao === QudaoCons.YYB) {
    const parts = (GlobalData.yyb_login_data ?? '').split('|');
    for (const [at, key] of ['pf', 'pf_key', 'open_id', 'open_key', 'open_type'].entries())
      fields[key] = parts[at] ?? '';
  }
  return fields;
}
