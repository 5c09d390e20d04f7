/*
 * Fills the skill row of the hero screen with pooled cells and gives them back before the row is
 * drawn anew. The step and the passive skills drawn last are remembered, and a draw with the same
 * two ends at once. A call to clear() forgets them, so the next draw fills the row again.
 */
import { effects } from '#core/effects';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { BaseSkillList } from '#data/tables';
import { type BaseRoleInfo, readIds } from '#data/tables/heroes';
import type { HeroNewSkillCell } from '#ui/cells/HeroNewSkillCell';
import type { HeroInfoMainView } from './HeroInfoMainView';

/**
 * The third place starts at 150 + 2 * 118 = 386, and its middle is 386 + 42 = 428.
 */
const [FIRST, PITCH, SIZE] = [150, 118, 84] as const;

/** The active skill and the three passive ones. */
export class HeroSkills {
  private lastStep = -1;
  private lastPassive = '';

  constructor(private readonly view: HeroInfoMainView) {}

  draw(step: number, role: BaseRoleInfo): void {
    if (step === this.lastStep && role.skill_passive === this.lastPassive) return;
    this.clear();
    // Set after clear(), which would otherwise wipe them and make each draw start over.
    this.lastStep = step;
    this.lastPassive = role.skill_passive;
    const { skillRow, tipC } = this.view;
    // The active skill is the second id of role.skill; at most three passive ones follow.
    const ids = [readIds(role.skill)[1], ...readIds(role.skill_passive).slice(0, 3)];
    ids.forEach((id, at) => {
      const skill = id ? BaseSkillList.getInfo(id) : undefined;
      if (!skill) return;
      const cell = ObjectPool.pop<HeroNewSkillCell>('HeroNewSkillCell');
      const x = FIRST + at * PITCH;
      const above = skillRow.localToStage(x + SIZE / 2, -4);
      const tip = tipC.stageToLocal(above.x, above.y);
      cell.initView(true, tip.x, tip.y, tipC);
      cell.qualitylv = step;
      cell.vo = skill;
      skillRow.addChild(Object.assign(cell, { x, y: 4 }));
    });
  }

  /** Its place lights up: 1 to 4. */
  flash(place: number): void {
    this.view.flash(effects.raisedSkill, this.view.skillEffC, FIRST + (place - 1) * PITCH + SIZE / 2, 4 + SIZE / 2);
  }

  /** The n-th cell, for the tutorial. */
  cell(place: number): HeroNewSkillCell | undefined {
    return this.view.skillRow.children[place - 1] as HeroNewSkillCell | undefined;
  }

  clear(): void {
    this.lastStep = -1;
    this.lastPassive = '';
    GlobalData.cacheGroupChildren(this.view.skillRow);
  }
}
