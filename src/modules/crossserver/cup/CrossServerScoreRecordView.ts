import { defineClass } from '#core/classes';
import { disposeRows } from '#core/ComponentBase';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { CrossServerPVPController } from './CrossServerPVPController';
import { CrossServerScoreRecordItem } from './CrossServerScoreRecordItem';
import type { CrossServerScoreRecordSkin } from './CupRankSkins';
import type { MatchRecords } from './replies';

export interface CrossServerScoreRecordView extends Parts<typeof CrossServerScoreRecordSkin> {}

/** The fights of somebody's in the cup. */
export class CrossServerScoreRecordView extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerScoreRecordSkin';
  protected override readonly isBig = true;

  override initUI(): void {
    super.initUI();
    this.nothing.titleMsg = words.noRecordsYet23038;
  }

  override open(records?: MatchRecords): void {
    super.open();
    this.emptyAtClose(this.recordList);
    this.showRecordData(records);
  }

  showRecordData(records?: MatchRecords): void {
    disposeRows(this.recordList);
    fillList(this.recordList, CrossServerScoreRecordItem, Object.values(records?.data ?? {}), this.nothing);
  }
}
defineClass('CrossServerScoreRecordView', CrossServerScoreRecordView);
