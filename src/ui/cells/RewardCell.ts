import { effects } from '#core/effects';
import { App } from '#core/App';
import { UIEffect } from '#core/UIEffect';
import type { PrizeVo } from '#data/PrizeVo';
import { after } from '#engine/clock';
import { Ease } from '#engine/ease';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { BaseCell } from './BaseCell';
import type { PrizeCellOnlineSkin } from './CellSkins';
import { Lights } from './Lights';

export interface RewardCell extends Parts<typeof PrizeCellOnlineSkin> {}

/** What both cells of rewards can be told to show, and the lights that play on them. */
export abstract class RewardCell extends BaseCell<PrizeVo> {
  protected readonly lights = new Lights(this);

  setScale(scale: number): void {
    this.scaleX = this.scaleY = scale;
  }
  setNumText(num: number): void {
    this.numTxt.text = App.MathUtils.numberStr(num);
  }
  showHideNumTxt(shown: boolean): void {
    this.numTxt.visible = shown;
  }
  showLevelTxt(shown: boolean): void {
    this.levelTxt.visible = shown;
  }
  showStar(shown: boolean): void {
    this.star.visible = shown;
  }
  showDian(shown: boolean): void {
    this.dianImg.visible = shown;
  }
  setSelected(shown: boolean): void {
    this.canSelected.visible = shown;
  }
  onlineInitView(): void {
    this.canSelected.visible = false;
  }
  initNull(): void {
    for (const part of [this.icon, this.star, this.quality]) part.source = '';
    this.numTxt.text = this.levelTxt.text = '';
  }

  showEffectStar4(): void {
    this.lights.show(effects.violetFrame, 59, 55, 2.2);
  }
  showEffectStar5(): void {
    this.lights.show(effects.wonFrame, 55, 57.5, 0.95);
  }
  showEffectStarGood4(): void {
    this.lights.show(effects.goldFrame, 59, 55, 2.2);
  }
  showEffectStarGood5(): void {
    this.showEffectStarGood4();
  }
  playEffectFlash2(): void {
    this.setScale(0);
    Tween.of(this).to({ scaleX: 1, scaleY: 1 }, 100, Ease.circOut);
    const { record } = this;
    after(100, () => this.parent && this.record === record && this.flash(effects.whiteCellFlash, 53, 1.3));
  }
  /** Plays once. */
  protected flash(name: string, x: number, scale: number): UIEffect {
    const light = Object.assign(new UIEffect(name, 1), { x, y: 53 });
    light.setScale(scale);
    return this.addChild(light);
  }
}
