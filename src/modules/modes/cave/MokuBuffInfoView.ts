import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseDungeonBuffPoolList, type BaseDungeonBuffPoolInfo } from '#data/tables';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { MokuBuffInfoSkin } from './CaveMapSkins';
import { MokuBuffCell } from './MokuBuffCell';

export interface MokuBuffInfoView extends Parts<typeof MokuBuffInfoSkin> {}

/** What a boost does as often as the team has it. */
export class MokuBuffInfoView extends PopUp {
  protected readonly skinFile = 'MokuBuffInfoSkin';
  private cell: MokuBuffCell | null = null;

  override open({ info, num }: { info: BaseDungeonBuffPoolInfo; num: number }): void {
    super.open();
    this.nameTxt.text = BaseMessagesList.getMessage(info.buff_name);
    this.descTxt.text = BaseDungeonBuffPoolList.ParseEffect2(info.buff_id, num);
    const { x, y } = this.cellPos;
    this.cell?.dispose();
    this.cell = this.group.addChild(Object.assign(new MokuBuffCell(false), { x, y, vo: info }));
  }

  override destroy(): void {
    this.cell?.dispose();
    this.cell = null;
    super.destroy();
  }
}
defineClass('MokuBuffInfoView', MokuBuffInfoView);
