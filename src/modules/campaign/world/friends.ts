import { ObjectPool } from '#core/ObjectPool';
import type { Box } from '#engine/Node';
import type { AvatarCell } from '#ui/cells/AvatarCell';

/** How far a friend has come. */
export interface Friend {
  /** May begin with the server: "s12.". */
  b: string;
  /** The avatar. */
  c: number;
  /** The level. */
  d: number;
  /** The stage or floor that he has reached. */
  e: number;
  /** The server. */
  f?: number;
}

/** More than so many faces would hide the place where they stand. */
const MOST = 3;

export function showAvatars(box: Box, friends: readonly Friend[], scale: number): AvatarCell[] {
  return friends.slice(0, MOST).map(({ c, d }) => {
    const cell = ObjectPool.pop<AvatarCell>('AvatarCell');
    cell.initView();
    cell.setData(c, scale, scale, d);
    cell.showLevelTxt(true);
    return box.addChild(cell);
  });
}

export function clearAvatars(cells: AvatarCell[]): void {
  for (const cell of cells.splice(0)) {
    cell.dispose();
    ObjectPool.push(cell);
  }
}
