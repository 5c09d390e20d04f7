import { BaseClass } from '#core/BaseClass';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { Box, type Point } from '#engine/Node';
import { RectShape } from '#engine/shapes';
import { Tween } from '#engine/Tween';
import type { BaseDisplayVo } from '#modules/battle/api';
import './BaseDisplay';
import type { BaseDisplay } from './BaseDisplay';
import { BattleUtils } from './BattleUtils';
import { PetDisplay } from './PetDisplay';
import type { TargetRow } from './report';

const LEFT_PET = 13;
/** How dark the field grows behind a skill. */
const DARK = 0.6;

const layer = (): Box => Object.assign(new Box(), { takesTouch: false, childrenTakeTouch: false });

/** The battlefield: its layers and who stands there. */
export class BattleManager extends BaseClass {
  bgLayer: Box | null = null;
  roleLayer: Box | null = null;
  effLayer: Box | null = null;
  bloodLayer: Box | null = null;
  heros: BaseDisplay[] = [];
  petDisplayLeft: PetDisplay | null = null;
  petDisplayRight: PetDisplay | null = null;
  /** Where pets act. */
  readonly middle: Point = { x: 320, y: 800 };
  private readonly graybg = new RectShape();

  initBattleLayer(): Box[] {
    // Wider and higher than any screen
    Object.assign(this.graybg, { x: -400, y: -200, width: 1440, height: 1800, takesTouch: false });
    this.bgLayer = layer();
    this.roleLayer = layer();
    this.effLayer = layer();
    this.bloodLayer = layer();
    return [this.bgLayer, this.roleLayer, this.effLayer, this.bloodLayer];
  }

  createHero(vo: BaseDisplayVo): BaseDisplay {
    const hero = ObjectPool.pop<BaseDisplay>('BaseDisplay');
    hero.init(vo);
    this.heros.push(hero);
    return hero;
  }

  createPet(vo: BaseDisplayVo): PetDisplay {
    const pet = new PetDisplay();
    pet.init(vo);
    if (vo.place === LEFT_PET) this.petDisplayLeft = pet;
    else this.petDisplayRight = pet;
    return pet;
  }

  getPet(place: number): PetDisplay | null {
    return place === LEFT_PET ? this.petDisplayLeft : this.petDisplayRight;
  }

  addPetToRoleLayer(): void {
    for (const pet of [this.petDisplayLeft, this.petDisplayRight]) if (pet) this.roleLayer?.addChild(pet);
  }

  getHero(place: number): BaseDisplay | undefined {
    return this.heros.find((one) => one.place === place);
  }

  /** Darkens the field behind those whom a skill concerns. */
  addGrayBg(actor: BaseDisplay | null, targets: readonly TargetRow[]): void {
    const { graybg, roleLayer } = this;
    if (!roleLayer) return;
    Tween.removeAll(graybg);
    if (!graybg.parent) graybg.alpha = 0;
    this.posSort();
    roleLayer.addChildAt(graybg, 0);
    Tween.of(graybg).to({ alpha: DARK }, 80);
    const concerned = new Set(targets.map(([place]) => place));
    const others = this.heros.filter((one) => one !== actor && one.stage && !concerned.has(one.place));
    // The lowest goes first, so that the others come to lie behind it
    for (const one of others.sort((a, b) => b.y - a.y)) roleLayer.addChildAt(one, 0);
  }

  removeGrayBg(): void {
    const { graybg } = this;
    if (!graybg.parent) return;
    this.posSort();
    Tween.removeAll(graybg);
    Tween.of(graybg)
      .to({ alpha: 0 }, 160)
      .call(() => graybg.parent?.removeChild(graybg));
  }

  /** Whoever stands lower stands in front; lights stay with their fighters. */
  posSort(): void {
    const { roleLayer } = this;
    if (!roleLayer) return;
    const order = [...roleLayer.children].sort((a, b) => a.y - b.y);
    order.forEach((child, at) => {
      if (roleLayer.children[at] !== child) roleLayer.setChildIndex(child, at);
    });
  }

  /** A light where somebody stands. */
  flash(key: string, at: Point, times = 1): UIEffect | null {
    if (!this.roleLayer) return null;
    return this.roleLayer.addChild(Object.assign(new UIEffect(key, times), { x: at.x, y: at.y }));
  }

  setSpeed(speed: number): void {
    BattleUtils.battleSpeed = speed;
    const key = `${GlobalData.selfRoleVo.uid}battleSpeed`;
    if (GlobalData.getLocalItem(key)) GlobalData.setLocalItem(key, String(speed));
    BattleUtils.FRAME = BattleUtils.frameOf(speed);
    for (const hero of this.heros) hero.setSpeed();
  }

  dispose(): void {
    Tween.removeAll(this.graybg);
    this.graybg.parent?.removeChild(this.graybg);
    for (const hero of this.heros) hero.dispose();
    this.heros = [];
    this.petDisplayLeft?.dispose();
    this.petDisplayRight?.dispose();
    this.petDisplayLeft = this.petDisplayRight = null;
    for (const one of [this.roleLayer, this.effLayer, this.bloodLayer])
      for (const child of [...(one?.children ?? [])]) (child as { dispose?(): void }).dispose?.();
    for (const one of [this.bgLayer, this.roleLayer, this.effLayer, this.bloodLayer]) {
      one?.removeChildren();
      one?.parent?.removeChild(one);
    }
    this.bgLayer = this.roleLayer = this.effLayer = this.bloodLayer = null;
    App.isBattle = false;
  }
}
defineClass('BattleManager', BattleManager);
