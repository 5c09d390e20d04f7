import { App } from '#core/App';
import { defineClass } from '#core/classes';
import type { BagEntry } from '#data/BagData';
import { ResType } from '#data/enums';
import { BaseChipList, BaseChipRateList, BaseRoleList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { BaseCell } from '#ui/cells/BaseCell';
import type { FragCellSkin } from './BagSkins';

/** What fragments make. */
export const ChipKind = { HERO: 1, ARTIFACT: 2, SKIN: 3 } as const;
/** Fragments below make any hero of an element. */
const FIRST_NAMED = 100;
const BAR = 108;

export interface FragCell extends Parts<typeof FragCellSkin> {}

/** Fragments of one kind, and how far they are from being whole. */
export class FragCell extends BaseCell<BagEntry> {
  private needed = 0;

  constructor(showType: number = ResType.Fragment) {
    super('FragCellSkin');
    this.showType = showType;
  }

  initView(): void {
    this.asNew();
  }

  override get vo(): BagEntry | null {
    return this.record;
  }
  override set vo(vo: BagEntry | null) {
    this.record = vo;
    this.showHideBar(true);
    this.icon.source = this.star.source = '';
    const row = vo ? BaseChipList.getInfo(vo[0]) : undefined;
    this.needed = row?.collect_num ?? 0;
    if (!vo || !row) return;
    const [id, count] = vo;
    const isHero = row.chip_ty === ChipKind.HERO;
    const target = isHero && id >= FIRST_NAMED ? BaseChipRateList.GetTargetInfo(id)?.target_id : undefined;
    this.icon.source = (target && BaseRoleList.getInfo(target)?.role_no) || row.chip_no;
    this.quality.source = `base-cellNormal${row.chip_quality}`;
    this.element.source = row.role_element > 0 ? `base-zy${row.role_element}` : '';
    if (isHero) this.star.source = `base-H${row.chip_quality}`;
    this.chip.source = row.chip_ty === ChipKind.SKIN ? 'base-chipskin' : 'base-chip';
    this.barImg.source = count >= this.needed ? 'base-barGreen' : 'base-barYellow';
    this.barImg.width = Math.min(BAR, (BAR * count) / this.needed);
    this.updateNum(App.MathUtils.numberStr(count));
  }

  updateNum(count: number | string): void {
    if (this.needed) this.numTxt.text = `${count}/${this.needed}`;
  }
  showHideBar(shown: boolean): void {
    this.barC.visible = this.numTxt.visible = shown;
  }

  override dispose(): void {
    this.record = null;
    this.needed = 0;
    super.dispose();
  }
}
defineClass('FragCell', FragCell);
