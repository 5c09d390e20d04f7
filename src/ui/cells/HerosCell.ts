import { defineClass } from '#core/classes';
import type { PrizeVo } from '#data/PrizeVo';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { defineKind } from '#engine/theme';
import { BaseCell } from './BaseCell';
import type { HerosCellSkin } from './HeadSkins';
import { Lights } from './Lights';
import { clearHead, drawHead, lightHead } from './heroHead';

export interface HerosCell extends Parts<typeof HerosCellSkin> {}

/** The head of one hero. */
export class HerosCell extends BaseCell<PrizeVo> {
  /** A bar that a screen has hung on it. */
  processBar: Node | null = null;
  private readonly lights = new Lights(this);

  constructor() {
    super('HerosCellSkin');
    this.initView();
  }

  initView(): void {
    Object.assign(this, { alpha: 1, visible: true, x: 0, y: 0, scaleX: 1, scaleY: 1 });
    this.levelTxt.visible = true;
    this.noget.visible = this.iconLockBg.visible = this.canSelected.visible = false;
    this.processBar?.parent?.removeChild(this.processBar);
    this.processBar = null;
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

  showGet(owned: boolean): void {
    this.noget.visible = !owned;
  }
  setBgFilter(dim: boolean): void {
    this.iconLockBg.visible = dim;
  }
  showDian(shown: boolean): void {
    this.dianImg.visible = shown;
  }
  showLevelTxt(shown: boolean): void {
    this.levelTxt.visible = shown;
  }
  hideLevelTxt(): void {
    this.levelTxt.visible = false;
  }
  setSelected(): void {
    this.canSelected.visible = Boolean(this.record?.selected);
  }
  cancelSelected(): void {
    this.canSelected.visible = false;
  }
  setLocked(): void {
    this.locked.visible = Boolean(this.record?.locked);
  }
  showLightEff(): void {
    this.lights.show('ui_1099');
  }
  hideLightEff(): void {
    this.lights.hide('ui_1099');
  }
  showStar11Eff(): void {
    this.light(true, true);
  }
  hideStar11Eff(): void {
    this.lights.hide('ui_1031');
    this.star.y = 0;
  }

  initNull(): void {
    clearHead(this);
    this.canSelected.visible = this.iconLockBg.visible = false;
    this.light(false, false);
  }

  override dispose(): void {
    this.initNull();
    this.record = null;
    super.dispose();
  }
}
defineClass('HerosCell', HerosCell);
defineKind('herosCell', HerosCell);
