import type { BaseController } from '#core/BaseController';
import type { BaseProxy } from '#core/BaseProxy';
import type { NumberBox } from '#core/NumberBox';
import { ObjectPool } from '#core/ObjectPool';
import type { BagEntry } from '#data/BagData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ColorType } from '#data/ColorType';
import { GameEvent } from '#data/GameEvent';
import { BaseChipList } from '#data/tables';
import { ResType } from '#data/enums';
import type { Parts } from '#engine/parts';
import { defineWindow } from '#modules/activity/api';
import type { FragCell } from '#modules/bag/bag/FragCell';
import { JSUtil } from '#platform/JSUtil';
import { PopUp } from '#ui/PopUp';
import type { HeroFragCallSkin } from './FragmentSkins';

/** Each feature that has this window asks through its own proxy; false when the former request is still under way. */
type Caller = BaseProxy & { req10607?(chip: number, count: number): boolean };

export interface HeroFragCallView extends Parts<typeof HeroFragCallSkin> {
  numBox: NumberBox;
}

/** How many heroes shall be made of one kind of fragments. */
export class HeroFragCallView extends PopUp<BaseController> {
  protected readonly skinFile = 'HeroFragCallSkin';
  private chip = 0;
  private needed = 0;
  private cell: FragCell | null = null;

  override initUI(): void {
    super.initUI();
    this.isShowMask = true;
    this.numBox.initComponent(false, false);
    this.numBox.addEventListener(GameEvent.NUMBERBOX_CHANGE, () => this.showCount());
    this.whenReady(this.callBtn, () => {
      const count = this.numBox.getValue();
      const proxy = this.proxy as Caller | null;
      if (count > 0 && proxy?.req10607?.(this.chip, count)) this.leaveAtOnce();
    });
  }

  override open([[chip, owned]]: [entry: BagEntry, type: number]): void {
    super.open();
    const row = BaseChipList.getInfo(chip);
    this.chip = chip;
    this.needed = row?.collect_num ?? 0;
    this.nameTxt.text = BaseMessagesList.getMessage(row?.chip_name ?? 0);
    this.nameTxt.color = ColorType.getColorByQuality(row?.chip_quality ?? 1);
    this.cell = ObjectPool.giveBack(this.cell);
    const cell = ObjectPool.pop<FragCell>('FragCell', ResType.Fragment);
    cell.showType = ResType.Fragment;
    cell.initView();
    cell.vo = [chip, owned];
    this.cell = this.cellPos.addChild(cell);
    const most = this.needed > 0 ? Math.floor(owned / this.needed) : 0;
    this.numBox.setOption(1, most);
    this.numBox.setValue(most);
    this.showCount();
  }
  private showCount(): void {
    this.cell?.updateNum(this.numBox.getValue() * this.needed);
  }

  override close(): void {
    super.close();
    JSUtil.hideBottomUIMenu();
    this.cell = ObjectPool.giveBack(this.cell);
  }
}
defineWindow('HeroFragCallView', HeroFragCallView);
