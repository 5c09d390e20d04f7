import { BaseGuildOlogyCostList } from '#data/tables';
import { guildFlag } from '#data/guildFlag';
import { guildWait } from '#data/guildWait';

/** What all windows of the guild share. Its events go over `App.SendEvent`. */
export class GuildConst {
  /** A flag was chosen; its number comes along. */
  static readonly EVENT_FLAG_UPDATE = 'EVENT_FLAG_UPDATE';
  /** `cacheShowData` of the proxy is new. */
  static readonly GUILD_SHOW_UPDATE = 'GUILD_SHOW_UPDATE';
  static readonly GUILD_WAR_SHOW_UPDATE = 'GUILD_WAR_SHOW_UPDATE';
  // All others bring the server's reply.
  static readonly GUILD_SIGN_UPDATE = 'GUILD_SIGN_UPDATE';
  static readonly GUILD_APPLY_LIST_UPDATE = 'GUILD_APPLY_LIST_UPDATE';
  static readonly GUILD_APPLY_UPDATE = 'GUILD_APPLY_UPDATE';
  static readonly GUILD_MANAGE_UPDATE = 'GUILD_MANAGE_UPDATE';
  static readonly GUILD_SETTING_UPDATE = 'GUILD_SETTING_UPDATE';
  static readonly GUILD_LOG_UPDATE = 'GUILD_LOG_UPDATE';
  static readonly GUILD_RANK_UPDATE = 'GUILD_RANK_UPDATE';
  static readonly GUILD_MANAGEDATA_UPDATE = 'GUILD_MANAGEDATA_UPDATE';
  static readonly GUILD_BOSSLIST_UPDATE = 'GUILD_BOSSLIST_UPDATE';
  static readonly GUILD_BOSSPRIZE_UPDATE = 'GUILD_BOSSPRIZE_UPDATE';
  static readonly GUILD_BOSSINFO_UPDATE = 'GUILD_BOSSINFO_UPDATE';
  static readonly GUILD_BOSSFIGHTEND_UPDATE = 'GUILD_BOSSFIGHTEND_UPDATE';
  static readonly GUILD_GETBOSSWISHPRIZE_UPDATE = 'GUILD_GETBOSSWISHPRIZE_UPDATE';
  static readonly GUILD_CROSS_RANK_UPDATE = 'GUILD_CROSS_RANK_UPDATE';

  static readonly MAX_FLAG_NUM = 20;
  /** What members are called, by their places from 1 on. The controller fills it in the present language. */
  static GUILD_POSITON_NAME: string[] = [];
  /** The pictures of techs, by profession and tech. */
  static get GUILD_SKILL_ICON_INDEX(): number[][] {
    return [1, 2, 3, 4, 5].map((profession) => BaseGuildOlogyCostList.skills.map((tech) => 10 * profession + tech));
  }

  /** The picture of a flag. */
  static getGuildFlagName(flag: number | string): string {
    return guildFlag(flag);
  }

  /** Hours until somebody who has left a guild may join another one. */
  static getGuildJoinTime(): number {
    return guildWait();
  }
}
