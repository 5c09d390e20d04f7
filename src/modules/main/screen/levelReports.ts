import { GlobalData } from '#core/GlobalData';
import { AppsFlyerEvent as Events } from '#platform/AppsFlyerEvent';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { ThinkingEvent } from '#platform/ThinkingEvent';

const channels = new Set([QudaoCons.TARNEL_OVERSEAS_CARN_2, QudaoCons.TARNEL_OVERSEAS_CARN_3, 20038]);
/** The levels that each attribution service hears of. */
const first = new Set([1, 3, 5, 10, 15, 20, 25, 30]);
const second = new Set([3, 5, 10, 15, 20, 25, 30, 40, 45, 50, 70, 75]);
const third = new Set([40, 50]);

/** Tells the native shell, attribution and analytics of a level that the player has reached. */
export function reportLevel(level: number, before: number): void {
  JSUtil.submitLevelUp(level);
  if (channels.has(GlobalData.quDao)) {
    const name = Events[`Lv${level}` as 'Lv1'];
    if (first.has(level)) JSUtil.adjustEvent(name);
    if (second.has(level)) JSUtil.adjustEvent20038(name);
    if (third.has(level)) JSUtil.adjustEvent5603(name);
  }
  JSUtil.thinking_track(ThinkingEvent.levelup, JSON.stringify({ old_level: before }));
}
