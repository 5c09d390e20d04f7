import type { HeroVo } from '#data/HeroVo';
import { BaseRoleStepList } from '#data/tables';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';

export type StepValues = readonly number[];
const stats = ['combat', 'attack', 'armor', 'hp_max', 'speed'] as const;

/** The level cap, power and attributes of a hero. */
export const valuesOf = (hero: HeroVo): StepValues => [
  BaseRoleStepList.GetLvMaxByQuality(hero.quality_lv),
  ...stats.map((stat) => hero[stat]),
];

export function fillColumn(column: Group, values: StepValues): void {
  column.children.forEach((child, at) => ((child as Label).text = String(values[at] ?? '')));
}
