import { ObjectPool } from '#core/ObjectPool';
import type { Group } from '#engine/Group';
import type { AvatarCell } from '#ui/cells/AvatarCell';

/** How far a friend has come. */
export interface Friend {
  /** The id. Some servers don't tell it. */
  a?: number;
  /** May begin with the server: "s12.". */
  b: string;
  /** The avatar. */
  c: number;
  /** The level. */
  d: number;
  /** The stage or floor that they have reached. */
  e: number;
  /** The server. */
  f?: number;
}

/** More than this many faces would hide the place where they stand. */
const MOST = 3;
const SIZE = 108;

/** Side by side in a box that is as wide as they need, with its middle where it stands. */
export function showAvatars(box: Group, friends: readonly Friend[], scale: number, step: number): AvatarCell[] {
  const shown = friends.slice(0, MOST);
  box.width = SIZE * scale + step * (shown.length - 1);
  box.originX = box.width / 2;
  return shown.map(({ c, d }, at) => {
    const cell = ObjectPool.pop<AvatarCell>('AvatarCell');
    cell.initView();
    cell.setData(c, scale, scale, d);
    cell.showLevelTxt(true);
    cell.x = step * at;
    // Each one's level, at its right edge, stays in sight.
    return box.addChildAt(cell, 0);
  });
}

export function clearAvatars(cells: AvatarCell[]): void {
  for (const cell of cells.splice(0)) ObjectPool.giveBack(cell);
}
