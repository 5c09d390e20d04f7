import { GuardedJSON } from '#data/GuardedJSON';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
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
  const vo = new PrizeVo();
  vo.setData(ResType.Hero, role, 1);
  return Object.assign(vo, { level: 1 });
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

/** From quality 6 on: how many heroes of the line's fifth quality, and of others, by quality; 9 and 10 of any element. */
const fixed: Record<number, { own?: number; others: [quality: number, count: number][] }> = {
  6: { others: [[5, 4]] },
  7: {
    others: [
      [6, 1],
      [5, 3],
    ],
  },
  8: {
    own: 1,
    others: [
      [6, 1],
      [5, 2],
    ],
  },
  9: {
    own: 2,
    others: [
      [9, 1],
      [6, 1],
    ],
  },
  10: { others: [[9, 1]] },
  11: { own: 1, others: [[9, 1]] },
  12: { own: 1, others: [[9, 1]] },
  13: { own: 1, others: [[10, 1]] },
};

/** The heroes that a step uses up. */
export function materialsOf({ c_role_id, c_role_quality: quality, n_role_id, role_element }: AdvancedStep): Material[] {
  const step = fixed[quality];
  if (step) {
    const own = step.own ? BaseRoleList.GetBaseQuality5Hero(c_role_id) : null;
    return [
      ...(own ? [[heroOf(Number(own.role_id)), step.own ?? 0] satisfies Material] : []),
      ...step.others.map(([one, count]): Material => [anyHero(one, one >= 9 ? 0 : role_element), count]),
    ];
  }
  const recipe = BaseRoleComposeList.getInfo(n_role_id);
  const entries = recipe ? GuardedJSON.parse<Record<number, number[] | undefined>>(recipe, recipe.compose_attr) : null;
  if (!entries) return [];
  const [second = [], third = [], fourth = []] = [entries[2], entries[3], entries[4]];
  const any = (one: number, [count = 0]: number[]): Material => [anyHero(one, role_element), count];
  if (quality === 3) return [any(3, second), any(3, third), any(3, fourth)];
  const named: Material = [heroOf(second[0] ?? 0), second[1] ?? 0];
  return quality === 4 ? [named, any(3, third), any(4, fourth)] : [named, any(5, third), any(5, fourth)];
}
