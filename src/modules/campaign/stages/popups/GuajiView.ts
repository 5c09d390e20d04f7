import { hasLevel } from '#ui/alerts/hasLevel';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { GuideCons } from '#data/enums';
import type { BaseSceneInfo } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { ZhanYiUtils } from '#modules/campaign/api';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { fitWindow } from './fitWindow';
import { drawRates, idleRates } from './idleRates';
import type { GuajiSkin } from './PopupSkins';
import { tellOfIdling } from './tellOfIdling';

export interface GuajiView extends Parts<typeof GuajiSkin> {}

/** With the button that moves idling to the stage, or its rewards only. */
const MOVE = 1;
const MOVE_STEPS = [31, 37, 45];
const PAUSE = 100;

/** One stage of the campaign: what it brings, and the way to it. */
export class GuajiView extends PopUp {
  protected readonly skinFile = 'GuajiSkin';
  info: BaseSceneInfo | null = null;

  override initUI(): void {
    super.initUI();
    this.win.hideClickHint();
    this.whenReady(this.moveBtn, this.move);
    this.cellC.each = (cell) => cell.showHideNumTxt(false);
  }
  override touchBlankHandler(): void {
    if (this.allGuideIsEnd()) this.leave();
  }

  override open(info: BaseSceneInfo, mode = MOVE): void {
    super.open();
    this.info = info;
    this.moveBtn.visible = mode === MOVE;
    drawRates(this, idleRates(info.scene_id));
    this.drawTexts();
    this.cellC.rewards = this.isPassed ? info.h_prizes : info.prizes;
    fitWindow(this, this.cellC.rewards.length, 2, mode === MOVE ? 346 : 264);
    this.cellScr.toStart();
  }

  private get isPassed(): boolean {
    return ZhanYiUtils.pass_scene_id >= (this.info?.scene_id ?? Infinity);
  }

  private drawTexts(): void {
    const { info } = this;
    this.win.setTitle = `${BaseMessagesList.getMessage(words.stage21223)} ${info?.map_id}-${info?.scene_order}`;
    this.rewardTxt.text = BaseMessagesList.getMessage(
      this.isPassed ? words.idleRewards20207 : words.rewardsToWin190185,
    );
  }

  protected override grow(done: () => void): void {
    super.grow(() => this.later(PAUSE, done));
  }
  protected override opened(): void {
    this.whileOpen.event(GameEvent.GAME_LANGUAGE_CHANGE, this.drawTexts);
    this.guide();
  }

  private guide(): void {
    const { GuideUtils } = App;
    const isFirst = GuideUtils.currGuideId === GuideCons.GUIDE8 + 1;
    if (isFirst) GuideUtils.currGuideId += 1;
    if (isFirst || MOVE_STEPS.includes(GuideUtils.currGuideId)) GuideUtils.show(null, null, this.moveBtn);
  }

  private move(): void {
    const { info } = this;
    if (!info) return;
    if (App.isBattle) {
      say(words.oneFightAtA190028);
      this.leave();
      return;
    }
    if (!hasLevel(info.level_r)) return;
    // It stays until the answer has come.
    ZhanYiUtils.guaji(info.scene_id);
    this.guideOn();
  }

  private guideOn(): void {
    const { GuideUtils, MessageCenter } = App;
    switch (GuideUtils.currGuideId) {
      case 31:
        GuideUtils.saveGuide(31);
        MessageCenter.dispatch(EventConst.GUIDE8_ZHANYI_GET_REWARDS);
        break;
      case 37:
        tellOfIdling();
        break;
      case GuideCons.GUIDE14:
        MessageCenter.dispatch(EventConst.GUIDE14_TOUCH_ZHANYI);
        break;
      default:
    }
  }
}
defineClass('GuajiView', GuajiView);
