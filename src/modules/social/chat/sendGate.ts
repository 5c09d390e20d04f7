import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { QudaoCons } from '#platform/QudaoCons';

/** Who plays for nothing has to come this far in the campaign before others hear him. */
const [ABROAD, AT_HOME] = [20, 25];

/** Why the player may not write yet, as the number of a message; 0 when he may. */
export function refusalToWrite(): number {
  const { quDao, selfRoleVo } = GlobalData;
  if (selfRoleVo.vip > 0) return 0;
  const stage = Number(selfRoleVo.last_scene_id) || 0;
  if (QudaoCons.isHaiwaiIOS(quDao) || QudaoCons.isHaiwaiAndroid(quDao))
    return stage < ABROAD ? words.chatOpensALittle25066 : 0;
  if (QudaoCons.isTest(quDao) || QudaoCons.isGuoNei(quDao)) return stage < AT_HOME ? words.chatOpensALittle25065 : 0;
  return 0;
}

/** Seconds between two lines to the whole world. */
export const worldPause = (): number => (QudaoCons.isHaiwaiAndroid(GlobalData.quDao) ? 10 : 15);
