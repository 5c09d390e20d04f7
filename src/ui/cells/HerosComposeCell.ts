import { defineClass } from '#core/classes';
import type { PrizeVo } from '#data/PrizeVo';
import type { Picture } from '#engine/Picture';
import type { Parts } from '#engine/parts';
import { HeadCell } from './HeadCell';
import type { HerosComposeCellSkin } from './HeadSkins';
import { drawHead } from './heroHead';

export interface HerosComposeCell extends Parts<typeof HerosComposeCellSkin> {}

const FULL = 96;

/** The head of a hero that may be put together, with how much of what it needs is there. */
export class HerosComposeCell extends HeadCell {
  constructor() {
    super('HerosComposeCellSkin');
    this.initView();
  }

  protected get mark(): Picture {
    return this.selected;
  }

  override initNull(): void {
    super.initNull();
    this.numTxt.text = '';
    this.bar.width = 0;
  }

  override get vo(): PrizeVo | null {
    return this.record;
  }
  override set vo(vo: PrizeVo | null) {
    this.record = vo;
    this.selected.visible = drawHead(this, vo, false) && Boolean(vo.selected);
  }

  updateNum(have: number, need: number): void {
    if (!this.record) return;
    this.numTxt.text = `${have}/${need}`;
    this.bar.width = need > 0 ? Math.min(FULL, (FULL * have) / need) : FULL;
  }
}
defineClass('HerosComposeCell', HerosComposeCell);
