import { defineClass } from '#core/classes';
import { ZDRecordVO } from '#core/records';
import { RecordsView } from '#modules/arena/api';
import { ZDRecordItem } from './ZDRecordItem';

type Told = Parameters<ZDRecordVO['copyData']>[0];

/** The matches of the player's team. */
export class ZDRecordsView extends RecordsView<Told> {
  protected readonly rowClass = ZDRecordItem;
  protected readonly record = ZDRecordVO;
}
defineClass('ZDRecordsView', ZDRecordsView);
