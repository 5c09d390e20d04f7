import { BaseSceneList } from '#data/tables';
import { fightKind } from '#modules/battle/kinds';
import type { LineupArg } from './fightRequests';

/** Where players fight each other. */
const DUEL_SCENE = 'scene_30000_jpg';

/** The picture of the place where the fight will be; none for a scene that isn't there. */
export function backgroundOf({ type, data }: LineupArg): string {
  const kind = fightKind(type);
  if (!kind.scene) return kind.background ?? DUEL_SCENE;
  const name = BaseSceneList.getInfo(Number(kind.scene(data)) || 0)?.scene_no;
  return name ? `${name}_jpg` : '';
}
