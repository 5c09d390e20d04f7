import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import type { ActiveCopyController } from './ActiveCopyController';
import type { AttemptRecord } from './ActiveCopyListView';
import type { ActiveCopyBuySkin } from './DungeonSkins';
import { priceOf, tellLimit } from './dungeons';

export interface ActiveCopyBuyView extends Parts<typeof ActiveCopyBuySkin> {}

/** More attempts for diamonds. */
export class ActiveCopyBuyView extends PopUp<ActiveCopyController> {
  protected readonly skinFile = 'ActiveCopyBuySkin';
  private type = 0;
  private count = 1;
  private price = Infinity;
  private most = 1;

  override initUI(): void {
    super.initUI();
    this.titleTxt.msg = words.buy20037;
    this.descTxt.msg = words.howManyAttemptsWould21506;
    this.whenReady(this.minusBtn, () => this.show(this.count - 1));
    this.whenReady(this.plusBtn, this.add);
    this.whenReady(this.maxBtn, () => this.show(Math.min(this.most, Math.floor(this.diamond / this.price))));
    this.whenReady(this.buyBtn, () => this.proxy.buyTimesUp(this.type, this.count));
  }

  private get diamond(): number {
    return GlobalData.selfRoleVo.diamond;
  }

  override open({ type, able_buy_times }: AttemptRecord): void {
    super.open();
    this.type = type;
    this.price = priceOf(type);
    this.most = able_buy_times;
    this.show(1);
  }

  private show(count: number): void {
    this.count = Math.max(1, count);
    this.numTxt.text = String(this.count);
    this.diamondTxt.text = `${this.diamond}/${this.count * this.price}`;
  }

  private add(): void {
    const count = this.count + 1;
    if (count > this.most) tellLimit(words.fromVipOnYou21618);
    else if (count * this.price > this.diamond) say(words.notEnoughDiamonds21032);
    else this.show(count);
  }
}
defineClass('ActiveCopyBuyView', ActiveCopyBuyView);
