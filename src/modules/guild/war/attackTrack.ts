import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import type { GuildBattleProxy } from './GuildBattleProxy';

/** The day on which the round or the sign-up ends, as statistics have it. */
export const issueOf = ({ guildBattleVo }: GuildBattleProxy): string =>
  App.DateUtils.getFormatBySecond((guildBattleVo.gb_ShowVo?.mDate ?? 0) * 1000, 2);

/** Tells the statistics how the player's last attack has ended. */
export function trackAttack(proxy: GuildBattleProxy, won: boolean): void {
  const { fightPlayer: foe, guildBattleVo } = proxy;
  if (!foe) return;
  const { guild_id, guild_name, guild_level } = GlobalData.selfRoleVo;
  const theirs = guildBattleVo.mFightVo?.mEnemyGuildInfo;
  const facts = {
    issue: issueOf(proxy),
    gvg_scene: String(guildBattleVo.gb_ShowVo?.mRound),
    enemy_ucid: foe.mUid,
    enemy_name: foe.mName,
    battle_result: won ? 1 : 2,
    ...{ guild_id, guild_name, guild_level },
    ...(theirs && { enemy_guild_id: Number(theirs.a), enemy_guild_name: String(theirs.b), enemy_guild_level: 0 }),
  };
  JSUtil.thinking_track(ThinkingEvent.gvg_attack, JSON.stringify(facts));
}
