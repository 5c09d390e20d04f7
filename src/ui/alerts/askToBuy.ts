import { App } from '#core/App';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';

const named = ({ name, num }: PrizeVo): string =>
  num > 1 ? `${name.trim()} x${App.MathUtils.numberStr(num)}` : name.trim();

/** Asks before something is bought: what it is, and for how much. */
export function askToBuy(goods: readonly PrizeVo[], price: PrizeVo | undefined, yes: () => void): void {
  const isKnown = goods.length > 0 && price !== undefined;
  const question = BaseMessagesList.getMessageReplace(isKnown ? words.buyFor427753 : words.doYouWantTo20107);
  const values = isKnown && [goods.map(named).join(', '), App.MathUtils.numberStr(price.num), price.name.trim()];
  App.AlertManger.showWin('', values ? LangUtil.substitute(question, values) : question, false, yes);
}
