import { peerOf } from '#core/classes';
import { ActiveCopyUtil } from '#core/featureConstants';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle } from '#data/enums';
import type { Payload } from '#data/PlayerState';
import { BaseSceneList } from '#data/tables';
import type { LineupArg } from './fightRequests';

/** Where players fight each other. */
const DUEL_SCENE = 'scene_30000_jpg';
const TRIAL_SCENE = 'scene_04_jpg';

const inScenes = new Set<number>([
  Battle.HOMESTEAD_MONSTER,
  Battle.SPACE_CAMP,
  Battle.UNION_COPY,
  Battle.FRIEND_SMALL_MONSTER,
  Battle.VS_FRIEND_BOSS,
  Battle.MONTH_BOSS,
  Battle.WORLD_BOSS,
]);

/** The picture of the place where the fight will be; none for a scene that isn't there. */
export function backgroundOf({ type, data }: LineupArg): string {
  const art = (scene: unknown): string => {
    const name = BaseSceneList.getInfo(Number(scene) || 0)?.scene_no;
    return name ? `${name}_jpg` : '';
  };
  if (type === Battle.CUSTOMS_PASS)
    return art(peerOf('ZhanYiUtils').showData?.hook_scene_id ?? GlobalData.selfRoleVo.hook_scene_id);
  if (type === Battle.MO_SHI_TOWER) return art(peerOf('TowerUtil').scene_id ?? data?.scene_id);
  if (type === Battle.ACTIVE_COPY) return art((ActiveCopyUtil.battleData?.data as Payload)?.scene_id ?? data?.scene_id);
  if (type === Battle.BRAVE_COPY) return TRIAL_SCENE;
  return inScenes.has(type) ? art(data?.scene_id) : DUEL_SCENE;
}
