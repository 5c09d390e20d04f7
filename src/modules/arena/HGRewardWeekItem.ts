import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { defineClass } from '#core/classes';
import { EventConst } from '#data/EventConst';
import { ArenaUtil } from './ArenaUtil';
import type { WeekRecord } from './replies';
import { WeekPrizeItem } from './WeekPrizeItem';

/** A reward for the week's fights in the Solo Arena. */
export class HGRewardWeekItem extends WeekPrizeItem {
  private readonly cleanup = new Cleanup(this);

  constructor() {
    super();
    this.cleanup.message(EventConst.ARENA_WEEK_PRIZE_REFRESH, this.setGetState);
  }

  protected get week(): WeekRecord | null {
    return ArenaUtil.weekPrizeData;
  }
  protected ask(item_id: number): void {
    App.ControllerManager.getController('ArenaControl')?.proxy.reqGetWeeKPrizeUp(item_id);
  }

  override dispose(): void {
    this.cleanup.run();
    super.dispose();
  }
}
defineClass('HGRewardWeekItem', HGRewardWeekItem);
