import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';

const DELAY = 800;
/** The window's page. */
const FIRST_CHARGE = [3];

/** What the player may have turned to meanwhile, and nothing may disturb. */
const isBusy = (): boolean =>
  App.ViewManager.isShow(ViewConst.BattleView) || App.ControllerManager.getController('HeroSummonController') !== null;

/** After a lost fight the player may be told of the first purchase's gift: once, whoever has asked for it. */
export function offerFirstCharge(won: boolean, confirmed: boolean): void {
  after(DELAY, () => {
    if (isBusy()) return;
    const acts = App.ActData;
    const isListed = Boolean(acts.findActId(ActType.FirstCharge));
    const isPushed = Boolean(GlobalData.isCanPushFirstPay) && !won;
    const isDue = acts.mFirstChargeGiftOpen === 1 && !won && confirmed;
    if (isPushed && isListed) GlobalData.isCanPushFirstPay = false;
    if (isDue) acts.mFirstChargeGiftOpen = 0;
    if (isListed && (isPushed || isDue) && !App.ControllerManager.getController('WonderfulActController'))
      App.ControllerManager.open('WonderfulActController', FIRST_CHARGE);
  });
}
