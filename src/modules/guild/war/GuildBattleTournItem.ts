import * as words from '#data/words';
import type { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { GuildConst } from '#modules/guild/api';
import type { GuildBattleTournItemSkin } from './GuildBattleTournSkins';
import type { GB_PlayoffsGuildVo } from './records';

/** A guild's place in the bracket, which the layout has put there. */
export class GuildBattleTournItem {
  vo: GB_PlayoffsGuildVo | null = null;

  constructor(private readonly place: Component & Parts<typeof GuildBattleTournItemSkin>) {}

  setData(guild: GB_PlayoffsGuildVo | null | undefined): void {
    if (!guild) return this.setNull();
    const { nameTxt, flagImg, stateTxt } = this.place;
    this.vo = guild;
    nameTxt.text = guild.mGuildName;
    flagImg.source = GuildConst.getGuildFlagName(guild.mGuildFlag);
    stateTxt.msg = words.winner190304;
    stateTxt.visible = Number(guild.mWinFlag) === 1;
  }

  /** Nobody knows yet who will stand there. */
  setNull(): void {
    const { nameTxt, flagImg, stateTxt } = this.place;
    this.vo = null;
    nameTxt.text = '???';
    flagImg.source = 'guildbattle_json.gwar_none2';
    stateTxt.visible = false;
  }

  dispose(): void {
    this.vo = null;
  }
}
