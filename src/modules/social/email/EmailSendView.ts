import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { whenAllowed } from '#modules/social/api';
import { JSUtil } from '#platform/JSUtil';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import type { EmailController } from './EmailController';
import type { EmailSendVo } from './EmailSendVo';
import type { EmailSendSkin } from './EmailSkins';
import { isSent, type SentReply } from './replies';

export interface EmailSendView extends Parts<typeof EmailSendSkin> {}
/** Writes a letter to one player, or to the whole guild. What wasn't sent is there again the next time. */
export class EmailSendView extends PopUp<EmailController> {
  protected readonly skinFile = 'EmailSendSkin';
  vo: EmailSendVo | null = null;

  override initUI(): void {
    super.initUI();
    this.contentTxt.prompt = BaseMessagesList.getMessage(words.writeYourLetterHere190245);
    wrapText(this.contentTxt);
    this.whenReady(this.sendBtn, () => this.send());
  }

  override open(vo: EmailSendVo): void {
    super.open();
    this.vo = vo;
    if (vo.isToGuild) this.nameTxt.msg = words.allMembers190355;
    else this.nameTxt.text = vo.nickname;
    this.contentTxt.text = GlobalData.chatContent;
  }

  private send(): void {
    const { text } = this.contentTxt;
    if (!this.vo) return;
    if (text) whenAllowed(text, words.yourLetterHoldsWords413400, () => this.isShow() && this.post(text));
    else say(words.writeSomethingFirst21249);
  }
  private post(text: string): void {
    const { vo } = this;
    const { proxy } = this._controller;
    if (!vo) return;
    if (vo.isToGuild) proxy.req12081(text);
    else {
      JSUtil.hideBottomUIMenu();
      proxy.req11211(vo.sid, text, vo.other_ucid);
    }
  }

  updateSendData(reply: SentReply): void {
    say(isSent(reply) ? words.sent21055 : words.yourLetterDidntGo190121);
    if (!isSent(reply) || !this.isInit()) return;
    this.contentTxt.text = '';
    if (!this.isShow()) return;
    App.ViewManager.close(ViewConst.EmailDetailView);
    this.leaveAtOnce();
  }

  /** Opened alone, it is all that there is of the feature. */
  protected override get endsFeature(): boolean {
    return !App.ViewManager.isShow(ViewConst.EmailMainView);
  }

  override close(): void {
    GlobalData.chatContent = this.contentTxt.text;
    JSUtil.hideBottomUIMenu();
    super.close();
  }
}
defineClass('EmailSendView', EmailSendView);
