/*
 * Ties the weekly prize row to the Team Arena: the week's state is read from ArenaUtil on each
 * access, and a claim goes out through the arena's proxy, if its controller exists.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ArenaUtil, WeekPrizeItem } from '#modules/arena/api';
import type { WeekRecord } from '#modules/arena/replies';

/** A reward for the week's fights in the Team Arena. */
export class ZDRewardWeekItem extends WeekPrizeItem {
  protected get week(): WeekRecord | null {
    return ArenaUtil.weekZDPrizeData;
  }
  protected ask(item_id: number): void {
    App.ControllerManager.getController('ArenaControl')?.proxy.reqGetZDWeeKPrizeUp(item_id);
  }
}
defineClass('ZDRewardWeekItem', ZDRewardWeekItem);
