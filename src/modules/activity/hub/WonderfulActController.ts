import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import type { BaseEuiView } from '#core/BaseEuiView';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst as V } from '#data/ViewConst';
import { allWindows, panelOf } from './registry';
import { WonderfulActProxy } from './WonderfulActProxy';
import './MonthActMainView';
import './TimeLimitActMainView';
import './WonderfulActMainView';

const HUB = 0;
/** The windows by the numbers that others open them with; those without a number are opened from within. */
const byIndex: Readonly<Record<number, number>> = {
  [HUB]: V.WonderfulActMainView,
  1: V.TimeLimitActMainView,
  3: V.FirstChargeMainView,
  4: V.SecondChargeMainView,
  5: V.EightDayMainView,
  6: V.MonthActMainView,
  7: V.NewYearsDayView,
  8: V.BigMonthCardView,
  11: V.TriggertActMainView,
  14: V.TriggerGiftView,
  15: V.OpenServiceGiftPackView,
  16: V.SkinAndHeroMainView,
  17: V.OneYuanGiftView,
  18: V.AddDesktopMainView,
  19: V.HeroRoadMainView,
};

/**
 * All windows of events and offers: `open('WonderfulActController', [window, event])`. Each window is one class with a
 * `defineWindow` below it, each tab's panel one with a `definePanel`.
 */
export class WonderfulActController extends BaseController<WonderfulActProxy> {
  static readonly NAME = 'WonderfulActController';
  private main: BaseEuiView | undefined;

  /** Whether a window is there, and in the hub the event's panel. */
  static canShow([window, event]: readonly unknown[] = []): boolean {
    const isThere = allWindows().has(byIndex[Number(window)] ?? 0);
    return isThere && (Number(window) !== HUB || !event || panelOf(Number(event)) !== undefined);
  }

  constructor() {
    super(WonderfulActController.NAME);
    this.proxy = new WonderfulActProxy(this);
    for (const [key, Window] of allWindows()) this.addView(key, new Window(this, LayerManager.UI_Popup));
    // It belongs to the heroes: the Hero Haven chooses from them.
    this.addDefined(V.HeroStarUpSelectView, 'HeroStarUpSelectView', LayerManager.UI_Popup);
  }

  /** The window that was opened: when that one closes, the feature ends. */
  override isMain(view: BaseEuiView): boolean {
    return view === this.main;
  }

  override openView(args: readonly unknown[]): void {
    const key = byIndex[Number(args?.[0])];
    if (!key) return;
    this.main = App.ViewManager.open(key, args);
  }
}
defineClass('WonderfulActController', WonderfulActController);
