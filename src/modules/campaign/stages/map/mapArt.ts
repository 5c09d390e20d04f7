import { BattleConst, type Place } from '#data/BattleConst';
import { BaseSceneList, type Info } from '#data/tables';
import { resources } from '#engine/resources';

export type MapRow = Info<'BaseMapList'>;

const PAGE = 8;
/** From these maps on the land is the same, and more or fewer stages stand on it. */
const [SECOND_PAGE, SHORT_MAPS] = [9, 33];
const SHARED = 4;

/** Which map of its page it is, from 0 on. */
const placeOf = ({ map_order, map_difficulty }: MapRow): number => map_order - PAGE * (map_difficulty - 1) - 1;

/** Where the stages of a map stand. */
export function stagePlaces(map: MapRow): readonly Place[] {
  const place = placeOf(map);
  let layout = place;
  if (map.map_order >= SHORT_MAPS) layout += 12;
  else if (map.map_order >= SECOND_PAGE && place < SHARED) layout += 8;
  return BattleConst.GUANKA_POSITION[layout] ?? [];
}

/** The land on which the stages stand. */
export function landOf(map: MapRow): string {
  const place = placeOf(map);
  const shares = map.map_order >= SECOND_PAGE && place < SHARED;
  return `${shares ? `map_0${place + 1}` : map.map_no}_zhong_png`;
}

export const hasNearStrips = ({ map_no }: MapRow): boolean => resources.has(`${map_no}_jin_qian_1_png`);

/** Where the fights of a map take place: wanted as soon as the player looks at their line-up. */
export const fieldOf = ({ map_id }: MapRow): string => `${BaseSceneList.getMapInfos(map_id)?.[0]?.scene_no ?? ''}_jpg`;

/** Everything that a map is drawn with, and the field of its fights. */
export function artOf(map: MapRow): string[] {
  const { map_no } = map;
  const keys = [landOf(map), `${map_no}_qian_1_png`, `${map_no}_qian_2_png`, `${map_no}_hou_jpg`, fieldOf(map)];
  if (map_no === 'map_05') keys.push('map_obj_1_png');
  if (hasNearStrips(map)) keys.push(`${map_no}_jin_qian_1_png`, `${map_no}_jin_qian_2_png`);
  return keys;
}
