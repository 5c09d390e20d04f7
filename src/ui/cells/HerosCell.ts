import { effects } from '#core/effects';
import { defineClass } from '#core/classes';
import type { PrizeVo } from '#data/PrizeVo';
import type { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import type { Parts } from '#engine/parts';
import { defineKind } from '#engine/theme';
import { HeadCell } from './HeadCell';
import type { HerosCellSkin } from './HeadSkins';
import { Lights } from './Lights';
import { drawHead, lightHead } from './heroHead';

export interface HerosCell extends Parts<typeof HerosCellSkin> {}

/** The head of one hero. */
export class HerosCell extends HeadCell {
  /** A bar that a screen has hung on it. */
  processBar: Node | null = null;
  private readonly lights = new Lights(this);

  constructor() {
    super('HerosCellSkin');
    this.initView();
  }

  protected get mark(): Picture {
    return this.canSelected;
  }

  override initView(): void {
    super.initView();
    this.processBar?.parent?.removeChild(this.processBar);
    this.processBar = null;
    this.light(false, false);
  }
  override initNull(): void {
    super.initNull();
    this.light(false, false);
  }

  private light(framed: boolean, flaming: boolean): void {
    lightHead(this, this.lights, framed, flaming);
  }

  override get vo(): PrizeVo | null {
    return this.record;
  }
  override set vo(vo: PrizeVo | null) {
    this.record = vo;
    const isHero = drawHead(this, vo);
    this.canSelected.visible = isHero && Boolean(vo.selected);
    this.light(isHero && vo.quality >= 10, isHero && vo.quality >= 11);
  }

  setBgFilter(dim: boolean): void {
    this.iconLockBg.visible = dim;
  }
  showLightEff(): void {
    this.lights.show(effects.steadyGoldFrame);
  }
  hideLightEff(): void {
    this.lights.hide(effects.steadyGoldFrame);
  }
  showStar11Eff(): void {
    this.light(true, true);
  }
  hideStar11Eff(): void {
    this.lights.hide(effects.goldTwinkle);
    this.star.y = 0;
  }
}
defineClass('HerosCell', HerosCell);
defineKind('herosCell', HerosCell);
