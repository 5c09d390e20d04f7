import { classOf, defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseDungeonBuffPoolList, type BaseDungeonBuffPoolInfo } from '#data/tables';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import type { MokuBuffTipSkin } from './TipSkins';

/** Comes with the dungeon. */
interface BuffCell extends Node {
  vo: BaseDungeonBuffPoolInfo | null;
  dispose(): void;
}

export interface MokuBuffTipView extends Parts<typeof MokuBuffTipSkin> {}
/** What a buff of the roguelike dungeon does. */
export class MokuBuffTipView extends PopUp {
  protected readonly skinFile = 'MokuBuffTipSkin';
  protected override get endsFeature(): boolean {
    return true;
  }
  private cell: BuffCell | null = null;

  override initUI(): void {
    super.initUI();
    this.cellPos.visible = false;
    wrapText(this.descTxt);
  }

  override open(buff: BaseDungeonBuffPoolInfo): void {
    this.nameTxt.text = BaseMessagesList.getMessage(buff.buff_name);
    this.descTxt.text = BaseDungeonBuffPoolList.ParseEffect(buff.buff_id);
    this.group.height = Math.max(156, this.descTxt.y + this.descTxt.textHeight + 30);
    this.showCell(buff);
    super.open();
  }

  private showCell(buff: BaseDungeonBuffPoolInfo): void {
    this.cell?.dispose();
    this.cell = null;
    const MokuBuffCell = classOf('MokuBuffCell');
    if (!MokuBuffCell) return;
    this.cell = this.group.addChild(new MokuBuffCell(false));
    this.cell.vo = buff;
    this.cell.x = this.cellPos.x;
    this.cell.y = this.cellPos.y;
  }

  override destroy(): void {
    this.cell?.dispose();
    this.cell = null;
    super.destroy();
  }
}
defineClass('MokuBuffTipView', MokuBuffTipView);
