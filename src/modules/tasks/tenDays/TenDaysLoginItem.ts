import { Lights } from '#ui/cells/Lights';
import { effects } from '#core/effects';
import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { countDown, endCount } from '#core/countDown';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { TendaysLoginUtil } from './TendaysLoginUtil';
import { type DayRow, READY, TAKEN } from './replies';
import type { TenDaysLoginItemSkin } from './TenDaysSkins';

/** Days with a great gift have a card of their own. */
const GREAT = [2, 3, 10];
const PREVIEWED = 4;
const [WHITE, BROWN, VIOLET] = [0xffffff, 0x5f4033, 0x762da3];
/** One reward stands in the middle of its card, two stand below each other. */
const ALONE = { size: 0.92, x: 6, y: 78 };
const PAIR = { size: 0.76, x: 15, y: 46 };

export interface TenDaysLoginItem extends Parts<typeof TenDaysLoginItemSkin> {}

/** One of the ten days: its gift, and whether it can be had. */
export class TenDaysLoginItem extends ItemRendererBase<DayRow> {
  private readonly lights = new Lights(this.effC);

  constructor() {
    super('TenDaysLoginItemSkin');
    this.fourth.addEventListener(TouchEvent.TAP, this.preview, this);
  }

  get itemid(): number {
    return Number(this.data.a);
  }
  get numid(): number {
    return Number(this.data.c);
  }
  get isCanGet(): boolean {
    return Number(this.data.f) === READY;
  }

  /** Rewards and the magnifier do something of their own when they are tapped. */
  isOwnTap(target: Node | null): boolean {
    for (let at = target; at && at !== this; at = at.parent) if (at === this.cellC || at === this.fourth) return true;
    return false;
  }

  protected override dataChanged(): void {
    const { b, d, e, f } = this.data;
    const { numid, isCanGet } = this;
    const isTaken = Number(f) === TAKEN;
    this.bgImg.source = GREAT.includes(numid) ? 'tenDays_propBg2' : 'tenDays_propBg1';
    this.fourth.visible = numid === PREVIEWED;
    this.gotImg.visible = isTaken;
    this.dayTxt.text = messageWith(words.day190099, d);
    this.count(numid === TendaysLoginUtil.curDay + 1);

    this.btnImg.source = isTaken ? 'tenDays_btn2' : isCanGet ? 'tenDays_btn1' : 'tenDays_btn';
    const caption = isTaken ? words.claimed21521 : isCanGet ? words.claim190016 : Number(b);
    Object.assign(this.btnTxt, {
      text: BaseMessagesList.getMessage(caption).trim(),
      color: isTaken || isCanGet ? WHITE : BROWN,
      outline: isCanGet ? 2 : 0,
      outlineColor: VIOLET,
    });
    this.lights.toggle(isCanGet, effects.violetFrame, 58, 78, 1.6);

    const prizes = PrizeParser.parse(e);
    Object.assign(this.cellC, prizes.length > 1 ? PAIR : ALONE);
    this.cellC.rewards = prizes;
  }

  private count(isNext: boolean): void {
    if (isNext) countDown(this.timeTxt, TendaysLoginUtil.nextdayTime);
    else endCount(this.timeTxt);
    this.timeTxt.visible = isNext;
    this.dayTxt.visible = !isNext;
  }

  private preview(): void {
    App.ViewManager.open(ViewConst.TenDaysRewardPreView, this.cellC.rewards);
  }

  override dispose(): void {
    super.dispose();
    endCount(this.timeTxt);
    this.lights.clear();
  }
}
defineClass('TenDaysLoginItem', TenDaysLoginItem);
