import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { messageWith } from '#data/messageWith';
import { BaseSceneList } from '#data/tables';
import * as words from '#data/words';
import { stageName } from '#modules/battle/api';
import { QudaoCons } from '#platform/QudaoCons';

/** Whoever has never paid has to come this far in the campaign before others hear them. */
const [ABROAD, AT_HOME] = [20, 25];

/** What the player has to do before they may write; empty when they may. */
export function refusalToWrite(): string {
  const { quDao, selfRoleVo } = GlobalData;
  const isAbroad = QudaoCons.isHaiwaiIOS(quDao) || QudaoCons.isHaiwaiAndroid(quDao);
  const isAtHome = QudaoCons.isTest(quDao) || QudaoCons.isGuoNei(quDao);
  const needed = isAbroad ? ABROAD : isAtHome ? AT_HOME : 0;
  if (selfRoleVo.vip > 0 || (Number(selfRoleVo.last_scene_id) || 0) >= needed) return '';
  const stage = stageName(BaseSceneList.getInfo(needed), (id) => BaseMessagesList.getMessage(id));
  return messageWith(isAbroad ? words.chatOpensALittle25066 : words.chatOpensALittle25065, stage);
}

/** Seconds between two lines to the whole world. */
export const worldPause = (): number => (QudaoCons.isHaiwaiAndroid(GlobalData.quDao) ? 10 : 15);
