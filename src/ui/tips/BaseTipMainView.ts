import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { HelpTipVo } from './records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { QudaoCons } from '#platform/QudaoCons';
import { wrapText } from '#ui/wrapText';
import type { BaseTipController } from './BaseTipController';
import type { BaseTipMainSkin } from './TipSkins';
import { SmallTipWindow } from './TipWindow';

/** Titles of logs, whose callers write markup without saying so. */
const LOGS = [words.rewardLog21012, words.summonLog190020];

export interface BaseTipMainView extends Parts<typeof BaseTipMainSkin> {}
/** The rules of a feature, or a log: a title and a text of any length. */
export class BaseTipMainView extends SmallTipWindow {
  protected readonly skinFile = 'BaseTipMainSkin';

  constructor(controller: BaseTipController, layer: Group) {
    super(controller, layer, true);
  }

  override initUI(): void {
    super.initUI();
    wrapText(this.contentTxt);
    const isUsual = ['zh_CN', 'zh_TW', 'en'].includes(GlobalData.LANGUAGE);
    if (QudaoCons.isIosQudao(GlobalData.quDao) && !isUsual) this.contentTxt.size = 24;
  }

  override open({ title, content, isHtmlText }: HelpTipVo): void {
    this.titleTxt.text = title;
    const isLog = LOGS.some((id) => title === BaseMessagesList.getMessage(id));
    if (isHtmlText || isLog) this.contentTxt.runs = BaseMessagesList.getParser(content);
    else this.contentTxt.text = content;
    this.nothing.visible = !content;
    // As high as its text, within the screen.
    this.group.height = Math.min(this.skin.height - 260, Math.max(260, this.contentTxt.textHeight + 132));
    this.list.scrollY = 0;
    super.open();
  }

  protected override leaveAtOnce(): void {
    super.leaveAtOnce();
    App.MessageCenter.dispatch(EventConst.TREASURE_YIN_DAO);
  }
}
defineClass('BaseTipMainView', BaseTipMainView);
