import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BaseSpriteLayer } from '#core/SceneManager';
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';
import { BaseSceneItemsList, BaseSkillPositionList, type BaseSkillInfo } from '#data/tables';
import type { Point } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { BEAM } from '#modules/battle/api';
import type { SkillEffect } from '#modules/battle/replay/SkillEffect';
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

const isBeam = (effect: string): boolean => effect.split('_')[0] === 'radial';

/** The fighters of the idle battle, whom they strike and what their blows look like. */
export class ZhanYiManager extends BaseClass {
  /** In the order of their coming. */
  heros: ZhanDisplay[] = [];
  roleLayer: BaseSpriteLayer | null = null;
  private readonly effects = new Set<SkillEffect>();
  private readonly timers = new Cleanup(this);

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

  private show(key: string, at: Point, scale: Point, times = 1): SkillEffect | null {
    const { roleLayer, effects } = this;
    if (!roleLayer || !key) return null;
    const effect = ObjectPool.pop<SkillEffect>('SkillEffect').init(key);
    if (!effect.hasArt) {
      effect.dispose();
      return null;
    }
    Object.assign(effect, { x: at.x, y: at.y, scaleX: scale.x, scaleY: scale.y });
    roleLayer.addChild(effect);
    effects.add(effect);
    effect.onLoopBack = () => effects.delete(effect);
    effect.play(times);
    return effect;
  }
  private drop(effect: SkillEffect): void {
    if (this.effects.delete(effect)) effect.dispose();
  }

  private startOf(role: ZhanDisplay, key: string): Point {
    const row = BaseSkillPositionList.findInfo(role.ownEffects?.skin_id ?? role.roleId, key);
    return { x: role.x + (row?.position_x ?? 0) * role.dir, y: role.y + (row?.position_y ?? 0) };
  }
  private facing({ roleScale, dir }: ZhanDisplay): Point {
    return { x: roleScale * dir, y: roleScale };
  }

  /** What strikes a fighter. */
  createEffect(key: string, target: ZhanDisplay): void {
    const lift = key.startsWith('be') ? target.roleH / 3 : 0;
    this.show(key, { x: target.x, y: target.y - lift }, { x: 1, y: 1 });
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
    const from = this.startOf(attacker, key);
    const to = { x: target.x, y: target.y - target.roleH / 2 };
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    if (isBeam(key)) {
      const beam = this.show(key, from, { x: Math.hypot(dx, dy) / BEAM, y: attacker.roleScale });
      if (beam) beam.rotation = (Math.atan2(dy, dx) * 180) / Math.PI;
      this.timers.later(BEAM_TIME, onHit);
      return;
    }
    const effect = this.show(key, from, this.facing(attacker), -1);
    // Drawn facing right, and mirrored for those from the right.
    effect?.setRotation((Math.atan2(dy, dx * attacker.dir) * 180) / Math.PI);
    if (effect)
      Tween.of(effect)
        .to(to, BattleConst.SKILL_MOVE_TIME)
        .call(() => this.drop(effect));
    this.timers.later(BattleConst.SKILL_MOVE_TIME, onHit);
  }

  /** The battle ends: nobody stays, and nothing lands any more. */
  dispose(): void {
    this.timers.run();
    for (const effect of this.effects) effect.dispose();
    this.effects.clear();
    this.clearAllHero();
    const { roleLayer } = this;
    this.roleLayer = null;
    for (const child of [...(roleLayer?.children ?? [])]) if (child instanceof UIEffect) child.dispose();
    roleLayer?.parent?.removeChild(roleLayer);
  }
}
defineClass('ZhanYiManager', ZhanYiManager);
