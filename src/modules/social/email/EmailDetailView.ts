import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ViewConst } from '#data/ViewConst';
import type { Event } from '#engine/events';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import type { EmailController } from './EmailController';
import { EmailSendVo } from './EmailSendVo';
import type { EmailDetailSkin } from './EmailSkins';
import { giftsOf } from './gifts';
import { ANSWERABLE, type MailDetail, type MailDone, type MailEntry, PERSONAL } from './replies';

/** How high the text may be above the gifts, and without any. */
const [ABOVE_GIFTS, ALONE] = [300, 436];

export interface EmailDetailView extends Parts<typeof EmailDetailSkin> {}
/** An open letter. */
export class EmailDetailView extends PopUp<EmailController> {
  protected readonly skinFile = 'EmailDetailSkin';
  vo: MailEntry | null = null;
  emailData: MailDetail | null = null;

  override initUI(): void {
    super.initUI();
    wrapText(this.contentTxt);
    this.cellC.each = (cell) => cell.setSelected(this.isTaken);
    this.contentTxt.addEventListener('link', this.onLink, this);
    this.whenReady(this.getBtn, () => this.claim());
    this.whenReady(this.delBtn, () => this.delete());
    this.whenReady(this.replyBtn, () => this.reply());
  }

  override open([entry]: readonly MailEntry[]): void {
    super.open();
    this.vo = entry ?? null;
    this.emailData = null;
    for (const label of [this.nameTxt, this.contentTxt, this.timeTxt]) label.text = '';
    this.prizeGroup.visible = false;
    this.showButtons();
    this.toTop();
    this.keepAsking(() => this.lookAgain());
  }
  private toTop(): void {
    for (const scroller of [this.txtScr, this.cellScr]) {
      scroller.toStart();
    }
  }
  lookAgain(): void {
    if (this.vo) this.proxy.req11203(this.vo.a);
  }

  private get isTaken(): boolean {
    return Boolean(this.emailData?.j);
  }

  updateEmailData(detail: MailDetail): void {
    if (!this.isShow()) return;
    this.emailData = detail;
    const { b, d, e, f, g, i, k } = detail;
    const isPlayers = b === PERSONAL;
    this.nameTxt.text = BaseMessagesList.getMessageFormat(e);
    if (isPlayers) this.contentTxt.text = f;
    else this.drawText(BaseMessagesList.getMessageFormat(f));
    const sender = isPlayers ? d : BaseMessagesList.getMessageFormat(d);
    this.timeTxt.text = `${sender} ${App.DateUtils.getFormatBySecond(k * 1000, 2)}`;
    const hasGifts = i === 1;
    this.prizeGroup.visible = hasGifts;
    this.txtScr.height = hasGifts ? ABOVE_GIFTS : ALONE;
    this.sealImg.y = this.txtScr.y + this.txtScr.height + 6;
    this.timeTxt.y = this.sealImg.y + 20;
    this.cellC.rewards = hasGifts ? giftsOf(g) : [];
    this.gotGroup.visible = this.isTaken;
    this.showButtons();
  }
  /** The game's own letters may have coloured words and links. */
  private drawText(text: string): void {
    if (text.includes('[') && text.includes(']'))
      this.contentTxt.runs = BaseMessagesList.getParser(BaseMessagesList.getHtmlStr(text));
    else this.contentTxt.text = text;
  }

  /** What holds gifts can't be thrown away. */
  private showButtons(): void {
    const { emailData } = this;
    const isDue = emailData?.i === 1 && !this.isTaken;
    const shown = [
      [this.getBtn, isDue],
      [this.delBtn, emailData !== null && !isDue],
      [this.replyBtn, emailData?.b === PERSONAL && emailData.c === ANSWERABLE],
    ] as const;
    for (const [button, isShown] of shown) button.visible = button.inLayout = isShown;
  }

  onLink({ data }: Event<string>): void {
    if (this.isReady && data) JSUtil.openURL(data);
  }

  // Both buttons come back when no answer does.
  private claim(): void {
    if (!this.vo) return;
    this.getBtn.visible = false;
    this.proxy.req11209(this.vo.a, () => this.showButtons());
  }
  private delete(): void {
    if (!this.vo) return;
    this.delBtn.visible = false;
    this.proxy.req11205(this.vo.a, () => this.showButtons());
  }
  private reply(): void {
    if (!this.emailData) return;
    const { d, l, m } = this.emailData;
    App.ViewManager.open(ViewConst.EmailSendView, new EmailSendVo(l, m, d));
  }

  /** The gifts were taken. */
  updateAwardData({ a }: MailDone): void {
    if (!this.vo || String(this.vo.a) !== String(a)) return;
    if (this.emailData) this.emailData.j = 1;
    this.lookAgain();
  }

  override close(): void {
    super.close();
    this.cellC.rewards = [];
    this.vo = this.emailData = null;
  }
}
defineClass('EmailDetailView', EmailDetailView);
