import { BaseMapList, BaseSceneList } from '#data/tables';

/** Areas on a page, one for each place of the picture. */
export const AREAS = 8;

const mapOf = (stage: number): number => BaseSceneList.getInfo(stage)?.map_id ?? 1;
export const areaOf = (map: number): number => map % AREAS || AREAS;
const pageOf = (map: number): number => BaseMapList.getInfo(map)?.map_difficulty ?? 1;
/** The map of an area, 1 to 8, on a page. */
export const mapAt = (page: number, area: number): number => AREAS * (page - 1) + area;

/** How far the player may go on the world map. */
export interface WorldProgress {
  hook: number;
  passed: number;
  /** Where they idle. */
  curMap: number;
  curPage: number;
  /** The page of the last stage that they have passed. */
  passedPage: number;
  /** The furthest map that they may reach. */
  maxMap: number;
  /** A map whose way has just opened; 0 for none. */
  newMap: number;
  /** The next page has just opened. */
  newPage: boolean;
}

export function progressOf(hook: number, passed: number, isFinished: boolean): WorldProgress {
  const curMap = mapOf(hook);
  const curPage = pageOf(curMap);
  const passedMap = mapOf(passed);
  const passedPage = pageOf(passedMap);
  let maxMap = Math.max(curMap, passedMap);
  let newMap = 0;
  const isAtEnd = !isFinished && BaseSceneList.getInfo(passed)?.is_last_scene === 1 && hook <= passed;
  const newPage = isAtEnd && BaseMapList.getInfo(passedMap)?.is_last_map === 1;
  if (isAtEnd && !newPage && passedPage === curPage) {
    newMap = BaseSceneList.getInfoByPre(passed)?.map_id ?? 0;
    maxMap = Math.max(maxMap, newMap);
  }
  return { hook, passed, curMap, curPage, passedPage, maxMap, newMap, newPage };
}

/** How many areas of a page are open, and which is shown first. */
export function pageView({ curMap, curPage, passedPage, maxMap, newPage }: WorldProgress, page: number) {
  const isNew = newPage && page === passedPage + 1;
  const open = isNew ? 1 : page < Math.max(curPage, passedPage) ? AREAS : areaOf(maxMap);
  return { open, first: page === curPage ? areaOf(curMap) : 1, isNew };
}

/** The stage to idle on after a tap on an open map: as far as the player has come there. */
export function targetOf({ hook, passed, maxMap }: WorldProgress, map: number): number {
  const stages = (BaseSceneList.getMapInfos(map) ?? []).map(({ scene_id }) => scene_id);
  const furthest = Math.max(hook, passed);
  return map < maxMap ? Math.min(furthest, Math.max(...stages)) : Math.max(furthest, Math.min(...stages));
}
