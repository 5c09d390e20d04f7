import { ItemRendererBase } from '#core/ComponentBase';
import { ObjectPool } from '#core/ObjectPool';
import { playCellEffect } from '#core/viewTweens';
import type { BagEntry } from '#data/BagData';
import { ResType } from '#data/enums';
import { TouchEvent } from '#engine/touch';
import { GoodsCell } from '#ui/cells/GoodsCell';
import { FragCell } from './FragCell';

/** An entry of the bag, with the kind of its tab. */
export interface BagItem {
  entry: BagEntry;
  type: number;
}

class BagRow<C extends GoodsCell | FragCell> extends ItemRendererBase<BagItem> {
  constructor(readonly cell: C) {
    super();
    this.width = this.height = 108;
    this.addChild(cell);
    this.addEventListener(TouchEvent.BEGIN, () => playCellEffect(cell));
  }
  protected override dataChanged(): void {
    this.cell.showType = this.data.type;
    this.cell.vo = this.data.entry;
  }
}
export class GoodsRow extends BagRow<GoodsCell> {
  constructor() {
    super(new GoodsCell(ResType.Prop));
  }
}
export class FragRow extends BagRow<FragCell> {
  constructor() {
    super(new FragCell());
  }
}

/** An entry's cell, from the pool. */
export function takeCell(entry: BagEntry, type: number): GoodsCell | FragCell {
  const cell = ObjectPool.pop<GoodsCell | FragCell>(type === ResType.Fragment ? 'FragCell' : 'GoodsCell', type);
  cell.showType = type;
  cell.initView();
  cell.vo = entry;
  return cell;
}
