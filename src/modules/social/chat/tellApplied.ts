import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { guildWait } from '#data/guildWait';
import { messageWith } from '#data/messageWith';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';
import type { AppliedReply } from './replies';

/** Tells a player what has become of their application to a guild. True when the guild has it. */
export function tellApplied(reply: AppliedReply | null, code = 0): boolean {
  const { expire_time: until = 0, guild_id } = reply ?? {};
  const left = until - App.getServerTime();
  if (left > 0) {
    const text = messageWith(words.youLeftAGuild190503, App.DateUtils.getFormatBySecond(left, 1), guildWait());
    App.AlertManger.showWin('', text, false, null, null, null, false);
    return false;
  }
  if (!guild_id || code) return false;
  const { guild_id: own, guild_name } = GlobalData.selfRoleVo;
  // Who takes everybody has taken the player already.
  if (Number(own) === Number(guild_id)) say(words.welcomeTo428301, guild_name);
  else say(words.applicationSentFingersCrossed190060);
  return true;
}
