import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { PathMar } from '#data/PathMar';
import { BaseVipList } from '#data/tables';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { fillList } from '#ui/kit/fillList';
import { TipWindow } from '#ui/tips/TipWindow';
import { wrapText } from '#ui/wrapText';
import type { VipFreePrizeItemSkin, VipFreePrizePreSkin } from './LogSkins';

interface Badge {
  currVipBg: Picture;
  currVipTxt: Label;
  vipGroup: Group;
}

/** Draws a VIP level on its badge, with digits in the place of the label. */
function drawBadge({ currVipBg, currVipTxt, vipGroup }: Badge, digits: Group | null, level: number): Group {
  currVipBg.source = PathMar.getVipIconName(level);
  if (digits) {
    App.BitmapNumber.changeNum(digits, level, 'vip_atlas_json.vip_b');
    return digits;
  }
  currVipTxt.visible = false;
  const made = App.BitmapNumber.createNumPic(level, 'vip_atlas_json.vip_b', 0);
  return vipGroup.addChild(Object.assign(made, { x: currVipTxt.x, y: currVipTxt.y, scaleX: 0.7, scaleY: 0.7 }));
}

export interface VipFreePrizeItem extends Parts<typeof VipFreePrizeItemSkin> {}
type VipRow = ReturnType<typeof BaseVipList.getInfos>[number];

/** One VIP level's free gift. */
export class VipFreePrizeItem extends ItemRendererBase<VipRow> {
  private digits: Group | null = null;

  constructor() {
    super('VipFreePrizeItemSkin');
  }
  protected override dataChanged(): void {
    if (!this.data) return;
    const { vip, free_box_prizes } = this.data;
    this.prizeC.rewards = free_box_prizes;
    this.digits = drawBadge(this, this.digits, vip);
  }
  override dispose(): void {
    super.dispose();
    App.BitmapNumber.desstroyNumPic(this.digits);
    this.digits = null;
  }
}

export interface VipFreePrizePreView extends Parts<typeof VipFreePrizePreSkin> {}

/** The free gifts of all VIP levels. */
export class VipFreePrizePreView extends TipWindow {
  protected override readonly skinFile = 'VipFreePrizePreSkin';

  override initUI(): void {
    super.initUI();
    wrapText(this.ts_infoTxt);
  }
  override open(): void {
    super.open();
    const digits = drawBadge(this, null, GlobalData.selfRoleVo.vip);
    this.whileOpen.add(() => App.BitmapNumber.desstroyNumPic(digits));
    this.emptyAtClose(this.cellList1);
    this.cellScroller1.toStart();
    fillList(this.cellList1, VipFreePrizeItem, BaseVipList.getInfos().filter(Boolean));
  }
}
defineClass('VipFreePrizeItem', VipFreePrizeItem);
defineClass('VipFreePrizePreView', VipFreePrizePreView);
