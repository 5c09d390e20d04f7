import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuideCons } from '#data/enums';
import { isMiniGameReview } from '#data/giftOffers';
import * as words from '#data/words';
import { BattleUtils } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import { ZhanYiUtils } from './ZhanYiUtils';

const BEGINNER = 40;
const TEN_DAYS_STAGE = 18;
/** Until which stages beginners are offered what. */
const until = { stageGift: 50, store: 44, oneYuan: 6 };

/** What is reported once these stages lie behind the player, and to one more place for the first of them. */
const milestones: Readonly<Record<number, [event: string, both?: true]>> = {
  19: ['battle_2_10', true],
  34: ['battle_3_15', true],
  44: ['battle_4_10', true],
  51: ['battle_5_2'],
  59: ['battle_5_10'],
  64: ['battle_5_15'],
  90: ['battle_7_1'],
  99: ['battle_7_10'],
};
const VIDEO_STAGE = 20;

function ask(text: number, yes: () => void, no: () => void): void {
  const [take, leave] = [BaseMessagesList.getMessage(words.go20183), BaseMessagesList.getMessage(words.cancel20021)];
  App.AlertManger.showWin('', BaseMessagesList.getMessage(text), false, yes, no, null, true, take, leave);
}

/** One offer at most. False when one waits that the player has declined or mustn't see: then nothing else comes either. */
function offer(): boolean {
  const { ActData } = App;
  const stage = BattleUtils.battleSceneId;
  const isReview = isMiniGameReview();
  const open = (arg: unknown[]): void => App.ControllerManager.open('WonderfulActController', arg);
  if (GlobalData.selfRoleVo.level > BEGINNER) {
    if (ActData.mCustomChooseGiftOpen !== 1) return true;
    if (isReview) return false;
    GlobalData.skinAndHeroActCacheData = null;
    ActData.mCustomChooseGiftOpen = 0;
    open([16, false]);
  } else if (stage <= until.stageGift && ActData.mLevelGiftOpen === 1) {
    if (isReview || ZhanYiUtils.cancelFlag1) return false;
    const accept = (): void => {
      ActData.mLevelGiftOpen = 0;
      open([11, ActType.GiftPackGuanKa]);
    };
    ask(words.youveComeFarA100012, accept, () => (ZhanYiUtils.cancelFlag1 = true));
  } else if (stage <= until.store && ActData.mxktGiftOpen === 1) {
    if (ZhanYiUtils.cancelFlag3) return false;
    const accept = (): void => {
      ActData.mxktGiftOpen = 0;
      GlobalData.isTriggerGift = 0;
      App.ControllerManager.open('VandrelSupportStoreMainViewController');
    };
    ask(words.theSupportStoreHas302698, accept, () => (ZhanYiUtils.cancelFlag3 = true));
  } else if (stage <= until.oneYuan && ActData.mOneYuanGiftOpen === 1) {
    if (isReview) return false;
    ActData.mOneYuanGiftOpen = 0;
    open([17]);
  }
  return true;
}

/** The player comes back from a fight of the campaign, won or lost. */
export function afterBattle(): void {
  const isFree = !GlobalData.checkOpenFunc;
  // A new level leads on to what it opens: offers wait for the next fight.
  const hasRisen = App.ControllerManager.getController('LevelupController');
  if (isFree && !hasRisen && !offer()) return;
  const isTaught = App.GuideUtils.currGuideId >= GuideCons.GUIDE_END;
  if (
    isFree &&
    isTaught &&
    GlobalData.isHasTenDayReward &&
    BattleUtils.battleSceneId === TEN_DAYS_STAGE &&
    Number(GlobalData.selfRoleVo.last_scene_id) === TEN_DAYS_STAGE
  )
    App.ControllerManager.open('TenDaysLoginController');
  const passed = ZhanYiUtils.pass_scene_id;
  if (passed === VIDEO_STAGE) App.ActData.pass_scene_id = passed;
  const [event, both] = milestones[passed] ?? [];
  if (!event) return;
  if (both) JSUtil.adjustEvent5603(event);
  JSUtil.adjustEvent20038(event);
}
