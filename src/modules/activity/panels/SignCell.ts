import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { countDown, endCount } from '#core/countDown';
import type { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { BaseCell } from '#ui/cells/BaseCell';
import { clearPrize, drawPrize } from '#ui/cells/drawPrize';
import { openPrize } from '#ui/cells/openPrize';
import type { SignCellSkin } from './SignUpSkins';

/** Shortens earlier than other cells do. */
function countText(num: number): string {
  if (num >= 10_000_000) return `${Math.floor(num / 1_000_000)}M`;
  return num >= 1000 ? `${Math.floor(num / 1000)}K` : String(num || 0);
}

export interface SignCell extends Parts<typeof SignCellSkin> {}

/** The gift of a day: taken, to be taken, or with the time until then. */
export class SignCell extends BaseCell<PrizeVo> {
  constructor(tapShowTip = true) {
    super('SignCellSkin');
    this.tapShowTip = tapShowTip;
    this.initView();
  }

  initView(): void {
    this.asNew();
    this.SetSelected(false);
    this.showDian(false);
    this.light(false);
    this.stopTime();
    this.removeEventListener(TouchEvent.TAP, this.onTip, this);
    if (this.tapShowTip) this.addEventListener(TouchEvent.TAP, this.onTip, this);
  }

  override get vo(): PrizeVo | null {
    return this.record;
  }
  override set vo(vo: PrizeVo | null) {
    this.record = vo;
    clearPrize(this);
    this.showDian(false);
    this.showHideNumTxt(true);
    this.showLevelTxt(true);
    if (!vo || !drawPrize(this, vo)) return;
    if (vo.type === ResType.Hero) this.levelTxt.text = countText(vo.level);
    else this.numTxt.text = countText(vo.num);
  }

  SetSelected(shown: boolean): void {
    this.selected.visible = shown;
  }
  showDian(shown: boolean): void {
    this.dianImg.visible = shown;
  }
  /** It is the next to be taken. */
  light(lit: boolean): void {
    this.skinState = lit ? 'today' : '';
  }
  showHideNumTxt(shown: boolean): void {
    this.numTxt.visible = shown;
  }
  showLevelTxt(shown: boolean): void {
    this.levelTxt.visible = shown;
  }

  /** Counts down to when it can be taken, and tells then. */
  updateSignBtnState(endTime: number, done?: () => void): void {
    this.stopTime();
    if (endTime <= App.getServerTime()) return;
    const ended = (): void => {
      this.stopTime();
      done?.();
    };
    countDown(this.signTimeTxt, endTime, { done: ended });
  }
  stopTime(): void {
    endCount(this.signTimeTxt);
    this.signTimeTxt.text = '';
  }

  private onTip(): void {
    if (this.record) openPrize(this.record);
  }

  override dispose(): void {
    this.removeEventListener(TouchEvent.TAP, this.onTip, this);
    this.stopTime();
    this.vo = null;
    super.dispose();
  }
}
defineClass('SignCell', SignCell);
