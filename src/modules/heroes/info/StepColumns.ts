import { App } from '#core/App';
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

/** The same after the next tier-up: what the hero has besides its own stats stays as it is. */
export function valuesAfter(hero: HeroVo): StepValues {
  const { role_id, quality_lv, level } = hero;
  const now = App.HeroData.getHeroBaseInfo(role_id, quality_lv, level);
  const next = App.HeroData.getHeroBaseInfo(role_id, quality_lv + 1, level);
  const cap = BaseRoleStepList.GetLvMaxByQuality(quality_lv + 1);
  return [cap, ...stats.map((stat) => Math.round(hero[stat] + next[stat] - now[stat]))];
}

export function fillColumn(column: Group, values: StepValues): void {
  column.children.forEach((child, at) => ((child as Label).text = String(values[at] ?? '')));
}
