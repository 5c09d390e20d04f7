import { effects } from '#core/effects';
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { ProgressBarEffectCommon } from '#core/ProgressBarCommon';
import { UIEffect } from '#core/UIEffect';
import { ActType } from '#data/ActType';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import type { HerosCell } from '#ui/cells/HerosCell';
import type { HeroSummonNewView } from './HeroSummonNewView';
import { featuredHero } from './wishes/wishes';

export const FULL_ENERGY = 1000;
const GLINT = 3000;
/** The more the wishes have grown, the more hearts fly. */
const hearts = [
  [200, effects.manyHearts],
  [70, effects.someHearts],
  [0, effects.fewHearts],
] as const;

/** What shines in the tavern: the hero of the days, the wishes, the energy and the shop. */
export class TavernSigns {
  private readonly bar = new ProgressBarEffectCommon(312, 27, 'HeroSummonExpBarSkin');
  private readonly cleanup = new Cleanup(this);
  private featured: HerosCell | null = null;
  private energyLight: UIEffect | null = null;
  private heart: UIEffect | null = null;
  private glint: UIEffect | null = null;
  /** Whether this opening has decided on the red point of the wishes. */
  private isPointed = false;

  constructor(private readonly view: HeroSummonNewView) {
    view.expGroup.addChild(this.bar);
    view.upG.visible = Boolean(App.ActData.findActId(ActType.HeroSummon));
    this.showEnergy();
  }

  showFeatured(): void {
    this.dropFeatured();
    const role = featuredHero();
    if (!role) return;
    const hero = new PrizeVo(ResType.Hero, role, 1);
    const cell = (this.featured = ObjectPool.pop<HerosCell>('HerosCell'));
    cell.initView();
    cell.vo = hero;
    cell.hideLevelTxt();
    Object.assign(cell, { scaleX: 0.75, scaleY: 0.75, x: 8, y: 8 });
    this.view.upG.addChildAt(cell, 1);
  }
  private dropFeatured(): void {
    this.featured = ObjectPool.giveBack(this.featured);
  }

  /** The energy that a hero more costs, and a light on the chest once there is enough. */
  showEnergy(): void {
    const { energy } = GlobalData.selfRoleVo;
    this.bar.setProgress(energy, FULL_ENERGY, '', 2, effects.barEnd, 306, 13);
    if (energy < FULL_ENERGY) {
      this.energyLight?.dispose();
      this.energyLight = null;
    } else if (!this.energyLight) {
      this.energyLight = this.view.giftEffG.addChild(new UIEffect(effects.smallSun, -1));
      this.energyLight.setScale(1.7);
    }
  }

  /** The button of the wishes: a point for a new hero of the days, and the hearts. */
  showWishes(grown: number): void {
    const { view } = this;
    const role = featuredHero();
    const isNew = role > 0 && !this.isPointed && Number(GlobalData.red_summ) !== role;
    view.showButtonDian(view.shopBtn1, isNew);
    if (isNew) {
      this.isPointed = true;
      GlobalData.red_summ = role;
    }
    const isOpen = view.isWishOpen;
    view.shopBtn1.visible = isOpen;
    const [, name] = hearts.find(([from]) => grown > from) ?? [];
    if (isOpen && name) this.showHeart(name);
  }
  private showHeart(name: string): void {
    if (this.heart?.res === name) return;
    this.heart?.dispose();
    const { shopBtn1, topGroup } = this.view;
    this.heart = Object.assign(new UIEffect(name, -1), { x: shopBtn1.x + 46, y: shopBtn1.y + 53.5 });
    topGroup.addChild(this.heart);
  }

  /** Light glides over the shop's button, again and again. */
  start(): void {
    const { shopBtn } = this.view;
    this.cleanup.run();
    this.glint = new UIEffect(effects.shopGlint, 1, null, null, true);
    this.glint.setScale(0.9);
    Object.assign(this.glint, { x: 34, y: 27 });
    shopBtn.addChild(this.glint);
    this.cleanup.timer(GLINT, 0, () => this.glint?.playFrom(1, 1));
  }

  /** The lights go out with the screen. */
  stop(): void {
    this.cleanup.run();
    for (const light of [this.energyLight, this.heart, this.glint]) light?.dispose();
    this.energyLight = this.heart = this.glint = null;
  }

  dispose(): void {
    this.stop();
    this.dropFeatured();
    this.bar.dispose();
  }
}
