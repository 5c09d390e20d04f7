import { App } from '#core/App';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import { askToBuy } from '#ui/alerts/askToBuy';
import { say } from '#ui/alerts/say';
import { ActFestivalVo } from '#ui/tips/records';

const ENDLESS = 999_999;

/** Asks before things are given away for something. The first one that is short is named instead. */
export function askToPay(costs: readonly PrizeVo[], goods: readonly PrizeVo[], yes: () => void): void {
  const short = costs.find((cost) => !App.BagData.checkResEnough(cost));
  if (short) say(words.notEnough20315, short.name);
  else askToBuy(goods, costs.length === 1 ? costs[0] : undefined, yes);
}

/** Lets the player choose how many to take: as many as they can pay for, and no more than are left. */
export function chooseCount(row: { mID: number }, price: PrizeVo, goods: PrizeVo, left = 0): void {
  if (!App.BagData.checkResEnough(price)) return say(words.notEnough20315, price.name);
  const choice = Object.assign(new ActFestivalVo(), {
    baseActSingleVo: row,
    mPriceVo: price,
    mPrizeVo: goods,
    mIsLimit: left > 0,
    mLimitNum: left || ENDLESS,
    ownerNum: App.BagData.getNumsInBag(price.type, price.id),
  });
  return App.ControllerManager.open('BaseTipController', choice);
}
