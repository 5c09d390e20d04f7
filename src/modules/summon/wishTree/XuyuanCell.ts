import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import type { Parts } from '#engine/parts';
import { BaseCell } from '#ui/cells/BaseCell';
import type { HerosCellItem } from '#ui/cells/HerosCellItem';
import type { XuyuanCellSkin } from './XuyuanSkins';

export interface XuyuanCell extends Parts<typeof XuyuanCellSkin> {}

/** A hero who would come back, and how often. */
export class XuyuanCell extends BaseCell {
  constructor() {
    super('XuyuanCellSkin');
  }

  setData(role: number, count: number): void {
    GlobalData.cacheGroupChildren2(this.effG);
    const vo = new PrizeVo(ResType.Hero, role, 1);
    const cell = ObjectPool.pop<HerosCellItem>('HerosCellItem');
    cell.initView();
    cell.data = vo;
    this.effG.addChild(cell);
    this.levelTxt.text = String(count);
  }
  setScale(x: number, y: number): void {
    Object.assign(this, { scaleX: x, scaleY: y });
  }

  override dispose(): void {
    GlobalData.cacheGroupChildren2(this.effG);
    super.dispose();
  }
}
