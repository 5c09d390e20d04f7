import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { messageWith } from '#data/messageWith';
import { ItemRendererBase } from '#core/ComponentBase';
import { ProgressBarCommon } from '#core/ProgressBarCommon';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { HGRewardWeekItemSkin } from './HGRewardSkins';
import type { WeekClaim } from './replies';
import { SOLO, TEAM, TRIO, weekOf, type weekPrizes } from './weekPrizes';

/** How wide the bar is inside its frame. */
const FILL = 222;

interface WeekPrizeItem extends Parts<typeof HGRewardWeekItemSkin> {}

/** How many fights in a week bring this. */
class WeekPrizeItem extends ItemRendererBase<ReturnType<typeof weekPrizes>[number]> {
  private readonly bar = new ProgressBarCommon(FILL, 20, 'HGRewardWeekProgressSkin');

  constructor() {
    super('HGRewardWeekItemSkin');
    this.progressC.addChild(this.bar).width = this.progressC.width;
    this.getBtn.addEventListener(TouchEvent.TAP, this.claim, this);
  }

  protected override dataChanged(): void {
    const { type, item_id, fight_time, weeks_prize } = this.data;
    const week = weekOf(type);
    if (!week) return;
    this.bar.setProgress(week.b, fight_time, '', 2);
    this.titleTxt.text = messageWith(words.fightTimesThisWeek190258, fight_time);
    this.prizeC.rewards = weeks_prize;
    this.getBtn.msg = week.b < fight_time ? words.notDone190096 : words.claim20088;
    this.getBtn.enabled = week.b >= fight_time;
    if (week.b >= fight_time && week.c.includes(item_id)) this.setGetState({ a: item_id });
  }

  /** A reward was claimed; it may be another row's. */
  setGetState({ a }: WeekClaim): void {
    if (Number(a) !== this.data?.item_id) return;
    this.getBtn.msg = words.claimed21521;
    this.getBtn.enabled = false;
  }

  private claim(): void {
    const { type, item_id, fight_time } = this.data;
    const proxy = App.ControllerManager.getController('ArenaControl')?.proxy;
    if (!proxy || (weekOf(type)?.b ?? 0) < fight_time) return;
    if (type === SOLO) proxy.reqGetWeeKPrizeUp(item_id);
    else if (type === TRIO) proxy.reqGetDFWeeKPrizeUp(item_id);
    else proxy.reqGetZDWeeKPrizeUp(item_id);
  }
}

class HGRewardWeekItem extends WeekPrizeItem {}
class DFRewardWeekItem extends WeekPrizeItem {}
class ZDRewardWeekItem extends WeekPrizeItem {}
/** Each arena's rows, as `weekPrizes` numbers them. */
export const weekRows = { [SOLO]: HGRewardWeekItem, [TRIO]: DFRewardWeekItem, [TEAM]: ZDRewardWeekItem };
defineClass('HGRewardWeekItem', HGRewardWeekItem);
defineClass('DFRewardWeekItem', DFRewardWeekItem);
defineClass('ZDRewardWeekItem', ZDRewardWeekItem);
