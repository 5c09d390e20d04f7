import { effects } from '#core/effects';
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import type { PrizeVo } from '#data/PrizeVo';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { BaseCell } from '#ui/cells/BaseCell';
import { Lights } from '#ui/cells/Lights';
import { takePrizeCell } from '#ui/rewards/prizeCells';
import { LAST_LAYER, type Find, firstOf } from './finds';
import type { TreasureCellSkin } from './TreasureSkins';

/** The deeper layers have other bricks and other lights. */
const DEEP = 8;
export const isDeep = (layer: number): boolean => layer >= DEEP;
const art = (name: string): string => `treasure_atlas_json.treasure_${name}`;
const MIDDLE = 46;
const SCALE = 0.85;
const RARE = 5;
const FLOURISH = 1;

export interface TreasureCell extends Parts<typeof TreasureCellSkin> {}

/** A place of a layer: the prize that will be hidden, a brick, or what is left when it was dug. */
export class TreasureCell extends BaseCell<never> {
  isDig = false;
  isGrandPrize = false;
  private readonly lights = new Lights(this);
  private readonly cleanup = new Cleanup(this);
  /** Says what was found, unless it has been said. */
  private tell: (() => void) | null = null;

  constructor(
    /** 0 to 35. */
    readonly numID: number,
    readonly layer: number,
    readonly isSetGrandPrize: number,
    readonly prizeInfo: Find | null = null,
  ) {
    super('TreasureCellSkin');
    this.takesTouch = false;
    this.setData();
  }

  private get brick(): string {
    return art(isDeep(this.layer) ? 'brick2' : 'brick1');
  }

  setData(): void {
    this.stateImg.visible = true;
    if (this.isGrandPrize) this.stateImg.source = art('brick3');
    else if (this.isDig) this.stateImg.source = `${this.brick}_1`;
    else if (this.isSetGrandPrize) this.stateImg.source = this.brick;
    else if (this.prizeInfo) this.showFace(firstOf(this.prizeInfo));
    else this.stateImg.source = art('addPrize');
  }
  /** A prize that lies open. */
  showFace(prizes: readonly PrizeVo[]): void {
    this.stateImg.visible = false;
    this.prizeG.rewards = prizes;
  }

  /** Its prize turns over, and a brick lies there. */
  turn(done: () => void): void {
    Tween.of(this.prizeG)
      .to({ scaleX: 0 }, 400)
      .call(() => {
        this.cover();
        this.stateImg.scaleX = 0;
        Tween.of(this.stateImg).to({ scaleX: 1 }, 600).call(done);
      });
  }
  cover(): void {
    Tween.removeAll(this.prizeG);
    Tween.removeAll(this.stateImg);
    this.prizeG.rewards = [];
    this.prizeG.scaleX = this.stateImg.scaleX = 1;
    Object.assign(this.stateImg, { visible: true, source: this.brick });
  }
  uncover(isGrandPrize: boolean): void {
    this.isDig = true;
    this.isGrandPrize = isGrandPrize;
    this.setData();
  }

  private later(ms: number, fn: () => void): void {
    const timer = after(ms, fn);
    this.cleanup.add(() => cancel(timer));
  }
  private play(name: string): void {
    this.lights.show(name, MIDDLE, MIDDLE, 1, 1);
  }

  /** Shows what lay here, and then says it; `done` runs when the screen takes taps again. */
  addEffect(prize: PrizeVo, isGrandPrize: boolean, done: () => void): void {
    const deep = isDeep(this.layer);
    this.tell = () => {
      this.tell = null;
      done();
      if (!isGrandPrize) return App.AlertManger.showPrize(prize);
      this.addGrandEff();
      App.ViewManager.open(ViewConst.CommonPrizeView, [[prize], FLOURISH]);
      if (this.layer === LAST_LAYER) App.ViewManager.open(ViewConst.TreasureLastTipView);
    };
    if (!isGrandPrize)
      this.play(
        prize.quality < RARE
          ? deep
            ? effects.gemCrumbles
            : effects.sandCrumbles
          : deep
            ? effects.gemShines
            : effects.sandShines,
      );
    App.SoundManager.playEffect('common_6_mp3');
    this.later(250, () => {
      const icon = takePrizeCell(prize, SCALE);
      icon.cancelShowTip();
      icon.takesTouch = icon.childrenTakeTouch = false;
      this.addChild(icon);
      this.pushOneCell(icon);
      if (isGrandPrize) {
        this.later(1000, () => App.SoundManager.playEffect('common_7_mp3'));
        this.play(deep ? effects.violetPrizeBurst : effects.goldPrizeBurst);
      }
      Tween.of(icon)
        .to({ alpha: 0 }, isGrandPrize ? 2000 : 1000)
        .call(() => {
          this.popAllCell();
          this.tell?.();
        });
    });
  }
  /** The screen goes on before all was shown: what was found is said at once. */
  finish(): void {
    this.tell?.();
  }

  /** Marks the place that leads down. */
  addGrandEff(): void {
    if (!this.lights.find(effects.campSky2))
      this.setChildIndex(this.lights.show(effects.campSky2, MIDDLE, MIDDLE, 0.3), 2);
    this.desc.visible = this.layer < LAST_LAYER;
  }
  removeGrandEff(): void {
    this.lights.hide(effects.campSky2);
    this.desc.visible = false;
  }
  addEffect_1225(): void {
    this.lights.show(effects.digFrame, MIDDLE, MIDDLE);
  }
  removeEffect_1225(): void {
    this.lights.hide(effects.digFrame);
  }

  override dispose(): void {
    this.tell = null;
    this.cleanup.run();
    for (const part of [this, this.prizeG, this.stateImg, ...(this.cells ?? [])]) Tween.removeAll(part);
    this.lights.clear();
    super.dispose();
  }
}
