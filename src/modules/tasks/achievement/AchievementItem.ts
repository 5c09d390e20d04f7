import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { BaseAchievementList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { follow, lookOf } from '#modules/tasks/api';
import { wrapText } from '#ui/wrapText';
import type { AchievementItemSkin } from './AchievementSkins';
import type { AchievementVO } from './AchievementVO';
import { GENDER, NAME, wayOf } from './ways';

const [USUAL, SMALL] = [0.64, 0.56];

export interface AchievementItem extends Parts<typeof AchievementItemSkin> {}

/** A step of an achievement. */
export class AchievementItem extends ItemRendererBase<AchievementVO> {
  constructor() {
    super('AchievementItemSkin');
    wrapText(this.titleTxt);
    this.getBtn.addEventListener(TouchEvent.TAP, this.clickHandler, this);
    this.goBtn.addEventListener(TouchEvent.TAP, this.goHandler, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const { ach_id, ach_progress, isReady } = data;
    const isTaken = data.is_receive === 1;
    const way = wayOf(data);
    const leads = !isTaken && !isReady && way !== undefined;
    this.skinState = isTaken ? 'done' : isReady ? 'ready' : '';
    this.goBtn.visible = leads;
    this.goBtn.skinState = lookOf(way);
    this.getBtn.visible = !leads;
    this.getBtn.enabled = isReady;
    this.getBtn.msg = isTaken ? words.claimed21521 : isReady ? words.claim190016 : words.notDone190096;
    const reminds = !isTaken && (ach_id === NAME || ach_id === GENDER);
    this.goBtn.icon = this.getBtn.icon = reminds ? GlobalData.dian : '';
    const step = BaseAchievementList.getInfo(ach_id);
    this.titleTxt.runs = BaseMessagesList.getParser(BaseMessagesList.getMessage(step?.ach_name ?? 0));
    this.barPro.maximum = step?.ach_limit ?? 1;
    this.barPro.value = ach_progress;
    const prizes = PrizeParser.parse(step?.ach_prize);
    this.cellC.size = prizes.length === 3 ? SMALL : USUAL;
    this.cellC.each = (cell) => cell.setSelected(isTaken);
    this.cellC.rewards = prizes;
  }

  clickHandler(): void {
    const { ach_type, ach_id } = this.data;
    const feature = App.ControllerManager.getController('AchievementController');
    feature?.achievementProxy.getAchUP(ach_type, ach_id);
  }
  goHandler(): void {
    const way = wayOf(this.data);
    if (way) follow('AchievementController', way);
  }
}
defineClass('AchievementItem', AchievementItem);
