import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BattleConst } from '#data/BattleConst';
import { SkillCons } from '#data/enums';
import { BaseRoleSkinList, BaseSkillPositionList } from '#data/tables';
import type { BaseSkillInfo } from '#data/tables';
import type { Box, Point } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { BaseDisplay } from './BaseDisplay';
import { BattleUtils } from './BattleUtils';
import { BEAM, SPECIAL_SKIN } from './fighterArt';
import { SKILL, areFoes, isRightSide, type TargetRow } from './report';
import './SkillEffect';
import type { SkillEffect } from './SkillEffect';

export const isBeam = (effect: string): boolean => effect.split('_')[0] === SkillCons.SPE_RADIAL;

/** The effects of an action. A skin of its own kind replaces all of its hero's. */
export function effectsOf(role: BaseDisplay, skill: BaseSkillInfo | null): Record<'start' | 'process' | 'hit', string> {
  const skin = BaseRoleSkinList.getInfo(role.vo?.skinId ?? 0);
  const effects =
    skin?.type === SPECIAL_SKIN
      ? role.attackType === SKILL
        ? [skin.skill_hangup_eno_2, skin.skill_process_eno_2, skin.skill_hit_eno_2]
        : [skin.skill_hangup_eno_1, skin.skill_process_eno_1, skin.skill_hit_eno_1]
      : [skill?.skill_eno_1, skill?.process_effect_no, skill?.skill_eno_2];
  const [start, process, hit] = effects.map((one) => one || '') as [string, string, string];
  return { start, process, hit };
}

interface Way {
  times?: number;
  onEnd?: () => void;
  layer?: Box | null;
}

/** Shows what blows and skills look like. */
export class SkillManager extends BaseClass {
  private readonly shown = new Set<SkillEffect>();
  private readonly timers = new Cleanup(this);

  /** An effect on the effects' layer; none without art. */
  private show(
    key: string,
    at: Point,
    scale: Point,
    { times = 1, onEnd, layer = App.BattleManager.effLayer }: Way = {},
  ): SkillEffect | null {
    if (!layer || !key) return null;
    const effect = ObjectPool.pop<SkillEffect>('SkillEffect').init(key);
    if (!effect.hasArt) {
      effect.dispose();
      return null;
    }
    effect.x = at.x;
    effect.y = at.y;
    effect.scaleX = scale.x;
    effect.scaleY = scale.y;
    layer.addChild(effect);
    this.shown.add(effect);
    effect.onLoopBack = () => {
      this.shown.delete(effect);
      onEnd?.();
    };
    effect.play(times);
    return effect;
  }

  private drop(effect: SkillEffect): void {
    if (this.shown.delete(effect)) effect.dispose();
  }

  /** Where an effect of this fighter starts. */
  private startOf(role: BaseDisplay, key: string): Point {
    const skin = BaseRoleSkinList.getInfo(role.vo?.skinId ?? 0);
    const owner = skin?.type === SPECIAL_SKIN ? skin.skin_id : role.roleInfo?.role_id;
    const row = owner === undefined ? null : BaseSkillPositionList.findInfo(owner, key);
    return { x: role.x + (row?.position_x ?? 0) * role.dir, y: role.y + (row?.position_y ?? 0) };
  }

  private facing = (role: BaseDisplay): Point => ({ x: role.roleScale * role.dir, y: role.roleScale });

  /** What strikes a fighter. */
  createEffect(key: string, target: BaseDisplay, attacker?: BaseDisplay | null): SkillEffect | null {
    const lift = key.startsWith('be') ? target.roleH / 3 : 0;
    const scale = attacker ? this.facing(attacker) : { x: 1, y: 1 };
    return this.show(key, { x: target.x, y: target.y - lift }, scale);
  }

  /** What a pet calls down; the pet itself stands before it. */
  createPetSkill(key: string, at: Point, dir: number, onEnd: () => void): boolean {
    return this.show(key, at, { x: 2 * dir, y: 2 }, { onEnd, layer: App.BattleManager.roleLayer }) !== null;
  }

  /** What the attacker begins with. */
  createHandleEffect(skill: BaseSkillInfo | null, role: BaseDisplay): void {
    const key = effectsOf(role, skill).start;
    this.show(key, this.startOf(role, key), this.facing(role));
  }

  /** What flies to each enemy who is hurt; then it arrives, however many there are. */
  createProcessSkill(
    skill: BaseSkillInfo | null,
    role: BaseDisplay,
    rows: readonly TargetRow[],
    arrive: () => void,
  ): void {
    const key = effectsOf(role, skill).process;
    const time = BattleConst.SKILL_MOVE_TIME / BattleUtils.battleSpeed;
    const from = this.startOf(role, key);
    for (const [place, , damage] of rows) {
      const target = damage > 0 && areFoes(role.place, place) ? App.BattleManager.getHero(place) : undefined;
      if (!target) continue;
      if (isBeam(key)) this.shoot(skill, role, key, target);
      else this.fly(role, key, from, { x: target.x, y: target.y - target.roleH / 2 }, time);
    }
    this.timers.later(time, arrive);
  }

  private fly(role: BaseDisplay, key: string, from: Point, to: Point, time: number): void {
    const effect = this.show(key, from, this.facing(role), { times: -1 });
    if (!effect) return;
    // Drawn facing right: those from the right are mirrored and turn the other way.
    const angle = (Math.atan2(to.y - from.y, Math.abs(to.x - from.x)) * 180) / Math.PI;
    const isBack = to.x < from.x !== isRightSide(role.place);
    effect.setRotation(isBack ? 180 - angle : angle);
    Tween.of(effect)
      .to({ x: to.x, y: to.y }, time)
      .call(() => this.drop(effect));
  }

  /** A beam from the attacker's hand to the middle of his target. */
  private shoot(skill: BaseSkillInfo | null, role: BaseDisplay, key: string, target: BaseDisplay): void {
    if (skill?.skill_eno_1) this.createHandleEffect(skill, role);
    const from = this.startOf(role, key);
    const [dx, dy] = [target.x - from.x, target.y - target.roleH / 2 - from.y];
    const beam = this.show(key, from, { x: Math.hypot(dx, dy) / BEAM, y: role.roleScale });
    if (beam) beam.rotation = (Math.atan2(dy, dx) * 180) / Math.PI;
  }

  /** The battle is over: nothing may land in the next one. */
  dispose(): void {
    this.timers.run();
    for (const effect of this.shown) effect.dispose();
    this.shown.clear();
  }
}
defineClass('SkillManager', SkillManager);
