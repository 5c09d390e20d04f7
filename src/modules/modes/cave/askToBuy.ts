import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';

/** Asks whether the player wants it. */
export function askToBuy(buy: () => void): void {
  const [question, yes, no] = [words.doYouWantTo20107, words.yes20115, words.no20116].map((id) =>
    BaseMessagesList.getMessageReplace(id),
  );
  App.AlertManger.showWin('', question ?? '', false, buy, null, null, true, yes, no);
}
