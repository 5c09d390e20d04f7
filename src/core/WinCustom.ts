import type { Button } from '#engine/Button';
import { Component } from '#engine/Component';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { defineKind } from '#engine/theme';
import { defineClass } from './classes';

/** The frame of a window: title, close button, and the hint that a tap beside it closes it. */
export class WinCustom extends Component {
  declare titleTxt?: Label;
  declare titleBg?: Picture;
  declare closeBtn?: Button;
  declare clickhintBg?: Label;

  constructor() {
    super('WinCustomSkin');
    this.takesTouch = false;
  }

  set setTitle(text: string) {
    if (this.titleTxt) this.titleTxt.text = text;
  }
  /** The title by its number: it follows the language. */
  set titleMsg(id: number) {
    if (this.titleTxt) this.titleTxt.msg = id;
  }
  set setCloseBtn(shown: boolean) {
    if (this.closeBtn) this.closeBtn.visible = shown;
  }
  hideTitleAndBg(): void {
    if (this.titleTxt) this.titleTxt.visible = false;
    if (this.titleBg) this.titleBg.visible = false;
  }
  hideClickHint(): void {
    const { clickhintBg } = this;
    if (!clickhintBg) return;
    clickhintBg.visible = false;
    clickhintBg.parent?.removeChild(clickhintBg);
  }
  setRedBackground(): void {
    if (this.titleBg) this.titleBg.source = 'base_titleBg';
  }
}
defineClass('WinCustom', WinCustom);
defineKind('win', WinCustom);
