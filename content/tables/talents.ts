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

/** What the hall's buildings teach: a first lesson, and a second one that takes more. */
const lessons: Record<number, readonly [first: string, second: string]> = {
  1: ['hp+3 arm+3', 'guard+3'],
  2: ['atk+3', 'crit+3'],
  3: ['critd+6', 'spd+3'],
  4: ['sdmg+4', 'atk+3'],
  5: ['hp+4', 'immune+5'],
};
const opensAt = [5, 15] as const;

/** The lessons of a building, each with the level that opens it. */
export const hallLessons = (building: number) =>
  (lessons[building] ?? []).map((script, at) => ({
    id: 9_800_000 + 10 * at + building,
    number: 10 * at + building,
    opensAt: opensAt[at] ?? 0,
    script: parseScript(script),
  }));

export function addHallSkills(rows: SkillRows): void {
  for (const { id, number, script } of Object.keys(lessons).flatMap((building) => hallLessons(Number(building))))
    rows.addTold(id, script, phrase(`lesson.${number}`), {
      skill_aty: 7,
      skill_no_icon: `lesson_${number}`,
      skill_is_active: 2,
    });
}
