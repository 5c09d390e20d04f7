import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { HelpTipVo } from '#ui/tips/records';
import { ProgressBarCommon } from '#core/ProgressBarCommon';
import { UIEffect, glitterOn } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMysticalSummonPrizesList } from '#data/tables';
import { FRUIT } from './treePrices';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import { Tween } from '#engine/Tween';
import { JSUtil } from '#platform/JSUtil';
import { say } from '#ui/alerts/say';
import { labelPrize, takePrizeCell } from '#ui/rewards/prizeCells';
import { held } from '#modules/summon/api';
import { ElementRing } from './ElementRing';
import { logOfFinds } from './logOfFinds';
import { WonFragments } from './WonFragments';
import { AGAIN, type Bars, type Find, ONCE, TEN, type Wished, branchOf } from './XuyuanProxy';
import { XuyuanUtil } from './XuyuanUtil';
import type { XuyuanView } from './XuyuanView';

const DELAY = 2000;
const REVEAL = 1000;
/** How much each branch takes until the server has said it. */
const FULL = (branch: number): number => (branch > 5 ? 300 : 100);

/** The first tab: wishes for fragments of an element. */
export class TreeWishes {
  readonly ring: ElementRing;
  private readonly won: WonFragments;
  private readonly pBar = new ProgressBarCommon(311, 20, 'XuyuanProgressSkin', true);
  private lights: UIEffect[] = [];

  constructor(private readonly view: XuyuanView) {
    this.won = new WonFragments(view);
    view.pBarC.addChild(this.pBar);
    this.ring = new ElementRing(view.itemC, () => {
      this.mysticalPv(XuyuanUtil.curZhenying);
      this.setCriticalBar(XuyuanUtil.curZhenying, XuyuanUtil.progressBarData);
    });
    for (const [at, button] of this.buttons.entries()) view.setBtnIconCost(button, `prop${FRUIT}`, at ? 10 : 1);
    view.tap(view.leftBtn, () => this.ring.leftHandler());
    view.tap(view.rightBtn, () => this.ring.rightHandler());
    view.tap(view.zhaohuanBtn, () => this.zhaohuanHandler());
    view.tap(view.zhaohuanBtn0, () => this.zhaohuanHandler1());
    view.tap(view.showMoreBtn, () => this.zhaohuanHandler2());
    view.tap(view.showOkBtn, () => this.onShowOkHandle());
    view.tap(view.logBtn, () => view.proxy.reqShowZhaoHuanLogUP());
  }

  open(isSeen: boolean): void {
    const { view } = this;
    this.won.hide();
    this.ring.open();
    this.mysticalPv(XuyuanUtil.curZhenying);
    for (const button of [view.zhaohuanBtn, view.zhaohuanBtn0]) {
      Object.assign(button, { alpha: 1, visible: true });
      if (!isSeen || !GlobalData.PLAY_UI_Effect) continue;
      button.alpha = 0;
      Tween.of(button).to({ alpha: 1 }, 1000, Ease.backInOut);
    }
  }

  /** Some of what the element in front may bring, in the crown of the tree. */
  private mysticalPv(element: number): void {
    const { mysteryG, effectG } = this.view;
    GlobalData.cacheGroupChildren(mysteryG);
    const rows = Object.values(BaseMysticalSummonPrizesList.getInfo(branchOf(element)) ?? {});
    XuyuanUtil.prizePosScale.forEach(([x, y, scale], at) => {
      const prizes = PrizeParser.parse(rows[at]?.prizes);
      const prize = prizes[App.MathUtils.random(0, prizes.length - 1)];
      if (!prize) return;
      const cell = mysteryG.addChild(Object.assign(takePrizeCell(prize, scale), { x, y }));
      labelPrize(cell, prize);
      this.flash(effects.blueCellFlash, x + 54 * scale + 2, y + 53 * scale, scale, effectG);
    });
  }
  private flash(name: string, x: number, y: number, scale: number, home: Group): void {
    const light = home.addChild(Object.assign(new UIEffect(name, 1), { x, y }));
    light.setScale(scale);
  }

  /** How far the element in front has come towards a hero of 5 stars. */
  setCriticalBar(element: number, bars: Bars | null): void {
    if (!bars) return;
    const branch = branchOf(element);
    const bar = bars.b.find(({ a }) => a === branch);
    this.pBar.setProgress(bar?.b ?? 0, bar?.c ?? FULL(branch), '', 2);
    const isFull = bar !== undefined && bar.b >= bar.c;
    if (isFull && !this.lights.length) this.lights = this.buttons.map(glitterOn);
    else if (!isFull) this.removeEffect();
  }
  private get buttons() {
    const { zhaohuanBtn, zhaohuanBtn0, showMoreBtn } = this.view;
    return [zhaohuanBtn, zhaohuanBtn0, showMoreBtn];
  }
  private removeEffect(): void {
    for (const light of this.lights) light.dispose();
    this.lights = [];
  }

  private zhaohuanHandler(): void {
    this.wish(ONCE);
  }
  private zhaohuanHandler1(): void {
    this.wish(TEN);
  }
  private zhaohuanHandler2(): void {
    this.wish(AGAIN);
  }
  private onShowOkHandle(): void {
    this.won.hide();
  }
  private wish(kind: number): void {
    const { view } = this;
    const isTen = kind !== ONCE;
    if (held(FRUIT) < (isTen ? 10 : 1)) {
      say(words.notEnoughWishingFruit21342);
      return;
    }
    if (!view.proxy.reqZhaohuan(XuyuanUtil.curZhenying, isTen ? 1 : 0, kind)) return;
    view.setBtnDelayclick(this.buttons[kind - 1], DELAY);
    if (!isTen) JSUtil.adjustEvent('sm_draw_hero_1');
    const event = isTen ? 'event_crystal_10' : 'event_crystal_1';
    JSUtil.adjustEvent5603(event);
    JSUtil.adjustEvent20038(event);
  }

  granted({ ty, pz }: Wished, kind: number): void {
    const { view } = this;
    this.flash(effects.wishBlossom, 290, 60, 2, view.effectG);
    const show = (): void => {
      if (ty === 1) this.won.showPrize(PrizeParser.parse(pz));
      else App.ViewManager.open(ViewConst.CommonPrizeView, [pz, BaseMessagesList.getMessage(words.yourRewards21063)]);
    };
    if (kind === AGAIN) show();
    else view.later(REVEAL, show);
  }

  showLog(finds: readonly Find[]): void {
    const log = new HelpTipVo(logOfFinds(finds), BaseMessagesList.getMessage(words.summonLog190020), true);
    App.ControllerManager.open('BaseTipController', log);
  }

  /** The ring flies apart. */
  leave(done: () => void): void {
    this.view.zhaohuanBtn.visible = this.view.zhaohuanBtn0.visible = false;
    this.ring.leave(done);
  }

  close(): void {
    const { mysteryG, effectG, zhaohuanBtn, zhaohuanBtn0 } = this.view;
    this.ring.dispose();
    this.won.hide();
    this.removeEffect();
    GlobalData.cacheGroupChildren(mysteryG);
    for (const light of [...effectG.children]) (light as UIEffect).dispose();
    for (const button of [zhaohuanBtn, zhaohuanBtn0]) Tween.removeAll(button);
  }
  dispose(): void {
    this.pBar.dispose();
  }
}
