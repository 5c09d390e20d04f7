import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BattleConst } from '#data/BattleConst';
import { BaseRoleSkinList } from '#data/tables';
import type { BaseSkillInfo } from '#data/tables';
import type { Box, Point } from '#engine/Node';
import type { BaseDisplay } from './BaseDisplay';
import { BattleUtils } from './BattleUtils';
import { Blows, isBeam } from './Blows';
import { SPECIAL_SKIN } from './fighterArt';
import { SKILL, areFoes, type TargetRow } from './report';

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

/** Shows what blows and skills look like. */
export class SkillManager extends Blows<BaseDisplay> {
  protected get effectLayer(): Box | null {
    return App.BattleManager.effLayer;
  }
  protected ownerOf({ vo, roleInfo }: BaseDisplay): number | undefined {
    const skin = BaseRoleSkinList.getInfo(vo?.skinId ?? 0);
    return skin?.type === SPECIAL_SKIN ? skin.skin_id : roleInfo?.role_id;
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
    for (const [place, , damage] of rows) {
      const target = damage > 0 && areFoes(role.place, place) ? App.BattleManager.getHero(place) : undefined;
      if (!target) continue;
      if (isBeam(key)) {
        if (skill?.skill_eno_1) this.createHandleEffect(skill, role);
        this.beam(role, key, target);
      } else this.fly(role, key, target, time);
    }
    this.timers.later(time, arrive);
  }
}
defineClass('SkillManager', SkillManager);
