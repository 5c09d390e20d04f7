import { effects } from '#core/effects';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { LangType } from '#data/LangType';
import type { PrizeVo } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import type { HerosCellItemSkin } from './HeadSkins';
import { Lights } from './Lights';
import { clearHead, drawHead, lightHead, wearsSkin } from './heroHead';

export interface HerosCellItem extends Parts<typeof HerosCellItemSkin> {}

/** The light under each kind of pet. */
const petLights = [
  '',
  effects.orangePetFrame,
  effects.bluePetFrame,
  effects.greenPetFrame,
  effects.goldPetFrame,
  effects.violetPetFrame,
];

/** The head of a hero as a row of lists. In line-ups it also marks the pet. */
export class HerosCellItem extends ItemRendererBase<PrizeVo> {
  private readonly lights = new Lights(this);
  private petLight = '';

  constructor() {
    super('HerosCellItemSkin');
    this.initView();
  }

  initView(): void {
    Object.assign(this, { alpha: 1, visible: true, x: 0, y: 0, scaleX: 1, scaleY: 1 });
    for (const part of [this.noget, this.iconLockBg, this.canSelected, this.newImg]) part.visible = false;
    this.levelTxt.visible = true;
    lightHead(this, this.lights, false, false);
  }

  protected override dataChanged(): void {
    const vo = this.data;
    const isHero = drawHead(this, vo);
    const isNew = isHero && Boolean(Number(vo.is_new));
    this.canSelected.visible = isHero && Boolean(vo.selected);
    this.levelTxt.visible = isHero && Boolean(vo.showLevel);
    this.newImg.visible = isNew;
    if (isNew) this.newImg.source = GlobalData.LANGUAGE === LangType.ChineseSimplified ? 'base_new1' : 'base_new2';
    lightHead(this, this.lights, isHero && (vo.quality >= 10 || wearsSkin(vo)), isHero && vo.quality >= 11);
  }

  setSelected(): void {
    this.canSelected.visible = Boolean(this.data?.selected);
  }
  cancelSelected(): void {
    this.canSelected.visible = false;
  }
  setLocked(): void {
    this.locked.visible = Boolean(this.data?.locked);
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

  showPetEff(kind: number): void {
    this.hidePetEff();
    if (kind <= 0) return;
    this.petLight = petLights[kind] ?? effects.orangePetFrame;
    this.lights.show(this.petLight);
  }
  hidePetEff(): void {
    if (this.petLight) this.lights.hide(this.petLight);
    this.petLight = '';
  }

  initNull(): void {
    clearHead(this);
    this.canSelected.visible = this.iconLockBg.visible = this.newImg.visible = false;
    lightHead(this, this.lights, false, false);
  }

  /** Stays where it is: its list may fill it again. */
  override dispose(): void {
    super.dispose();
    this.petLight = '';
    this.lights.clear();
    this.star.y = 0;
    this.noget.visible = false;
  }
  dispose2(): void {
    this.initView();
    this.initNull();
    this.dispose();
    this.parent?.removeChild(this);
  }
}
defineClass('HerosCellItem', HerosCellItem);
