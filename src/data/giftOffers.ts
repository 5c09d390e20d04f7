/*
 * Chooses one waiting gift and either asks the player about it or opens its page directly. Both
 * functions go through the gifts in a fixed order, and the first one that waits ends the search
 * even if it can't be shown now. offerGift asks up to level 40 and above that hands over to
 * openGift. What waits is kept in fields of ActData, which are reset here as gifts are taken or
 * opened.
 */
import { peerOf } from '#core/classes';
import { messageWith } from './messageWith';
import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import { after } from '#engine/clock';
import type { ActData } from './ActData';
import { ActType } from './ActType';
import { BaseMessagesList } from './BaseMessagesList';
import { GuideCons, PlatformCons } from './enums';

/** Some platforms' reviewers must not see paid offers. */
export const isMiniGameReview = (): boolean =>
  CommonConfig.platform !== PlatformCons.APP &&
  ((CommonConfig.platform === PlatformCons.WEI_XIN && GlobalData.isWXBanshu === 1) || Boolean(GlobalData.isQQIOS));

/** The town's tab. */
const CITY = 1;
const inTutorial = (): boolean => App.GuideUtils.currGuideId < GuideCons.GUIDE_END;
/** The stage of the last battle: the gifts for beginners end with it. */
const lastStage = (): number => peerOf('BattleUtils').battleSceneId ?? 0;
const openActivities = (arg: number[]): void => App.ControllerManager.open('WonderfulActController', arg);
const openSupportStore = (): void => App.ControllerManager.open('VandrelSupportStoreMainViewController');

/** One gift at most is offered at a time; the others go on waiting. */
export function offerGift(acts: ActData): void {
  // Nothing is reset during the tutorial, so the gifts are still waiting when it is over.
  if (inTutorial()) return;
  const isReviewed = isMiniGameReview();
  // Without an alert manager nothing is shown and no flag changes, so the gift goes on waiting.
  // The same holds for a refusal when no third argument is given.
  const ask = (text: string, yes: () => void, no?: () => void): void => {
    const [take, leave] = [BaseMessagesList.getMessage(words.go20183), BaseMessagesList.getMessage(words.cancel20021)];
    if (App.has('AlertManger')) App.AlertManger.showWin('', text, false, yes, no ?? null, acts, true, take, leave);
  };
  // Level 40 itself is still asked. Above it a gift opens unasked, but only while the town's tab
  // is selected.
  if (GlobalData.selfRoleVo.level > 40) {
    if (GlobalData.iconSelectedNum === CITY) openGift(acts);
  } else if (acts.levelGiftId > 0) {
    // Returning here also holds back the gifts below: with levelGiftId 3 and cancelFlag set, an
    // open mLevelGiftOpen isn't offered.
    if (acts.cancelFlag || isReviewed) return;
    const accept = (): void => {
      GlobalData.isTriggerGift = 1;
      openActivities([11, acts.levelGiftId]);
      // The page gets the id right away, but acts keeps it for another 500 ms, for whatever reads
      // it there while the page opens.
      after(500, () => (acts.levelGiftId = 0));
    };
    const text = messageWith(words.levelAGiftPack100014, acts.level);
    // A refusal only stops the question. The id stays, and openGift, which doesn't look at
    // cancelFlag, can still open the gift.
    ask(text, accept, () => (acts.cancelFlag = true));
  } else if (lastStage() <= 50 && acts.mLevelGiftOpen === 1) {
    if (acts.levelUpFlag || isReviewed) return;
    ask(BaseMessagesList.getMessage(words.youveComeFarA100012), () => {
      acts.mLevelGiftOpen = 0;
      openActivities([14, ActType.GiftPackGuanKa]);
    });
  } else if (lastStage() <= 44 && acts.mxktGiftOpen === 1) {
    // Up to stage 44 this is reached only when mLevelGiftOpen isn't 1, since the branch above
    // would take those stages first.
    if (acts.levelUpFlag || isReviewed) return;
    ask(BaseMessagesList.getMessage(words.theSupportStoreHas302698), () => {
      acts.mxktGiftOpen = 0;
      GlobalData.isTriggerGift = 1;
      openSupportStore();
    });
  }
}

/** Opens one gift that waits, without asking. */
export function openGift(acts: ActData): void {
  if (inTutorial()) return;
  const isReviewed = isMiniGameReview();
  if (acts.levelGiftId > 0) {
    // Under review this gift and the next keep their place and block the ones after them.
    if (isReviewed) return;
    GlobalData.isTriggerGift = 1;
    openActivities([11, acts.levelGiftId]);
    acts.levelGiftId = 0;
  } else if (lastStage() <= 50 && acts.mLevelGiftOpen === 1) {
    if (isReviewed) return;
    acts.mLevelGiftOpen = 0;
    GlobalData.isTriggerGift = 1;
    openActivities([11, ActType.GiftPackGuanKa]);
  } else if (lastStage() <= 44 && acts.mxktGiftOpen === 1) {
    // From here on the flag is cleared before the review check, so a gift that may not be shown is
    // used up all the same.
    acts.mxktGiftOpen = 0;
    if (isReviewed) return;
    GlobalData.isTriggerGift = 1;
    openSupportStore();
  } else if (lastStage() <= 6 && acts.mOneYuanGiftOpen === 1) {
    acts.mOneYuanGiftOpen = 0;
    if (!isReviewed) openActivities([17]);
  } else if (acts.m5StarGiftOpen === 1 || acts.m60daysFiveGiftOpen === 1) {
    // The choice is made before a flag is cleared, because it depends on that flag. If both are 1,
    // this call opens GiftPack5Hero and leaves the other for a later one.
    const gift = acts.m5StarGiftOpen === 1 ? ActType.GiftPack5Hero : ActType.GiftPack60DFiveHero;
    if (gift === ActType.GiftPack5Hero) acts.m5StarGiftOpen = 0;
    else acts.m60daysFiveGiftOpen = 0;
    if (!isReviewed) openActivities([11, gift]);
  }
}
