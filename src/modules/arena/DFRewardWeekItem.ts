import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ArenaUtil } from './ArenaUtil';
import type { WeekRecord } from './replies';
import { WeekPrizeItem } from './WeekPrizeItem';

/** A reward for the week's fights in the Trio Arena. */
export class DFRewardWeekItem extends WeekPrizeItem {
  protected get week(): WeekRecord | null {
    return ArenaUtil.weekDFPrizeData;
  }
  protected ask(item_id: number): void {
    App.ControllerManager.getController('ArenaControl')?.proxy.reqGetDFWeeKPrizeUp(item_id);
  }
}
defineClass('DFRewardWeekItem', DFRewardWeekItem);
