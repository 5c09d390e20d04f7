import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import * as words from '#data/words';
import {
  type BaseActSingleVo,
  definePanel,
  type Item,
  itemRows,
  type WonderfulActController,
} from '#modules/activity/api';
import type { EventRow } from '#modules/activity/panels/EventRow';
import { GoalPanel } from './GoalPanel';

/** What can be claimed stands first, what was claimed last. */
const places: Readonly<Record<number, number>> = { 1: -1, 2: 1 };
const placeOf = ({ mState }: BaseActSingleVo): number => places[mState] ?? 0;

/** A gift for each of some levels. */
export class LevelGiftPackPanel extends GoalPanel {
  private order: number[] = [];

  constructor(controller: WonderfulActController | null, skin?: string) {
    super(controller, { event: ActType.LevelGiftPack, says: words.aGiftWaitsFor424500, row: 'ActBaseItem6' }, skin);
  }

  /** One that was just claimed stays where it is. */
  protected override sorted(items: readonly Item[], isNew: boolean): BaseActSingleVo[] {
    const rows = itemRows(items);
    for (const row of rows) row.mProgress = GlobalData.selfRoleVo.level;
    if (!isNew) return rows.sort((one, other) => this.order.indexOf(one.mID) - this.order.indexOf(other.mID));
    rows.sort((one, other) => placeOf(one) - placeOf(other));
    this.order = rows.map(({ mID }) => mID);
    return rows;
  }

  protected override drawRow(row: EventRow, vo: BaseActSingleVo): void {
    super.drawRow(row, vo);
    row.tapped = () => this.claim({ aiid: vo.mID });
  }
}
definePanel('LevelGiftPackPanel', LevelGiftPackPanel, ActType.LevelGiftPack);
