import { effects } from '#core/effects';
import { pause } from '#core/taps';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { after, cancel, clock } from '#engine/clock';
import { TouchEvent } from '#engine/touch';
import type { DropItem } from './hook/DropItem';
import { idleRates } from './popups/idleRates';
import { RewardsItem } from './RewardsItem';
import type { LootReply } from './ZhanYiProxy';
import type { ZhanYiView } from './ZhanYiView';
import { ZhanYiUtils } from './ZhanYiUtils';

const HOUR = 3600;
const PLACE = { x: 100, y: 745 };
const LIGHT = { x: 100, y: 700 };
const CHECK = 6000;
const GUARD = 1000;
/** Loot comes in pieces of this many seconds. */
const PIECE = 5;
const COINS = 10;
const FLIGHTS = [1500, 1350, 1200, 1050] as const;
/** Beginners are shown the chest when it has waited this long. */
const HINT = { until: 20, idle: HOUR / 4, time: 3000 };
/** Steps of the tutorial that end with a collection. */
const COLLECTING = [31, 36];

/** How full the chest is after this many seconds: it tells how it opens. */
export function getPrizeEffAct(idle: number): 'open1' | 'open2' | 'open3' {
  if (idle >= 8 * HOUR) return 'open3';
  return idle >= 4 * HOUR ? 'open2' : 'open1';
}

/** The chest on the campaign's screen. It hides while there is nothing in it. */
export class LootChest {
  item: RewardsItem | null = null;
  private light: UIEffect | null = null;
  /** When the loot was last collected, in server seconds. */
  private getRewardsTime = 0;
  private checkedAt = -Infinity;
  private readonly mayTap = pause(GUARD);
  private readonly mayBurst = pause(GUARD);
  private isHinting = false;
  private hint = 0;

  constructor(private readonly view: ZhanYiView) {}

  private get idle(): number {
    return App.getServerTime() - ZhanYiUtils.hookTime;
  }
  private get isFull(): boolean {
    return getPrizeEffAct(this.idle) === 'open3';
  }

  /** Draws it as full as it is. */
  prizeEffCurShow(): void {
    const action = this.isFull ? 'fly2' : 'fly1';
    if (this.item) this.item.changeAction(action);
    else {
      this.item = Object.assign(new RewardsItem(this.compRecall, this, action), PLACE, { name: 'getPrizeBtn' });
      this.item.addEventListener(TouchEvent.TAP, this.collect, this);
      this.view.group.addChild(this.item);
    }
    this.drawLight(this.isFull);
  }

  private drawLight(shown: boolean): void {
    if (!shown) this.light?.dispose();
    if (!shown) this.light = null;
    else if (!this.light) {
      this.light = Object.assign(new UIEffect(effects.spillingCoins, -1), LIGHT);
      this.view.group.addChild(this.light);
    }
  }

  showPrizeEff(): void {
    // It may have become full meanwhile.
    if (this.item?.parent && this.isFull === Boolean(this.light)) return;
    if (this.item) this.view.group.addChild(this.item);
    this.prizeEffCurShow();
  }
  hidePrizeEff(): void {
    this.item?.parent?.removeChild(this.item);
    this.drawLight(false);
  }

  /** Once open, it closes again. */
  compRecall(): void {
    const action = this.item?.lastAction ?? '';
    if (action.includes('open')) this.item?.changeAction(action === 'open3' ? 'fly2' : 'fly1');
  }

  /** A monster has fallen: coins fly from there, and the chest opens for them. */
  drop([x, y]: readonly [x: number, y: number]): void {
    if (!this.mayBurst()) return;
    const { dropC, hookView } = this.view;
    if (!hookView?.stage || !this.item?.parent) return;
    const r = (from: number, to: number): number => App.MathUtils.random(from, to);
    const start = hookView.localToStage(x, y);
    const from = dropC.stageToLocal(start.x, start.y);
    const chest = this.item.localToStage(0, -20);
    const to = dropC.stageToLocal(chest.x, chest.y);
    for (let coin = 1; coin <= COINS; coin += 1) {
      const one = ObjectPool.pop<DropItem>('DropItem').init(r(0, 1) ? 'base_icon1' : 'base_icon3');
      const near = (dx: number, dy: number, low: number, high: number) => ({
        x: from.x + dx + r(low, high),
        y: from.y + dy + r(low, high),
      });
      dropC.addChild(one);
      one.startMove(
        near(0, 0, -20, 70),
        near(-75, -175, -40, 175),
        near(-250, -95, -20, 125),
        near(-300, 180, 0, 50),
        to,
        FLIGHTS[coin % 4],
      );
    }
    this.item.changeAction(getPrizeEffAct(this.idle), 1);
  }

  // Collecting

  /** With each state of the campaign: loot has gathered since then. */
  restart(since: number): void {
    this.getRewardsTime = since;
    this.checkedAt = clock.now();
  }

  /** It comes back as soon as there is something in it. */
  check(): void {
    const now = clock.now();
    const { showData } = ZhanYiUtils;
    if (now - this.checkedAt < CHECK || !this.getRewardsTime || !showData) return;
    this.checkedAt = now;
    const { hook_gold = 0, hook_spirit = 0, hook_exp = 0 } = showData;
    const pieces = Math.round((App.getServerTime() - this.getRewardsTime) / PIECE);
    const { gold, spirit, exp } = idleRates(showData.hook_scene_id);
    const hasLoot = hook_gold > 0 || hook_spirit > 0 || hook_exp > 0;
    if (hasLoot || (pieces >= 1 && (gold || spirit || exp))) this.showPrizeEff();
  }

  private collect(): void {
    if (!this.mayTap()) return;
    this.hideBoxGuide();
    this.view.proxy.reqGet();
  }

  /** The loot was handed out. */
  getGuajiRewards({ c }: LootReply): void {
    const { showData } = ZhanYiUtils;
    if (!showData) return;
    this.getRewardsTime = c;
    showData.hook_gold = showData.hook_exp = showData.hook_spirit = 0;
    this.hidePrizeEff();
    if (COLLECTING.includes(App.GuideUtils.currGuideId)) App.GuideUtils.hide();
  }

  // Hints

  /** The tutorial leads to it. */
  guide(): void {
    this.showPrizeEff();
    App.GuideUtils.show(null, null, this.item, 1);
  }

  /** True when it has drawn attention to itself. */
  showBoxGuide(): boolean {
    if (GlobalData.selfRoleVo.last_scene_id >= HINT.until || this.idle < HINT.idle) return false;
    this.showPrizeEff();
    this.isHinting = true;
    this.item?.showHandGuide();
    cancel(this.hint);
    this.hint = after(HINT.time, this.hideBoxGuide, this);
    return true;
  }
  hideBoxGuide(): void {
    if (!this.isHinting) return;
    this.isHinting = false;
    cancel(this.hint);
    this.item?.hideHandGuide();
  }

  dispose(): void {
    this.hideBoxGuide();
    this.drawLight(false);
    this.item?.dispose();
    this.item = null;
  }
}
