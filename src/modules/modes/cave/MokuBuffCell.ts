import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { BaseDungeonBuffPoolInfo } from '#data/tables';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { BaseCell } from '#ui/cells/BaseCell';
import type { MokuBuffCellSkin } from './CaveMapSkins';

export interface MokuBuffCell extends Parts<typeof MokuBuffCellSkin> {}

/** A boost's picture. A tap may tell what it does. */
export class MokuBuffCell extends BaseCell<BaseDungeonBuffPoolInfo> {
  constructor(tapShowTip = true) {
    super('MokuBuffCellSkin');
    this.tapShowTip = tapShowTip;
    if (tapShowTip) this.addEventListener(TouchEvent.TAP, this.showTip, this);
  }

  override get vo(): BaseDungeonBuffPoolInfo | null {
    return this.record;
  }
  override set vo(buff: BaseDungeonBuffPoolInfo | null) {
    this.initNull();
    this.showDian(false);
    this.record = buff;
    if (buff) this.iconImg.source = buff.buff_no;
  }

  private showTip(): void {
    if (this.tapShowTip && this.record) App.ControllerManager.open('PrizeTipController', this.record);
  }
  cancelShowTip(): void {
    this.tapShowTip = false;
    this.removeEventListener(TouchEvent.TAP, this.showTip, this);
  }

  showHideNumTxt(visible: boolean): void {
    this.numTxt.visible = visible;
  }
  showDian(visible: boolean): void {
    this.dianImg.visible = visible;
  }
  initNull(): void {
    this.iconImg.source = this.numTxt.text = '';
  }

  override dispose(): void {
    this.cancelShowTip();
    this.record = null;
    this.initNull();
    super.dispose();
  }
}
defineClass('MokuBuffCell', MokuBuffCell);
