import { classOf, defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseDungeonBuffPoolList, type BaseDungeonBuffPoolInfo } from '#data/tables';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import type { MokuBuffTipSkin } from './TipSkins';

export interface MokuBuffTipView extends Parts<typeof MokuBuffTipSkin> {}
/** What a buff of the roguelike dungeon does. */
export class MokuBuffTipView extends PopUp {
  protected readonly skinFile = 'MokuBuffTipSkin';
  protected override get endsFeature(): boolean {
    return true;
  }

  override initUI(): void {
    super.initUI();
    this.cellPos.visible = false;
    wrapText(this.descTxt);
  }

  override open(buff: BaseDungeonBuffPoolInfo): void {
    this.nameTxt.text = BaseMessagesList.getMessage(buff.buff_name);
    this.descTxt.text = BaseDungeonBuffPoolList.ParseEffect(buff.buff_id);
    this.group.height = Math.max(156, this.descTxt.y + this.descTxt.textHeight + 30);
    super.open();
    this.showCell(buff);
  }

  private showCell(buff: BaseDungeonBuffPoolInfo): void {
    const MokuBuffCell = classOf('MokuBuffCell');
    if (!MokuBuffCell) return;
    const cell = this.group.addChild(new MokuBuffCell(false));
    const { x, y } = this.cellPos;
    Object.assign(cell, { vo: buff, x, y });
    this.whileOpen.add(() => cell.dispose());
  }
}
defineClass('MokuBuffTipView', MokuBuffTipView);
