import { App } from '#core/App';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Label } from '#engine/Label';

/** The time that a season still runs, or that is left until it begins; called every second. */
export function seasonCaption(caption: Label, time: Label, begin: number, end: number): void {
  const now = App.getServerTime();
  const isOn = now >= begin;
  const text = BaseMessagesList.getMessage(isOn ? words.endsIn21383 : words.untilTheNextRound190008);
  caption.text = LangUtil.substitute(text, '').trim();
  time.text = App.DateUtils.getFormatBySecond(Math.max(0, (isOn ? end : begin) - now), 1);
  // "Ends in 2d", but "2d until the next round".
  const last = text.startsWith('{') ? caption : time;
  const line = last.parent;
  if (line && line.getChildIndex(last) < line.numChildren - 1) line.addChild(last);
}
