import { ObjectPool } from '#core/ObjectPool';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import type { HerosCell } from './HerosCell';

/** The head of somebody whom the player is up against, from the pool: `GlobalData.cacheGroupChildren` gives it back. */
export function enemyHead(role: number, level: number, scale = 0.75): HerosCell {
  const vo = new PrizeVo(ResType.Hero, role, 1);
  vo.level = level;
  const cell = ObjectPool.pop<HerosCell>('HerosCell');
  cell.initView();
  cell.vo = vo;
  cell.scaleX = cell.scaleY = scale;
  return cell;
}
