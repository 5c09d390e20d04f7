import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { LangUtil } from '#core/LangUtil';
import type { NextNoticeVo } from '#ui/tips/records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { wrapText } from '#ui/wrapText';
import type { NextNoticeHelpSkin } from './LogSkins';
import { SmallTipWindow } from '#ui/tips/TipWindow';

export interface NextNoticeHelpView extends Parts<typeof NextNoticeHelpSkin> {}

const DIAMONDS = 9999;
/** Stands for whatever the activity gives: it has no number and nothing to tell. */
const ANYTHING = 30101;
/** The activity whose prop is a hero. */
const HERO_ACTIVITY = 2021;

const inBag = (id: number): number => Number(App.BagData.getNumsInBag(ResType.Prop, id)) || 0;

/** What a coming activity is about, and what the player already has for it. */
export class NextNoticeHelpView extends SmallTipWindow {
  protected override readonly skinFile = 'NextNoticeHelpSkin';

  override open(vo: NextNoticeVo): void {
    super.open();
    wrapText(this.contentTxt, this.sourceTxt);
    this.titleTxt.text = vo.title;
    if (vo.isHtmlText) this.rich(this.contentTxt, vo.content);
    else this.contentTxt.text = vo.content;
    this.list.scrollY = 0;
    this.drawProps(vo);
    this.sourceTxt.visible = Boolean(vo.sourceNo);
    if (vo.sourceNo) this.rich(this.sourceTxt, BaseMessagesList.getRichTextId(vo.sourceNo));
  }

  private rich(label: Label, markup: string): void {
    label.runs = BaseMessagesList.getParser(markup);
  }

  private drawProps({ propId, actNo }: NextNoticeVo): void {
    const ids = propId ?? [];
    this.cellGroup.each = (cell, at) => {
      cell.showHideNumTxt(ids.length === 1 && ids[at] !== ANYTHING);
      if (ids[at] === ANYTHING) cell.cancelShowTip();
    };
    this.cellGroup.rewards = ids.map((id) => {
      const prize = new PrizeVo();
      if (id === DIAMONDS) prize.setData(ResType.Diamond, 0, 0);
      else prize.setData(ResType.Prop, id, inBag(id));
      return prize;
    });
    const [only = 0] = ids;
    this.hasNumTxt.visible = ids.length === 1 && only !== ANYTHING;
    if (!this.hasNumTxt.visible) return;
    const text = BaseMessagesList.getRichTextId(
      actNo === HERO_ACTIVITY ? words.theFeaturedHeroOf302782 : words.owned302775,
    );
    this.rich(this.hasNumTxt, actNo === HERO_ACTIVITY ? text : LangUtil.substitute(text, [inBag(only)]));
  }
}
defineClass('NextNoticeHelpView', NextNoticeHelpView);
