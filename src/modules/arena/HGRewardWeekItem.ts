import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ArenaUtil } from './ArenaUtil';
import type { WeekRecord } from './replies';
import { WeekPrizeItem } from './WeekPrizeItem';

/** A reward for the week's fights in the Solo Arena. */
export class HGRewardWeekItem extends WeekPrizeItem {
  protected get week(): WeekRecord | null {
    return ArenaUtil.weekPrizeData;
  }
  protected ask(item_id: number): void {
    App.ControllerManager.getController('ArenaControl')?.proxy.reqGetWeeKPrizeUp(item_id);
  }
}
defineClass('HGRewardWeekItem', HGRewardWeekItem);
