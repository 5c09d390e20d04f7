import { ObjectPool } from '#core/ObjectPool';
import type { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import type { Group } from '#engine/Group';
import type { Box } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { PrizeCell } from '#ui/cells/PrizeCell';

/** A reward cell from the pool. Whoever takes it gives it back. */
export function takePrizeCell(vo: PrizeVo, scale = 1): PrizeCell {
  const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
  cell.tapShowTip = true;
  cell.initView();
  cell.vo = vo;
  cell.setScale(scale);
  return cell;
}

/** Gives back all cells of a group, whatever they are doing. */
export function giveBackCells(group: Group): void {
  for (const cell of [...group.children]) {
    Tween.removeAll(cell);
    ObjectPool.giveBack(cell as PrizeCell);
  }
}

/** Says only what matters: one hero needs no count, and a thing has no level. */
export function labelPrize(cell: PrizeCell, { type, num, level }: PrizeVo): void {
  const isHero = type === ResType.Hero;
  cell.showHideNumTxt(isHero ? num > 1 : type !== ResType.Avatar);
  cell.showLevelTxt(isHero && level > 1);
}

/** Puts rewards side by side, in lines of as many as `columns`. */
export function layPrizes(
  box: Box,
  prizes: readonly PrizeVo[],
  { scale = 0.7, pitch = 82, columns = Infinity, x = 0, y = 0 } = {},
): PrizeCell[] {
  return prizes.map((vo, at) => {
    const cell = takePrizeCell(vo, scale);
    cell.x = x + (at % columns) * pitch;
    cell.y = y + Math.floor(at / columns) * pitch;
    return box.addChild(cell);
  });
}
