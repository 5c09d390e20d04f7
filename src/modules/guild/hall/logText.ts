import { App } from '#core/App';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { LogEntry } from '#modules/guild/replies';

/** When something has happened, and what. */
export function logText({ a: at, b: event }: LogEntry, joint = ' '): string {
  const time = App.DateUtils.getFormatBySecond(at * 1000, 2);
  const brackets = BaseMessagesList.getMessage(words.text419310);
  return `${time}${joint}${LangUtil.substitute(brackets, BaseMessagesList.getMessageFormat(event))}`;
}
