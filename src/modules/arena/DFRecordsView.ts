import { defineClass } from '#core/classes';
import { DFRecordVO } from './DFRecordVO';
import { DFRecordItem } from './DFRecordItem';
import { RecordsView } from './RecordsView';
import type { Rows, TrioRecord } from './replies';

/** The matches of three teams. */
export class DFRecordsView extends RecordsView<TrioRecord> {
  protected readonly rowClass = DFRecordItem;
  protected readonly record = DFRecordVO;

  showDFRecords(records: Rows<TrioRecord>): void {
    this.show(records);
  }
}
defineClass('DFRecordsView', DFRecordsView);
