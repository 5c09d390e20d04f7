import { App } from '#core/App';
import { ComponentBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { drawRank, drawWho } from '#modules/guild/api';
import { layPrizes } from '#ui/rewards/prizeCells';
import type { GuildBossHurtItemSkin } from './GuildBossSkins';
import type { HurtRow } from './replies';

const PRIZES = { scale: 0.8, pitch: 96, x: 382, y: 11 };

export interface GuildBossHurtItem extends Parts<typeof GuildBossHurtItemSkin> {}

/** A row of a boss's damage ranking. */
export class GuildBossHurtItem extends ComponentBase {
  constructor() {
    super('GuildBossHurtItemSkin');
  }

  setDate(row: HurtRow): void {
    this.popAllCell();
    const isOwn = String(row.re) === String(GlobalData.selfRoleVo.uid);
    drawRank(this, row.ra);
    drawWho(this, { name: row.rg, level: row.rh, avatar: row.ri, post: row.rc, gender: row.gender, isOwn });
    this.hurtTxt.text = App.MathUtils.numberStr(row.rb);
    this.hintTxt.visible = false;
    for (const cell of layPrizes(this.prizeC, PrizeParser.parse(row.rd), PRIZES)) this.pushOneCell(cell);
  }

  /** The player, who hasn't hurt him yet. */
  setMyNull(): void {
    this.popAllCell();
    const { nickname: name, level, txid: avatar, guild_position: post, gender } = GlobalData.selfRoleVo;
    drawRank(this, 0);
    drawWho(this, { name, level, avatar, post, gender, isOwn: true });
    this.hurtTxt.text = '';
    this.hintTxt.text = `(${BaseMessagesList.getMessage(words.noOneYet190515)})`;
    this.hintTxt.visible = true;
  }

  dispose(): void {
    this.popAllCell();
    this.parent?.removeChild(this);
  }
}
