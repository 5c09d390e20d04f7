import type { PrizeVo } from '#data/PrizeVo';
import type { Picture } from '#engine/Picture';
import { BaseCell } from './BaseCell';
import { type HeadParts, clearHead } from './heroHead';

export interface HeadCell extends HeadParts {}

/** What every cell with a hero's head can be told to show. */
export abstract class HeadCell extends BaseCell<PrizeVo> {
  /** Lies over a chosen head. */
  protected abstract readonly mark: Picture;

  initView(): void {
    this.asNew();
    this.levelTxt.visible = true;
    this.noget.visible = this.iconLockBg.visible = this.mark.visible = false;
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
    this.mark.visible = Boolean(this.record?.selected);
  }
  cancelSelected(): void {
    this.mark.visible = false;
  }
  setLocked(): void {
    this.locked.visible = Boolean(this.record?.locked);
  }

  initNull(): void {
    clearHead(this);
    this.mark.visible = this.iconLockBg.visible = false;
  }

  override dispose(): void {
    this.initNull();
    this.record = null;
    super.dispose();
  }
}
