import { defineClass } from '#core/classes';
import type { PrizeVo } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import { BaseCell } from './BaseCell';
import type { HerosComposeCellSkin } from './HeadSkins';
import { clearHead, drawHead } from './heroHead';

export interface HerosComposeCell extends Parts<typeof HerosComposeCellSkin> {}

const FULL = 96;

/** The head of a hero that may be put together, with how much of what it needs is there. */
export class HerosComposeCell extends BaseCell<PrizeVo> {
  constructor() {
    super('HerosComposeCellSkin');
    this.initView();
  }

  initView(): void {
    Object.assign(this, { alpha: 1, visible: true, x: 0, y: 0, scaleX: 1, scaleY: 1 });
    this.levelTxt.visible = true;
    this.noget.visible = this.iconLockBg.visible = this.selected.visible = false;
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

  showGet(owned: boolean): void {
    this.noget.visible = !owned;
  }
  showDian(shown: boolean): void {
    this.dianImg.visible = shown;
  }
  showLevelTxt(shown: boolean): void {
    this.levelTxt.visible = shown;
  }
  hideLevelTxt(): void {
    this.levelTxt.visible = false;
  }
  setSelected(): void {
    this.selected.visible = Boolean(this.record?.selected);
  }
  cancelSelected(): void {
    this.selected.visible = false;
  }
  setLocked(): void {
    this.locked.visible = Boolean(this.record?.locked);
  }

  initNull(): void {
    clearHead(this);
    this.selected.visible = this.iconLockBg.visible = false;
    this.numTxt.text = '';
    this.bar.width = 0;
  }

  override dispose(): void {
    this.initNull();
    this.record = null;
    super.dispose();
  }
}
defineClass('HerosComposeCell', HerosComposeCell);
