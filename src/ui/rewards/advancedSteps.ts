import { GuardedJSON } from '#data/GuardedJSON';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { starMaterials } from '#data/starMaterials';
import { BaseRoleComposeList, BaseRoleList } from '#data/tables';

/** A hero's step from one form to the next. */
export interface AdvancedStep {
  c_role_id: number;
  c_role_quality: number;
  n_role_id: number;
  role_element: number;
}
export type Material = [hero: PrizeVo, count: number];

const MOST_FORMS = 20;
/** From here on steps are shown to those only who have come that far. */
const HIGH = 10;

export function heroOf(role: number): PrizeVo {
  return Object.assign(new PrizeVo(ResType.Hero, role, 1), { level: 1 });
}
/** Any hero of a quality; element 0 is any element. */
const anyHero = (quality: number, element: number): PrizeVo =>
  Object.assign(new PrizeVo(), { type: ResType.Hero, id: 0, quality, star: quality, res_no: 'chip_1', element });

/** All steps of a hero's line, from its first form on. */
export function advancedSteps(roleId: number, withHigh: boolean): AdvancedStep[] {
  const steps: AdvancedStep[] = [];
  let id = Number(BaseRoleList.getInfo(roleId)?.b_role_id) || 0;
  for (let form = 0; form < MOST_FORMS; form += 1) {
    const row = BaseRoleList.getInfo(id);
    if (!row) break;
    const { role_quality: quality, next_role_id: next, role_element } = row;
    const needsRecipe = quality >= 3 && quality <= 5;
    if (next > 0 && (!needsRecipe || BaseRoleComposeList.getInfo(next)) && (quality < HIGH || withHigh))
      steps.push({ c_role_id: id, c_role_quality: quality, n_role_id: next, role_element });
    id = next;
  }
  return steps;
}

/** The heroes that a step uses up. */
export function materialsOf({ c_role_id, c_role_quality: quality, n_role_id, role_element }: AdvancedStep): Material[] {
  const fixed = starMaterials[quality];
  if (fixed)
    return fixed.flatMap(({ count, stars, of }): Material[] => {
      if (of !== 'own') return [[anyHero(stars, of === 'any' ? 0 : role_element), count]];
      const own = BaseRoleList.GetBaseQuality5Hero(c_role_id);
      return own ? [[heroOf(own.role_id), count]] : [];
    });
  const recipe = BaseRoleComposeList.getInfo(n_role_id);
  const entries = recipe ? GuardedJSON.parse<Record<number, number[] | undefined>>(recipe, recipe.compose_attr) : null;
  if (!entries) return [];
  const [second = [], third = [], fourth = []] = [entries[2], entries[3], entries[4]];
  const any = (one: number, [count = 0]: number[]): Material => [anyHero(one, role_element), count];
  if (quality === 3) return [any(3, second), any(3, third), any(3, fourth)];
  const named: Material = [heroOf(second[0] ?? 0), second[1] ?? 0];
  return quality === 4 ? [named, any(3, third), any(4, fourth)] : [named, any(5, third), any(5, fourth)];
}
