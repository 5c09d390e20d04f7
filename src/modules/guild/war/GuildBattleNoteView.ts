import { pause } from '#core/taps';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import { avatarArt } from '#data/PathMar';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { playReport } from '#modules/battle/api';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { GuildBattleController } from './GuildBattleController';
import type { GuildBattleNoteItemSkin, GuildBattleNoteSkin } from './GuildBattleSignSkins';
import type { GB_RecordSingleVo } from './records';

const [WON, LOST] = [0x264c00, 0x595959];
/** Where the server keeps the war's reports. */
const WAR_REPORTS = { report_ty: 3 } as const;
/** Taps that follow each other sooner mean the same fight. */
const QUICK = 300;

export interface GuildBattleNoteItem extends Parts<typeof GuildBattleNoteItemSkin> {}

/** A fight: on the left the player whose records these are, on the right the other one. */
export class GuildBattleNoteItem extends ItemRendererBase<GB_RecordSingleVo> {
  constructor() {
    super('GuildBattleNoteItemSkin');
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.nameTxt1.text = data.mMyTeamName;
    this.nameTxt2.text = data.mEnemyTeamName;
    this.levelTxt1.text = `Lv.${data.mMyTeamLevel}`;
    this.levelTxt2.text = `Lv.${data.mEnemyTeamLevel}`;
    this.headImg1.source = avatarArt(data.mMyTeamTxid);
    this.headImg2.source = avatarArt(data.mEnemyTeamTxid);
    const hasWon = Number(data.mIsWin) === 1;
    const hasAttacked = Number(data.mIsAtk) === 1;
    for (const [label, wins, attacks] of [
      [this.resultTxt1, hasWon, hasAttacked],
      [this.resultTxt2, !hasWon, !hasAttacked],
    ] as const) {
      const result = BaseMessagesList.getMessage(wins ? words.victory190309 : words.defeat21303);
      label.text = attacks ? `${result} (${BaseMessagesList.getMessage(words.attack21421)})` : result;
      label.color = wins ? WON : LOST;
    }
  }
}
defineClass('GuildBattleNoteItem', GuildBattleNoteItem);

/** Whose records: those of this round (1) or the last one (2), by guild and player. */
export type RecordsOf = readonly [round: number, guild: number, player: number];

export interface GuildBattleNoteView extends Parts<typeof GuildBattleNoteSkin> {}

/** The fights of one fighter in a round, each of which can be watched. */
export class GuildBattleNoteView extends PopUp<GuildBattleController> {
  protected readonly skinFile = 'GuildBattleNoteSkin';
  protected override readonly isBig = true;
  private readonly mayTap = pause(QUICK);

  override initUI(): void {
    super.initUI();
    this.listC.addEventListener(TouchEvent.TAP, ({ target }: TouchEvent) => this.isReady && this.touch(target as Node));
  }

  override open([round, guild, player]: RecordsOf): void {
    super.open();
    this.noneGroup.visible = false;
    this.emptyAtClose(this.listC);
    this.whileOpen.event(GameEvent.GUILDBATTLE_SHOWRECORD, this.show);
    this.proxy.req12079(round, guild, player);
  }

  private show(): void {
    this.scr.toStart();
    fillList(this.listC, GuildBattleNoteItem, this.proxy.guildBattleVo.mRecordVo.mRecordArr ?? [], this.noneGroup);
  }

  private touch(target: Node): void {
    const row = (this.listC.shownRows as GuildBattleNoteItem[]).find((one) => one.recordBtn.contains(target));
    if (!row || !this.mayTap()) return;
    this.whileOpen.add(playReport(row.data.mWrid, BattleTypeCons.FIGHT_REPORT, undefined, WAR_REPORTS));
  }
}
defineClass('GuildBattleNoteView', GuildBattleNoteView);
