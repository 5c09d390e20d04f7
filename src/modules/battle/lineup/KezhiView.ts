import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import * as words from '#data/words';
import { Label } from '#engine/Label';
import { parseMarkup } from '#engine/markup';
import type { Parts } from '#engine/parts';
import { text } from '#ui/kit/text';
import { PopUp } from '#ui/PopUp';
import type { KezhiSkin } from './AuraSkins';

/** The lines on auras, one message each. */
const [FIRST, LAST] = [23177, 23194];
/** In Japanese these lines are longer than the others. */
const longLines = new Set([7, 8, 13, 14]);

export interface KezhiView extends Parts<typeof KezhiSkin> {}

/** Explains which element beats which, and what a line-up gains from its elements. */
export class KezhiView extends PopUp {
  protected readonly skinFile = 'KezhiSkin';
  protected override readonly isBig = true;
  override initUI(): void {
    super.initUI();
    const isJapanese = GlobalData.LANGUAGE === LangType.Japanese;
    this.descTxt.size = isJapanese ? 18 : 22;
    this.descTxt.runs = parseMarkup(BaseMessagesList.getRichTextId(words.heroesHitHarderAgainst190227));
    const end = this.descTxt.y + this.descTxt.height + 18;
    this.panelImg.height = end;
    this.buffTitle.y = end + 16;
    this.rowsC.y = end + 56;
    for (let id = FIRST; id <= LAST; id += 1) {
      const line = this.rowsC.addChild(Object.assign(new Label(), { ...text.body, width: 518 }));
      (line as Label).size = isJapanese && longLines.has(id - FIRST + 1) ? 17 : 20;
      line.msg = id;
    }
  }

  override open(): void {
    super.open();
    this.scr.viewport!.scrollY = 0;
  }
}
defineClass('KezhiView', KezhiView);
