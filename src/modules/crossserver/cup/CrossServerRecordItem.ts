import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import type { CrossServerRecordItemSkin } from './HistorySkins';
import { PlaceRow } from './PlaceRow';
import { codeOf, MASTERS, showResult } from './results';

export interface CrossServerRecordItem extends Parts<typeof CrossServerRecordItemSkin> {}

/** Somebody's place in a past cup. */
export class CrossServerRecordItem extends PlaceRow {
  constructor() {
    super('CrossServerRecordItemSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    showResult(this.resultTxt, codeOf(this.data.e), MASTERS);
    this.combatTxt.text = String(this.data.h);
  }
}
defineClass('CrossServerRecordItem', CrossServerRecordItem);
