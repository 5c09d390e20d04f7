import { defineClass } from '#core/classes';
import { HGRecordVO } from './HGRecordVO';
import { HGRecordItem } from './HGRecordItem';
import { RecordsView } from './RecordsView';
import type { SoloRecord } from './replies';

/** The fights one against one. */
export class HGRecordsView extends RecordsView<SoloRecord> {
  protected readonly rowClass = HGRecordItem;
  protected readonly record = HGRecordVO;
}
defineClass('HGRecordsView', HGRecordsView);
