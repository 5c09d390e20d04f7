/*
 * Writes a step's price into two labels, then gives paintCost the price beside what the player
 * holds: props counted by propsHeld, gold from selfRoleVo. PetPanel and PetSkills share it.
 */
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { StepCost } from '#data/petSteps';
import type { Label } from '#engine/Label';
import { paintCost } from '#modules/heroes/api';
import { propsHeld } from './PetOrders';

/** What a step costs: red where the player has less. */
export function drawCosts({ cost_prop_id, cost_prop_num, cost_gold }: StepCost, prop: Label, gold: Label): void {
  prop.text = App.MathUtils.numberStr(cost_prop_num);
  gold.text = App.MathUtils.numberStr(cost_gold);
  paintCost(prop, cost_prop_num, propsHeld(cost_prop_id));
  paintCost(gold, cost_gold, GlobalData.selfRoleVo.gold);
}
