import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ShopType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { say } from '#ui/alerts/say';
import { GoodsWindow } from '#ui/offers/GoodsWindow';
import type { FestivalController } from './FestivalController';
import { FestivalUtil } from './FestivalUtil';
import type { FestivalBuySkin } from './FestivalWindowSkins';

export interface FestivalBuyView extends Parts<typeof FestivalBuySkin> {}

/** Snowballs for diamonds, up to this many in one festival. */
export class FestivalBuyView extends GoodsWindow<FestivalController> {
  protected readonly skinFile = 'FestivalBuySkin';
  currNum = 1;

  get allPrice(): number {
    return this.currNum * this.cost;
  }
  private get most(): number {
    return Math.max(0, FestivalUtil.mostBuyTimes - FestivalUtil.buyTimes);
  }

  override initUI(): void {
    super.initUI();
    this.whenReady(this.buyBtn, this.buy);
    this.whenReady(this.addBtn, () => this.add(1));
    this.whenReady(this.add10Btn, () => this.add(10));
    this.whenReady(this.reduceBtn, () => this.choose(Math.max(1, this.currNum - 1)));
    this.whenReady(this.reduce10Btn, () => this.choose(Math.max(1, this.currNum - 10)));
    for (const type of ['change', 'focusOut']) this.numTxt.addEventListener(type, this.typed, this);
  }

  override open(prop: number): void {
    super.open();
    if (this.win.clickhintBg) this.win.clickhintBg.visible = false;
    this.prizeG0.rewards = PrizeParser.parse(this.showGoods(prop)?.prizes).slice(0, 1);
    this.choose(1);
  }
  override close(): void {
    super.close();
    JSUtil.hideBottomUIMenu();
  }

  private choose(count: number): void {
    this.currNum = count;
    this.numTxt.text = String(count);
    this.diamondTxt.text = this.priceOf(count);
  }
  private add(by: number): void {
    if (this.currNum + by > this.most) say(words.purchaseLimitReached190434);
    this.choose(Math.min(this.most, this.currNum + by));
  }
  private typed(): void {
    const typed = Math.trunc(Number(this.numTxt.text));
    this.choose(Math.min(this.most, Math.max(1, Number.isFinite(typed) ? typed : 1)));
  }

  private buy(): void {
    const { currNum: count, most, allPrice } = this;
    if (!most || count > most) say(words.purchaseLimitReached190434);
    else if (!count) return;
    else if (GlobalData.selfRoleVo.diamond < allPrice) say(words.notEnoughDiamonds190282);
    else {
      // A refusal, or an answer that got lost, leaves the player free to try again.
      const ended = (): void => void (this.buyBtn.enabled = true);
      if (this._controller.baseProxy.buyUp(count, ShopType.QuickBuy, this.mallId, ended)) this.buyBtn.enabled = false;
    }
  }
}
defineClass('FestivalBuyView', FestivalBuyView);
