import { App } from '#core/App';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import type { Label } from '#engine/Label';
import { Tween } from '#engine/Tween';
import { areCoinsFlying } from '#ui/rewards/flyPrizes';

/** Windows that let coins fly when they close. */
const purses = [ViewConst.Diaoluo, ViewConst.CommonPrizeView];
/** How often it looks whether its coins have come; a window may need as long to open. */
const LOOK = 200;
const RISE = 400;

/** Shows an amount of money: less at once, more only as the coins arrive. */
export class MoneyCounter {
  private timer = 0;
  private shown = NaN;

  constructor(private readonly label: Label) {}

  get amount(): number {
    return this.shown;
  }
  set amount(amount: number) {
    this.shown = amount;
    this.label.text = App.MathUtils.numberStr(Math.round(amount));
  }

  show(amount: number): void {
    this.stop();
    if (amount > this.shown) this.timer = after(LOOK, () => this.rise(amount));
    else this.amount = amount;
  }
  private rise(amount: number): void {
    if (areCoinsFlying() || purses.some((view) => App.ViewManager.isShow(view))) this.show(amount);
    else Tween.of(this).to({ amount }, RISE);
  }

  stop(): void {
    cancel(this.timer);
    Tween.removeAll(this);
  }
}
