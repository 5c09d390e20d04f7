import { phrase } from '#content/texts/phrases';
import { skillText } from '#content/texts/skillText';
import { allLanguages, type Texts } from '#content/texts/texts';
import type { Row } from './archive';
import { rewards } from './rewards';
import { effectOf, parseScript } from './skillScript';
import type { SkillRows } from './skills';
import { type MakeTables, range } from './tables';
import { readTsv } from './tsv';

const pets = readTsv('tables/items.tsv')
  .filter((line) => line.kind === 'pet')
  .map((line) => ({
    line,
    id: Number(line.id),
    quality: Number(line.quality),
    /** One used in turn, three that open with the grades. */
    skills: (line.data ?? '').split(' / ').map(parseScript),
  }));

/** Levels that each grade reaches; what raising it costs. */
const caps = [30, 60, 90, 120];
const gradeCosts = [100, 300, 800];
const activeTop = 150;
const passiveTop = 30;
const skillId = (pet: number, slot: number, level: number) => 9_000_000 + pet * 10_000 + slot * 1000 + level;

/** Elements of the pets' great blows. */
const elements = ['wind', 'water', 'light', 'earth', 'dark', 'fire'];
const icons: Record<number, number> = { 999995: 236, 999999: 514 };

/** Every level of a pet's skill is a skill of its own, one percent stronger than the one before. */
export function addPetSkills(rows: SkillRows, texts: Texts): void {
  for (const { id: pet, skills } of pets) {
    for (const [slot, script] of skills.entries()) {
      const first = skillId(pet, slot + 1, 0);
      const skill_name = texts.add('skill', first, phrase(`petskill.${pet}.${slot + 1}`));
      const skill_desc = texts.add('skillText', first, skillText(script, true));
      const [step] = script.steps;
      const effect = step ? effectOf(step).id : 0;
      for (const level of range(1, slot ? passiveTop : activeTop)) {
        const row = {
          skill_name,
          skill_desc,
          skill_aty: slot + 1,
          skill_no_icon: slot ? `buff_${icons[effect] ?? effect}` : `icon_pet_${pet}`,
          skill_level: level,
          skill_is_active: 2,
        };
        rows.add(skillId(pet, slot + 1, level), script, row, 1 + (level - 1) / 100);
      }
    }
  }
}

function levelRows(): Row[] {
  return pets.flatMap(({ id, quality }) => {
    const worth = [1, 1, 1, 1, 1.25, 1.5][quality] ?? 1;
    return caps.flatMap((cap, grade) =>
      range(grade ? (caps[grade - 1] ?? 0) : 1, cap).map((level) => {
        const advance = level === cap;
        const last = advance && grade === caps.length - 1;
        return {
          chariot_id: id,
          level,
          chariot_quality: grade + 1,
          chariot_effect: JSON.stringify({
            101: Math.round(4 * level * worth),
            121: Math.round(26 * level * worth),
            999995: [8, 9, 10, 12][grade],
          }),
          type: last ? 0 : advance ? 2 : 1,
          cost_prop_id: last ? 0 : 19,
          cost_prop_num: last ? 0 : advance ? (gradeCosts[grade] ?? 0) : level + 5,
          cost_gold: last ? 0 : 200 * level,
        };
      }),
    );
  });
}

const skillCost = (level: number, top: boolean) => ({
  cost_prop_id: 20,
  cost_prop_num: top ? 0 : 2 + Math.floor(level / 5),
  cost_gold: top ? 0 : 500 * level,
});

export const petTables: MakeTables = (texts) => ({
  BaseChariotDataList: pets.map(({ id, line }) => ({
    chariot_id: id,
    chariot_name: texts.add(
      'pet',
      id,
      allLanguages((language) => line[language] ?? ''),
    ),
    activate_cost: rewards(`item ${50 + id} x30`),
    // the first form's art stands second, the second form's last, which it takes at the grade in the third place
    kenel_no: JSON.stringify([`pet${id}01`, `pet${id}01`, `pet${id}02`]),
    chariot_kenel_list: '[1,1,3]',
    skill_eno_1: `s_storm_${elements[id - 1]}`,
    skill_eno_2: `b_big_${elements[id - 1]}`,
  })),
  BaseChariotLevelList: levelRows().map((row, i) => ({ auto_id: i + 1, ...row })),
  BaseChariotActiveSkillList: pets
    .flatMap(({ id }) => [
      ...range(1, 120).map((level) => ({ id, level, grade: 1 })),
      ...range(120, activeTop).map((level) => ({ id, level, grade: 2 })),
    ])
    .map(({ id, level, grade }, i) => ({
      auto_id: i + 1,
      chariot_id: id,
      level,
      skill_quality: grade,
      skill_id: skillId(id, 1, level),
      ...skillCost(level, level === activeTop),
    })),
  BaseChariotPassiveSkillList: pets
    .flatMap(({ id }) => range(1, 3).flatMap((place) => range(1, passiveTop).map((level) => ({ id, place, level }))))
    .map(({ id, place, level }, i) => ({
      auto_id: i + 1,
      chariot_id: id,
      level,
      place,
      skill_id: skillId(id, place + 1, level),
      ...skillCost(level, level === passiveTop),
    })),
  BaseChariotMissionList: [],
});
