import { ObjectPool } from '#core/ObjectPool';
import type { Group } from '#engine/Group';
import type { AvatarCell } from './AvatarCell';

/** A player's picture in a row, from the pool and back. */
export class Portrait {
  private cell: AvatarCell | null = null;

  constructor(
    private readonly box: Group,
    private readonly scale = 0.68,
  ) {}

  /** With a level, this is shown too. */
  show(avatar: number, level?: number): void {
    const cell = (this.cell ??= ObjectPool.pop<AvatarCell>('AvatarCell'));
    cell.initView();
    cell.setData(avatar, this.scale, this.scale, level);
    if (level !== undefined) cell.showLevelTxt(true);
    this.box.addChild(cell);
  }

  clear(): void {
    if (this.cell) ObjectPool.giveBack(this.cell);
    this.cell = null;
  }
}
