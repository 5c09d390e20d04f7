import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import type { Building } from '#modules/homestead/replies';
import type { ScienceLevelUpSkin } from './ScienceSkins';
import { placeOf } from './skills';
import { SkillWindow } from './SkillWindow';

export interface ScienceLevelUpView extends Parts<typeof ScienceLevelUpSkin> {}

/** One skill alone. */
export class ScienceLevelUpView extends SkillWindow {
  protected readonly skinFile = 'ScienceLevelUpSkin';

  override open(skill?: Building, isLocked = false): void {
    super.open();
    if (skill) this.setData(skill, isLocked);
  }

  setData(skill: Building, isLocked = false): void {
    this.iconImg.source = `homestead_json.hskill${placeOf(skill.b)}`;
    this.showSkillDetail(skill, isLocked);
  }
}
defineClass('ScienceLevelUpView', ScienceLevelUpView);
