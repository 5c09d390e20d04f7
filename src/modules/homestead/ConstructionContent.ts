import { effects } from '#core/effects';
import { App } from '#core/App';
import { pause } from '#core/taps';
import { UIEffect } from '#core/UIEffect';
import { HomesteadType as Type } from '#data/HomesteadType';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { BuildingLife } from './BuildingLife';
import type { HomesteadConstruction } from './HomesteadConstruction';
import { HomesteadData, storeOf } from './HomesteadData';
import type { HomesteadMainView } from './HomesteadMainView';
import type { ConstructionContentSkin } from './HomesteadSkins';
import { drawStore, fillingOf, iconOf, pictureOf } from './looks';
import type { Building } from './replies';

const BLOSSOMS = 10;
/** Quick taps open one window. */
const QUICK = 300;
const BOOK = { x: 258, y: 38 };

export interface ConstructionContent extends Parts<typeof ConstructionContentSkin> {}

/** A building: its picture, and a store that fills before one's eyes. */
export class ConstructionContent extends Component {
  record: Building | null = null;
  maxOutput = 0;
  private readonly life = new BuildingLife();
  private readonly blossoms: UIEffect[] = [];
  private readonly mayShow = pause(QUICK);

  constructor(
    private readonly main: HomesteadMainView,
    private readonly slot: HomesteadConstruction,
  ) {
    super('ConstructionContentSkin');
    this.addChildAt(this.life, 1);
    this.outputBar.slideDuration = 0;
    this.bgImg.addEventListener(TouchEvent.TAP, this.showDetail, this);
    for (const part of [this.outputImg, this.outputImg1, this.outputImg2, this.barGp])
      part.addEventListener(TouchEvent.TAP, () => this.slot.getRes());
  }

  setData(record: Building): void {
    this.record = record;
    const { b: kind, c: level } = record;
    this.bgImg.source = pictureOf(record);
    this.bgImg.takesTouch = this.slot.isSelf;
    this.life.show(record);
    this.resImg.source = iconOf(kind);
    this.showBar(false);
    this.setOutputTouch(false);
    if (kind === Type.TreeGod) {
      this.main.setMainCstLevel(level);
      this.showBlossoms(level >= (HomesteadData.getCstMaxLevel(kind) ?? Infinity));
    }
    if (kind === Type.Science) this.showBook(record);
    else this.timeCount();
  }

  /** How long a tick of this building takes, in seconds. */
  private getPerTime(): number {
    const { record } = this;
    return record ? (HomesteadData.getStruct(record.b, record.c)?.output_per_sec ?? 0) : 0;
  }

  private timeCount(): void {
    const store = this.record && storeOf(this.record);
    if (!store) return;
    this.maxOutput = store.b;
    this.setStateByProduce();
    this.startTicking();
  }
  private startTicking(): void {
    const period = this.getPerTime() * 1000;
    if (period > 0 && !App.TimerManager.isExists(this.tick, this)) App.TimerManager.doTimer(period, 0, this.tick, this);
  }
  private tick(): void {
    const store = this.record && storeOf(this.record);
    if (!store || store.a >= this.maxOutput) App.TimerManager.remove(this.tick, this);
    if (!store) return;
    if (store.a < store.b) store.a = Math.min(store.b, store.a + store.c);
    this.maxOutput = store.b;
    this.setStateByProduce();
  }

  /** Draws what the store holds now. */
  setStateByProduce(): void {
    const { record } = this;
    const store = record && storeOf(record);
    if (!store) return;
    const filling = fillingOf(store.a, this.maxOutput);
    const art = [this.outputImg, this.outputImg1, this.outputImg2];
    drawStore(art, record, { ...store, b: this.maxOutput });
    this.skinState = filling === 'full' ? 'full' : '';
    this.outputBar.maximum = this.maxOutput;
    this.outputBar.value = Math.floor(store.a);
    this.setOutputTouch(filling !== 'empty');
    this.showBar(filling !== 'empty');
  }

  /** The store was emptied. It begins to fill at once; a tick that has begun goes on. */
  resetOutput(): void {
    const store = this.record && storeOf(this.record);
    if (!store) return;
    store.a = 0;
    this.setStateByProduce();
    // The next of several quick taps falls on the picture behind, and isn't meant for it.
    this.mayShow();
    this.startTicking();
  }

  private setOutputTouch(flag: boolean): void {
    for (const part of [this.outputImg, this.outputImg1, this.outputImg2]) part.takesTouch = flag;
  }

  /** The bar comes with a sign that wobbles. */
  private showBar(flag: boolean): void {
    const { barGp, resImg } = this;
    barGp.visible = flag;
    if (flag && Tween.has(resImg)) return;
    Tween.removeAll(resImg);
    resImg.rotation = 0;
    if (!flag) return;
    const swing = Tween.of(resImg, { loop: true }).to({ rotation: 10 }, 50, Ease.sineInOut);
    for (const rotation of [-10, 10, -10, 10]) swing.to({ rotation }, 100, Ease.sineInOut);
    swing.to({ rotation: 0 }, 50, Ease.sineInOut).wait(1000);
  }

  /** A book floats over the academy. */
  private showBook(record: Building): void {
    const { outputImg, outputImg1: book } = this;
    drawStore([outputImg, book], record);
    if (Tween.has(book)) return;
    Object.assign(book, BOOK);
    Tween.of(book, { loop: true }).to({ y: 24 }, 2000, Ease.sineInOut).to({ y: BOOK.y }, 2000, Ease.sineInOut);
  }

  /** The tree blossoms once it has grown as far as it can. */
  private showBlossoms(flag: boolean): void {
    const { MathUtils } = App;
    while (flag && this.blossoms.length < BLOSSOMS) {
      const one = new UIEffect(
        this.blossoms.length < BLOSSOMS / 2 ? effects.fallingBlossom : effects.fallingSparks,
        -1,
      );
      this.blossoms.push(
        Object.assign(one, { x: MathUtils.random(-20, this.width - 20), y: MathUtils.random(30, this.height + 30) }),
      );
    }
    for (const one of this.blossoms) {
      if (flag) this.addChild(one);
      else one.parent?.removeChild(one);
    }
  }

  private showDetail(): void {
    const { record } = this;
    if (record && this.mayShow()) this.slot.showDetail(record);
  }

  dispose(): void {
    App.TimerManager.remove(this.tick, this);
    for (const part of [this.resImg, this.outputImg1]) Tween.removeAll(part);
    this.life.clear();
    for (const one of this.blossoms) one.dispose();
    this.blossoms.length = 0;
    this.record = null;
  }
}
