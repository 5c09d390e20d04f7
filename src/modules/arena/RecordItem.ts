import { App } from '#core/App';
import { ItemRendererBase } from '#core/ComponentBase';
import { avatarArt } from '#data/PathMar';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { HGRecordItemSkin } from './HGRecordSkins';

const [LOST, WON] = ['#bd1e01', '#3a7606'];
/** A time that has passed, in words. */
const AGO = 4;

/** What the records of all arenas tell. */
interface Encounter {
  o_name: string;
  o_txid?: number;
  o_level?: number;
  change_score: number;
  is_win: number;
  record_time: number;
}

// oxlint-disable-next-line no-unused-vars -- the class below has it
export interface RecordItem<T extends Encounter> extends Parts<typeof HGRecordItemSkin> {}

/** A fight that has been: who it was against, and what it changed. */
export abstract class RecordItem<T extends Encounter> extends ItemRendererBase<T> {
  constructor() {
    super('HGRecordItemSkin');
    this.recordImg.addEventListener(TouchEvent.TAP, this.showRecordBattle, this);
    this.battleBtn.addEventListener(TouchEvent.TAP, this.showLineupView, this);
  }

  protected override dataChanged(): void {
    const { o_txid, o_name, o_level, record_time, change_score } = this.data;
    this.headImg.source = avatarArt(o_txid ?? 0);
    this.nameTxt.text = o_name;
    this.levelTxt.text = String(o_level ?? '');
    this.timeTxt.text = App.DateUtils.getFormatBySecond(App.getServerTime() - record_time, AGO);
    this.battleC.visible = this.mayStrikeBack;
    this.scoreTxt.text = `${this.isWon ? '+' : '-'}${change_score}`;
    this.scoreTxt.color = this.isWon ? WON : LOST;
  }

  protected get isWon(): boolean {
    return Number(this.data.is_win) !== 0;
  }
  protected get mayStrikeBack(): boolean {
    return !this.isWon;
  }

  /** What another fight costs, below its button. */
  protected showCost(sign: string, cost: number): void {
    this.battleBtn.y = -16;
    this.costC.visible = true;
    this.costImg.source = sign;
    this.costTxt.text = String(cost);
  }

  /** Shows the fight again. */
  protected abstract showRecordBattle(): void;
  protected abstract showLineupView(): void;
}
