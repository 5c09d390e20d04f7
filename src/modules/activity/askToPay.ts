import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';

/** Asks whether the player wants it. */
export function askToBuy(yes: () => void): void {
  App.AlertManger.showWin('', BaseMessagesList.getMessageReplace(words.doYouWantTo20107), false, yes);
}

/** Asks before things are given away for something. The first one that is short is named instead. */
export function askToPay(costs: readonly PrizeVo[], yes: () => void): void {
  const short = costs.find((cost) => !App.BagData.checkResEnough(cost));
  if (short) say(words.notEnough20315, short.name);
  else askToBuy(yes);
}
