import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { isMiniGameReview } from '#data/giftOffers';
import * as words from '#data/words';

/** Here many fail for the first time, and are asked whether they want help: until they look at it, or leave after a no. */
const floors = [
  { floor: 11, isOpen: 'isShowTower11', isDeclined: 'isShowTower11_2' },
  { floor: 21, isOpen: 'isShowTower21', isDeclined: 'isShowTower21_2' },
] as const;
/** The first purchase's hero comes with the last stage of it. */
const ALL_BOUGHT = 98;
const FIRST_PURCHASE = [3, 1];
const FREE_CHOICE = [16, false];

const show = (page: readonly unknown[]): void => App.ControllerManager.open('WonderfulActController', [...page]);

export function offerHelp(lost: number): void {
  const flags = floors.find(({ floor }) => floor === lost);
  if (!flags || !GlobalData[flags.isOpen]) return;
  const offer = App.ActData.isFirstCharge(ActType.FirstRecharge);
  if (!offer || offer.m_end_time <= App.getServerTime() || !((offer.cz ?? 0) < ALL_BOUGHT)) return;
  App.AlertManger.showWin(
    '',
    BaseMessagesList.getMessage(words.toughFloorATop190557),
    false,
    () => {
      GlobalData[flags.isOpen] = false;
      show(FIRST_PURCHASE);
    },
    () => (GlobalData[flags.isDeclined] = true),
  );
}

/** The player leaves the tower: whoever has said no sees it once. */
export function showDeclinedHelp(): void {
  for (const { isOpen, isDeclined } of floors) {
    if (!GlobalData[isDeclined]) continue;
    GlobalData[isOpen] = GlobalData[isDeclined] = false;
    show(FIRST_PURCHASE);
  }
}

/** A gift whose content the player chooses waits since some fight. */
export function offerFreeChoice(): void {
  const { ActData } = App;
  if (GlobalData.checkOpenFunc || ActData.mCustomChooseGiftOpen !== 1 || isMiniGameReview()) return;
  GlobalData.skinAndHeroActCacheData = null;
  ActData.mCustomChooseGiftOpen = 0;
  show(FREE_CHOICE);
}
