import { defineClass } from '#core/classes';
import { HGRecordVO } from '#core/records';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { ArenaControl } from './ArenaControl';
import { HGRecordItem } from './HGRecordItem';
import type { HGRecordsSkin } from './HGRecordSkins';
import type { SoloRecord } from './replies';

export interface HGRecordsView extends Parts<typeof HGRecordsSkin> {}

/** The player's latest fights, also those in which only his line-up defended. */
export class HGRecordsView extends PopUp<ArenaControl> {
  protected readonly skinFile = 'HGRecordsSkin';
  protected override readonly isBig = true;
  override isShowMask = true;

  override initUI(): void {
    super.initUI();
    this.recordList.rowClass = HGRecordItem;
  }

  override open(records: readonly SoloRecord[] | null): void {
    super.open();
    this.emptyAtClose(this.recordList);
    const shown = Object.values(records ?? []).map((row) => {
      const record = new HGRecordVO();
      record.copyData(row);
      return record;
    });
    fillList(this.recordList, shown, this.nothing);
  }
}
defineClass('HGRecordsView', HGRecordsView);
