/*
 * Lists the team's matches: each TeamRecord is meant to become a ZDRecordVO and be shown by a
 * ZDRecordItem.
 */
import { defineClass } from '#core/classes';
import { type TeamRecord, ZDRecordVO } from './ZDRecordVO';
import { RecordsView } from '#modules/arena/api';
import { ZDRecordItem } from './ZDRecordItem';

/** The matches of the player's team. */
export class ZDRecordsView extends RecordsView<TeamRecord> {
  protected readonly rowClass = ZDRecordItem;
  protected readonly record = ZDRecordVO;
}
defineClass('ZDRecordsView', ZDRecordsView);
