import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { messageWith } from '#data/messageWith';
import * as words from '#data/words';
import type { LogEntry } from '#modules/guild/replies';

/** When something has happened, and what. */
export function logText({ a: at, b: event }: LogEntry, joint = ' '): string {
  const time = App.DateUtils.getFormatBySecond(at * 1000, 2);
  return `${time}${joint}${messageWith(words.text419310, BaseMessagesList.getMessageFormat(event))}`;
}
