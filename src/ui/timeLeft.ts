import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';

const DAY = 86_400;

/** How long it is until an event begins or ends, from seconds: in whole days, and to the second on the last. */
export function timeLeft(left: number): string {
  if (left <= 0) return '';
  if (left < DAY) return App.DateUtils.getFormatBySecond(left, 1);
  return `${Math.floor(left / DAY)} ${BaseMessagesList.getMessage(words.d190159).trim()}`;
}
