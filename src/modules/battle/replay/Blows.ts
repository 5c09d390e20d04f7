import { BaseClass } from '#core/BaseClass';
import { Cleanup } from '#core/Cleanup';
import { ObjectPool } from '#core/ObjectPool';
import { SkillCons } from '#data/enums';
import { BaseSkillPositionList } from '#data/tables';
import type { Box, Point } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { BEAM } from './fighterArt';
import './SkillEffect';
import type { SkillEffect } from './SkillEffect';

interface Fighter extends Point {
  dir: number;
  roleScale: number;
  roleH: number;
}

interface Way {
  times?: number;
  onEnd?: () => void;
  layer?: Box | null;
}

export const isBeam = (effect: string): boolean => effect.split('_')[0] === SkillCons.SPE_RADIAL;

/** Shows what blows look like, in fights and where heroes fight by themselves. */
export abstract class Blows<Role extends Fighter> extends BaseClass {
  private readonly shown = new Set<SkillEffect>();
  protected readonly timers = new Cleanup(this);

  protected abstract get effectLayer(): Box | null;
  /** The hero or skin whose effects these are. */
  protected abstract ownerOf(role: Role): number | undefined;

  /** None without art. */
  protected show(
    key: string,
    at: Point,
    scale: Point,
    { times = 1, onEnd, layer = this.effectLayer }: Way = {},
  ): SkillEffect | null {
    if (!layer || !key) return null;
    const effect = ObjectPool.pop<SkillEffect>('SkillEffect').init(key);
    if (!effect.hasArt) {
      effect.dispose();
      return null;
    }
    Object.assign(effect, { x: at.x, y: at.y, scaleX: scale.x, scaleY: scale.y });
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
  protected startOf(role: Role, key: string): Point {
    const owner = this.ownerOf(role);
    const row = owner === undefined ? null : BaseSkillPositionList.findInfo(owner, key);
    return { x: role.x + (row?.position_x ?? 0) * role.dir, y: role.y + (row?.position_y ?? 0) };
  }
  protected facing({ roleScale, dir }: Role): Point {
    return { x: roleScale * dir, y: roleScale };
  }

  /** What strikes a fighter. */
  createEffect(key: string, target: Role, attacker?: Role | null): SkillEffect | null {
    const lift = key.startsWith('be') ? target.roleH / 3 : 0;
    const scale = attacker ? this.facing(attacker) : { x: 1, y: 1 };
    return this.show(key, { x: target.x, y: target.y - lift }, scale);
  }

  /** Where it starts, and how far the middle of its target lies from there. */
  private aim(role: Role, key: string, target: Role): { from: Point; dx: number; dy: number } {
    const from = this.startOf(role, key);
    return { from, dx: target.x - from.x, dy: target.y - target.roleH / 2 - from.y };
  }
  /** Reaches from the attacker's hand to his target. */
  protected beam(role: Role, key: string, target: Role): void {
    const { from, dx, dy } = this.aim(role, key, target);
    const beam = this.show(key, from, { x: Math.hypot(dx, dy) / BEAM, y: role.roleScale });
    if (beam) beam.rotation = (Math.atan2(dy, dx) * 180) / Math.PI;
  }
  protected fly(role: Role, key: string, target: Role, time: number): void {
    const { from, dx, dy } = this.aim(role, key, target);
    const effect = this.show(key, from, this.facing(role), { times: -1 });
    if (!effect) return;
    // Drawn facing right, and mirrored for those from the right.
    effect.setRotation((Math.atan2(dy, dx * role.dir) * 180) / Math.PI);
    Tween.of(effect)
      .to({ x: from.x + dx, y: from.y + dy }, time)
      .call(() => this.drop(effect));
  }

  /** The battle is over: nothing may land in the next one. */
  dispose(): void {
    this.timers.run();
    for (const effect of this.shown) effect.dispose();
    this.shown.clear();
  }
}
