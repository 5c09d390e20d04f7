import { TowerUtil } from './TowerUtil';

/** The scene of the first floor follows this number. */
const BEFORE_FIRST = 20_000;
/** How many are shown above and below the player's own. */
const AROUND = 5;

export const sceneOf = (floor: number): number => BEFORE_FIRST + floor;
export const floorOf = (scene: number): number => scene - BEFORE_FIRST;
export const isFloor = (scene: number): boolean => floorOf(scene) > 0 && floorOf(scene) <= TowerUtil.maxTowerLayerNum;

/** A champion guards every fifth floor. */
export const isGreat = (floor: number): boolean => floor % 5 === 0;

/** The lowest and the highest floor that can be seen. */
export function floorsAround(now: number): [lowest: number, highest: number] {
  const top = TowerUtil.maxTowerLayerNum;
  if (now + AROUND >= top) return [top - 2 * AROUND, top];
  return [Math.max(1, now - AROUND), now + AROUND];
}
