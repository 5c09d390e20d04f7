import { phrase } from '#content/texts/phrases';
import type { Hero } from './heroList';
import { parseScript } from './skillScript';
import type { SkillRows } from './skills';

/** Two choices for each of the first three talent points, then one by profession. */
const choices = ['atk+6', 'hp+8', 'crit+8', 'guard+6', 'critd+20', 'immune+15'];
const stunts = ['', 'hp+15 arm+15', 'atk+12 crit+8', 'spd+10 critd+20', 'sdmg+15 atk+8', 'hp+12 immune+15'];
const talentId = (number: number) => 9_900_000 + number;

/** A hero's talents; it has them from 10 stars on. */
export function talentsOf(hero: Hero, stars: number): { passive: number[]; stunt: number } {
  if (stars < 10) return { passive: [], stunt: 0 };
  return { passive: choices.map((_, i) => talentId(i + 1)), stunt: talentId(10 + hero.profession) };
}

export function addTalents(rows: SkillRows): void {
  const add = (number: number, script: string) =>
    rows.addTold(talentId(number), parseScript(script), phrase(`talent.${number}`), {
      skill_aty: 6,
      skill_no_icon: `talent_${number}`,
    });
  for (const [i, script] of choices.entries()) add(i + 1, script);
  for (const [profession, script] of stunts.entries()) if (script) add(10 + profession, script);
}

export const hallSkillId = (building: number): number => 9_800_000 + building;

/** What the hall's buildings teach at level 10. */
const lessons = ['', 'hp+3 arm+3', 'atk+3', 'critd+6', 'sdmg+4', 'hp+4'];

export function addHallSkills(rows: SkillRows): void {
  for (const [building, script] of lessons.entries()) {
    if (!script) continue;
    rows.addTold(hallSkillId(building), parseScript(script), phrase(`lesson.${building}`), {
      skill_aty: 7,
      skill_no_icon: `lesson_${building}`,
      skill_is_active: 2,
    });
  }
}
