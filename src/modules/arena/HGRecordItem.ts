import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { HGRecordVO } from '#core/records';
import { BattleTypeCons, ResType } from '#data/enums';
import { PathMar } from '#data/PathMar';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { HGRecordItemSkin } from './HGRecordSkins';
import { challenge } from './ways';

const [LOST, WON] = ['#bd1e01', '#3a7606'];
/** A time that has passed, in words. */
const AGO = 4;

export interface HGRecordItem extends Parts<typeof HGRecordItemSkin> {}

/** A fight that has been: who it was against, and what it changed. */
export class HGRecordItem extends ItemRendererBase<HGRecordVO> {
  constructor() {
    super('HGRecordItemSkin');
    this.recordImg.addEventListener(TouchEvent.TAP, this.showRecordBattle, this);
    this.battleBtn.addEventListener(TouchEvent.TAP, this.showLineupView, this);
  }

  protected override dataChanged(): void {
    const { o_txid, o_name, o_level, record_time, is_win, change_score } = this.data;
    this.headImg.source = PathMar.getImagePath(ResType.Avatar, o_txid) ?? '';
    this.nameTxt.text = o_name;
    this.levelTxt.text = String(o_level);
    this.timeTxt.text = App.DateUtils.getFormatBySecond(App.getServerTime() - record_time, AGO);
    const isWon = Number(is_win) !== 0;
    this.battleC.visible = !isWon;
    this.scoreTxt.text = `${isWon ? '+' : '-'}${change_score}`;
    this.scoreTxt.color = isWon ? WON : LOST;
  }

  protected showRecordBattle(): void {
    App.ControllerManager.getController('ArenaControl')?.battles.play(BattleTypeCons.ARENA, [this.data.wrid]);
  }
  /** Which world the other one is from isn't told. */
  protected showLineupView(): void {
    challenge(this.data.uid, 0, '');
  }
}
defineClass('HGRecordItem', HGRecordItem);
