import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';

/** Asks the player a question, which may be given by its number. What is asked for happens once they say yes. */
export function whenAgreed(question: number | string, then: () => void): void {
  const text = typeof question === 'number' ? BaseMessagesList.getMessage(question) : question;
  App.AlertManger.showWin('', text, false, then);
}
