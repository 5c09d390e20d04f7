import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BaseSpriteLayer } from '#core/SceneManager';
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';
import { BaseSceneItemsList, type BaseSkillInfo } from '#data/tables';
import { Blows, isBeam } from '#modules/battle/api';
import './ZhanDisplay';
import type { ZhanDisplay } from './ZhanDisplay';

/** Who is to be shown. */
export interface Member {
  roleId: number;
  /** 0 for none. */
  skinId: number;
}

const WAVE = 2;
const FIRST_ENEMY = 7;
const LAST_LEFT = 4;
/** A beam has reached its target. */
const BEAM_TIME = 100;

/** The fighters of the idle battle, whom they strike and what their blows look like. */
export class ZhanYiManager extends Blows<ZhanDisplay> {
  /** In the order of their coming. */
  heros: ZhanDisplay[] = [];
  roleLayer: BaseSpriteLayer | null = null;

  initBattleLayer(): BaseSpriteLayer {
    this.dispose();
    this.roleLayer = new BaseSpriteLayer();
    this.roleLayer.childrenTakeTouch = false;
    return this.roleLayer;
  }

  createHero({ roleId, skinId }: Member, place: number): ZhanDisplay {
    const one = ObjectPool.pop<ZhanDisplay>('ZhanDisplay');
    one.init(roleId, place, skinId);
    this.heros.push(one);
    return one;
  }
  createEnemy(member: Member, place: number): ZhanDisplay {
    return this.createHero(member, place);
  }

  /** Whom a stage sends: two of its monsters. */
  getDiRen(stage: number): Member[] {
    const rows = BaseSceneItemsList.getMapInfos(stage) ?? [];
    const chosen = rows.length > WAVE ? App.RandomUtils.randomArrayByNum(rows, WAVE) : rows;
    return chosen.map(({ role_id }) => ({ roleId: role_id, skinId: 0 }));
  }

  isBattleOver(): boolean {
    return !this.heros.some(({ place, isDead }) => place >= FIRST_ENEMY && !isDead);
  }

  /** Heroes take the first enemy, enemies any hero. */
  findBeAttacker(attacker: ZhanDisplay): ZhanDisplay | null {
    if (!attacker.isLeft) return this.getRandomAttacker();
    return this.heros.find(({ isLeft, isDead }) => !isLeft && !isDead) ?? null;
  }
  getRandomAttacker(): ZhanDisplay | null {
    const heroes = this.heros.filter(({ isLeft }) => isLeft);
    return heroes[App.RandomUtils.limitInteger(0, heroes.length - 1)] ?? null;
  }

  removeHero(place: number): void {
    const at = this.heros.findIndex((one) => one.place === place);
    if (at >= 0) this.heros.splice(at, 1);
  }
  clearHero(): void {
    this.clear(({ place }) => place < LAST_LEFT);
  }
  clearEnemies(): void {
    this.clear(({ place }) => place >= FIRST_ENEMY);
  }
  clearAllHero(): void {
    this.clear(() => true);
  }
  private clear(isMeant: (one: ZhanDisplay) => boolean): void {
    const gone = this.heros.filter(isMeant);
    this.heros = this.heros.filter((one) => !isMeant(one));
    for (const one of gone) one.dispose();
  }

  /** Whoever stands lower on the screen is in front. */
  posSort(): void {
    const { roleLayer } = this;
    if (!roleLayer) return;
    const shown = this.heros.filter(({ hp, parent }) => hp > 0 && parent === roleLayer);
    for (const one of shown.sort((a, b) => a.y - b.y)) roleLayer.addChild(one);
  }

  // What blows look like

  protected get effectLayer(): BaseSpriteLayer | null {
    return this.roleLayer;
  }
  protected ownerOf({ ownEffects, roleId }: ZhanDisplay): number {
    return ownEffects?.skin_id ?? roleId;
  }

  /** What the attacker begins with. False when nothing is shown that could tell of the blow. */
  createHandleEffect(skill: BaseSkillInfo | null, attacker: ZhanDisplay, onHit: (() => void) | null): boolean {
    const key = (attacker.ownEffects ? attacker.ownEffects.skill_hangup_eno_1 : skill?.skill_eno_1) || '';
    const effect = this.show(key, this.startOf(attacker, key), this.facing(attacker));
    if (effect) effect.onFrameEvent = onHit;
    return effect !== null;
  }

  /** What flies to the target, or a beam; then the blow lands. */
  createProcessSkill(
    skill: BaseSkillInfo | null,
    attacker: ZhanDisplay,
    [onHit, target]: readonly [onHit: () => void, target: ZhanDisplay],
  ): void {
    const key = (attacker.ownEffects ? attacker.ownEffects.skill_process_eno_1 : skill?.process_effect_no) || '';
    if (isBeam(key)) this.beam(attacker, key, target);
    else this.fly(attacker, key, target, BattleConst.SKILL_MOVE_TIME);
    this.timers.later(isBeam(key) ? BEAM_TIME : BattleConst.SKILL_MOVE_TIME, onHit);
  }

  /** The battle ends: nobody stays, and nothing lands any more. */
  override dispose(): void {
    super.dispose();
    this.clearAllHero();
    const { roleLayer } = this;
    this.roleLayer = null;
    for (const child of [...(roleLayer?.children ?? [])]) if (child instanceof UIEffect) child.dispose();
    roleLayer?.parent?.removeChild(roleLayer);
  }
}
defineClass('ZhanYiManager', ZhanYiManager);
