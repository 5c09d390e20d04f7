import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { wrapText } from '#ui/wrapText';
import type { EmailItemSkin } from './EmailSkins';
import { giftsOf } from './gifts';
import { type MailEntry, PERSONAL, SYSTEM, TAKEN } from './replies';

/** What letters are about, and their pictures. */
const pictures: Record<number, string> = {
  2002: 'mail_2002',
  2019: 'mail_2019',
  2006: 'mail_2006',
  2020: 'mail_2020',
  27: 'mail_arena',
  317: 'mail_boos1',
  318: 'mail_boss2',
  319: 'mail_boss3',
};
const [GIFT, EMPTIED] = ['youjian_libao', 'youjian_libao_gray'];

/** These titles belong to the monthly card, which can be renewed right here. */
const offers = ['<MSG_190446>', '<MSG_190447>'];
export const isOffer = ({ b, s }: MailEntry): boolean => b === SYSTEM && offers.includes(s);

/** There is room for this many gifts. */
const SHOWN = 5;
/** The name stands above the gifts, or in the middle. */
const [ABOVE, MIDDLE] = [13, 45];

export interface EmailItem extends Parts<typeof EmailItemSkin> {}
/** A letter in the box. */
export class EmailItem extends ItemRendererBase<MailEntry> {
  constructor() {
    super('EmailItemSkin');
    this.buyBtn.addEventListener(TouchEvent.TAP, this.renew, this);
    wrapText(this.nameTxt, this.timeTxt);
    this.cellC.each = (cell) => {
      cell.tapShowTip = false;
      cell.setSelected(this.vo.r === TAKEN);
    };
  }

  get vo(): MailEntry {
    return this.data;
  }

  protected override dataChanged(): void {
    const { b, d, g, h, i, k, r, s, t } = this.vo;
    // A player's name is shown as it is.
    this.nameTxt.text = b === SYSTEM ? BaseMessagesList.getMessageFormat(s) : d;
    this.timeTxt.text = App.DateUtils.getFormatBySecond(k * 1000, 7);
    const hasGifts = Boolean(i);
    const isTaken = hasGifts && r === TAKEN;
    this.nameTxt.y = hasGifts ? ABOVE : MIDDLE;
    this.giftImg.visible = hasGifts && b !== PERSONAL;
    this.giftImg.source = isTaken ? EMPTIED : (pictures[t] ?? GIFT);
    this.cellC.rewards = g ? giftsOf(g).slice(0, SHOWN) : [];
    this.setReadState(Boolean(h));
    const isOffered = isOffer(this.vo);
    this.gotGroup.visible = isTaken && !isOffered;
    this.buyBtn.visible = isOffered;
  }

  setReadState(isRead: boolean): void {
    const hasEnvelope = !this.giftImg.visible;
    this.skinState = isRead ? 'read' : '';
    this.readImg.visible = hasEnvelope && isRead;
    this.unreadImg.visible = hasEnvelope && !isRead;
  }

  /** It leads to the card, and doesn't open the letter. */
  private renew(event: TouchEvent): void {
    event.stopPropagation();
    App.ControllerManager.open('WonderfulActController', [0, ActType.BigMonthCard]);
  }

  override dispose(): void {
    this.cellScr.stop();
    this.cellC.rewards = [];
    super.dispose();
  }
}
defineClass('EmailItem', EmailItem);
