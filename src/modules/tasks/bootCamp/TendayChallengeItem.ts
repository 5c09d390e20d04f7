import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { PrizeParser } from '#data/PrizeParser';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { BootCampUtil } from '#modules/battle/api';
import type { TendayChallengeItemSkin } from './BootCampRowSkins';
import type { Mission } from './missions';
import { AHEAD, LAST_DAY, READY, TAKEN } from './replies';

/** Stages and heroes are named; all other goals are numbers. */
const NAMED = [3, 5];
const [GOLD, GREY] = ['bootCamp_line1', 'bootCamp_line2'];

export interface TendayChallengeItem extends Parts<typeof TendayChallengeItemSkin> {}

/** A day's goal, on the line of days. */
export class TendayChallengeItem extends ItemRendererBase<Mission> {
  constructor() {
    super('TendayChallengeItemSkin');
  }

  protected override dataChanged(): void {
    const { info, day, limit, state } = this.data;
    this.dayTxt.text = messageWith(words.day190099, day);
    if (NAMED.includes(Number(info.mission_type))) this.targetTxt.msg = Number(info.mission_name);
    else this.targetTxt.text = String(limit.min ?? '');
    this.drawLine(day);
    this.cellC.each = (cell) => {
      cell.setSelected(state === TAKEN);
      cell.showLock(state === AHEAD);
      if (state === READY) cell.showEffectStarGood5();
    };
    this.cellC.rewards = PrizeParser.parse(info.mission_prizes);
  }

  /** Golden as far as the camp has come. */
  private drawLine(day: number): void {
    const today = BootCampUtil.currentDay;
    const { line1: first, line2: middle, line3: last, dotImg } = this;
    first.visible = day === 1;
    middle.visible = day > 1 && day < LAST_DAY;
    last.visible = day >= LAST_DAY || (middle.visible && day === today);
    first.source = last.source = day <= today ? GOLD : GREY;
    middle.source = day < today ? GOLD : GREY;
    dotImg.source = day <= today ? 'bootCamp_dot2' : 'bootCamp_dot1';
  }
}
defineClass('TendayChallengeItem', TendayChallengeItem);
