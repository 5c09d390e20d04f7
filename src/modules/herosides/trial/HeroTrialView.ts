import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { HelpTipVo } from '#ui/tips/records';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons, ShopType } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { SkinCons } from '#data/SkinCons';
import { BaseBraveCopyPrizeList } from '#data/tables';
import { chestPlaces, gatePlaces } from './trialPlaces';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { Ease } from '#engine/ease';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { type BattleReport, showFight } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { ScreenView } from '#ui/ScreenView';
import type { HeroTrialController } from './HeroTrialController';
import type { TrialChests, TrialState } from './HeroTrialProxy';
import { BoxItem, TrialItem } from './TrialItem';
import { float, placeAt } from './trialMap';
import type { HeroTrialSkin } from './TrialSkins';

/** The sky moves this much more slowly than the isles. */
const FAR = 0.13;
const MIDDLE = 320;
const SLIDE = 600;
const COIN = 'prop21';

export interface HeroTrialView extends Parts<typeof HeroTrialSkin> {}

/** The isles of the trial: gates to be passed in their order, and chests on the way. */
export class HeroTrialView extends ScreenView<HeroTrialController> {
  static override readonly art = ['HeroTrialSkin', 'heroTrial', 'herotrial_num1'];
  protected readonly skinFile = SkinCons.HERO_TRIAL;
  override hidesTown = true;
  protected override readonly topBar = true;
  private gates: TrialItem[] = [];
  private boxes: BoxItem[] = [];
  /** When the trial on the map ends; 0 before anything is shown. */
  private end = 0;
  /** The gate whose turn it is. */
  private now = 0;
  /** A chest can be opened. */
  private isHasPrize = false;

  override initUI(): void {
    super.initUI();
    this.shopBtn.icon = 'common2_shop2';
    this.shopBtn.msg = words.exchange21481;
    this.openDescTxt.text = BaseMessagesList.getMessage(words.startsIn21263).replace('{rep1}', '');
    this.onTap(this.shopBtn, () => App.ControllerManager.open('CommonShopController', ShopType.Campaign));
    this.onTap(this.helpBtn, () => {
      const help = BaseMessagesList.getMessage(words.upToRivalsWait25031).replaceAll('<br>', '\n');
      App.ControllerManager.open('BaseTipController', new HelpTipVo(help));
    });
    this.mapSco.addEventListener('change', this.follow, this);
  }

  override open(): void {
    super.open();
    const { whileOpen } = this;
    const proxy = this.proxy;
    this.end = 0;
    this.closedC.visible = false;
    whileOpen.message(EventConst.RECEIVE_BATTLE_RESULT, this.showBattle);
    whileOpen.message(EventConst.IS_HAS_REWARD, () => proxy.showBoxUp());
    whileOpen.message(EventConst.GET_BOX_PRIZE, this.getPrize);
    whileOpen.add(() => this.clearMap());
    whileOpen.add(() => [this.mapC, this.houImg].forEach((part) => Tween.removeAll(part)));
    this.decorate();
    JSUtil.adjustEvent('event_yz_in');
    // With a new day another trial may have begun.
    this.keepAsking(() => proxy.look());
  }

  private decorate(): void {
    const { whileOpen, shipC, balloon1, balloon2, shopBtn } = this;
    const floats = [[shipC, 5] as const, [balloon1, 10] as const, [balloon2, 10] as const];
    const rests = floats.map(([part]) => part.y);
    for (const [part, by] of floats) float(part, by, by);
    whileOpen.add(() => {
      floats.forEach(([part], at) => {
        Tween.removeAll(part);
        part.y = rests[at] ?? part.y;
      });
    });
    const glint = (): void => {
      const light = Object.assign(new UIEffect(effects.shopGlint, 1), { x: 47, y: 42 });
      light.setScale(0.9);
      shopBtn.addChild(light);
    };
    glint();
    whileOpen.timer(3000, 0, glint);
  }

  private clearMap(): void {
    for (const gate of this.gates) gate.dispose();
    for (const box of this.boxes) box.parent?.removeChild(box);
    this.gates = [];
    this.boxes = [];
  }

  /** The sky follows the map, and what was shown over the map goes. */
  private follow(): void {
    App.ViewManager.close(ViewConst.HTRewardPreView);
    this.houImg.x = -FAR * this.mapC.scrollX;
  }

  // The gates

  show(state: TrialState): void {
    const { a: end, b: count, d: start, e: now, f: isAllPassed } = state;
    if (end !== this.end) {
      this.end = end;
      const isOpen = start <= App.getServerTime();
      this.closedC.visible = !isOpen;
      this.mapC.scrollX = this.placeOf(now);
      this.follow();
      for (const gate of this.gates) gate.dispose();
      this.gates = gatePlaces.slice(0, count).map((point, at) => {
        const gate = Object.assign(new TrialItem(at + 1, isOpen), placeAt(point));
        this.onTap(gate, () => {
          this.proxy.reqShowCheckPoint(at + 1);
        });
        return this.itemC.addChild(gate);
      });
      const opens = (): void => void (this.closedC.visible = false);
      this.countDown(this.openTimeTxt, start, opens);
      this.endC.visible = true;
      const ends = (): void => void (this.endC.visible = false);
      this.countDown(this.endTxt, end, ends);
    } else if (now !== this.now) this.goTo(now);
    this.now = now;
    this.ts_endTxt.msg = isAllPassed === 1 ? words.nextTrialIn428551 : words.timeLeft20198;
    for (const gate of this.gates) gate.show(now, isAllPassed === 1);
  }

  /** How far the map is scrolled when a gate is in the middle. */
  private placeOf(gate: number): number {
    const last = this.zhongImg.width - 2 * MIDDLE;
    return Math.max(0, Math.min(last, (gatePlaces[gate - 1]?.[0] ?? 0) - MIDDLE));
  }
  /** The next gate may lie beyond the screen's edge. */
  private goTo(gate: number): void {
    const scrollX = this.placeOf(gate);
    this.mapSco.stop();
    Tween.of(this.mapC).to({ scrollX }, SLIDE, Ease.sineOut);
    Tween.of(this.houImg).to({ x: -FAR * scrollX }, SLIDE, Ease.sineOut);
  }

  // The chests

  showBoxPrize({ c: chests }: TrialChests): void {
    const own = Object.values(chests).flatMap(({ a, b }, at) => (a === 1 ? [{ checkpoint: at + 1, state: b }] : []));
    this.isHasPrize = own.some(({ state }) => state === 1);
    if (!this.boxes.length)
      this.boxes = own.slice(0, chestPlaces.length).map(({ checkpoint }, at) => {
        const box = Object.assign(new BoxItem(checkpoint), placeAt(chestPlaces[at] ?? [0, 0]));
        this.onTap(box, () => this.tapBox(checkpoint));
        return this.boxC.addChild(box);
      });
    this.boxes.forEach((box, at) => box.show(own[at]?.state ?? 0));
  }

  private tapBox(checkpoint: number): void {
    const row = BaseBraveCopyPrizeList.getInfo(checkpoint);
    if (this.isHasPrize) this.getPrize();
    else if (row) {
      App.ViewManager.open(ViewConst.HTRewardPreView, row);
    }
  }

  private getPrize(): void {
    if (this.isHasPrize) this.proxy.getBoxUp();
  }

  // The fight

  private showBattle(report: BattleReport): void {
    const proxy = this.proxy;
    const isWon = Number(report.won) === 1;
    App.ControllerManager.close('EnemyLineupController');
    if (isWon) JSUtil.thinking_track(ThinkingEvent.brave_copy, JSON.stringify({ brave_copy_num: proxy.checkpoint }));
    showFight(report, BattleTypeCons.VS_FRIEND, () => {
      if (!isWon || !this.isShow()) return;
      proxy.reqShow();
      App.PropImgFly.startFly(this.shopBtn, COIN);
    });
  }
}
defineClass('HeroTrialView', HeroTrialView);
