import { ObjectPool } from '#core/ObjectPool';
import { BaseSkillList } from '#data/tables';
import { copySkill } from '#data/tables/skills';
import type { Group } from '#engine/Group';
import type { Box } from '#engine/Node';
import type { HeroSkillCell, SkillVo } from '#ui/cells/HeroSkillCell';

/** A skill at a level, as cells and tips read it: on a copy, since the table's row is everybody's. */
export function skillAt(id: number, level: number): SkillVo | null {
  const row = BaseSkillList.getInfo(id);
  return row ? copySkill(row, { skill_level: level }) : null;
}

/** Puts a skill's cell into a group. With a layer for it, it is explained there while a finger rests on the cell. */
export function addSkillCell(home: Group, skill: SkillVo | null, tips: Box | null, x = 0): HeroSkillCell {
  const cell = ObjectPool.pop<HeroSkillCell>('HeroSkillCell');
  if (tips) {
    const above = home.localToStage(x + 42, -4);
    const at = tips.stageToLocal(above.x, above.y);
    cell.initView(true, at.x, at.y, tips);
  } else cell.initView();
  cell.isPet = true;
  cell.vo = skill;
  cell.x = x;
  home.addChild(cell);
  return cell;
}
