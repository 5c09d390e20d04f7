import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { fusionSlots } from './fusionRecipes';
import type { HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { type BaseRoleInfo, BaseRoleComposeList } from '#data/tables';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { fits } from '#modules/heroes/api';
import { HerosComposeCell } from '#ui/cells/HerosComposeCell';

/** How many of the heroes that a fusion takes the player has, and how many it takes. Locked ones count. */
export function progressOf(target: number): [have: number, need: number] {
  const taken = new Set<HeroVo>();
  const slots = fusionSlots(target);
  for (const slot of slots) {
    const [, , count] = slot;
    const own = App.HeroData.indexArr.filter((hero) => !taken.has(hero) && fits(hero, slot));
    for (const hero of own.slice(0, count)) taken.add(hero);
  }
  return [taken.size, slots.reduce((sum, [, , count]) => sum + count, 0)];
}
const canBeMade = (target: number): boolean => {
  const [have, need] = progressOf(target);
  return need > 0 && have >= need;
};

/** Who can be made of an element, the greatest first. */
export const targetsOf = (element: number): BaseRoleInfo[] =>
  Object.values(BaseRoleComposeList.getHeroListByElement(element) ?? {})
    .filter(({ role_id }) => fusionSlots(role_id).length)
    .sort((a, b) => b.role_quality - a.role_quality || b.initial_combat - a.initial_combat || b.role_id - a.role_id);

/** Whether somebody of an element can be made now. */
export const hasNews = (element: number): boolean => targetsOf(element).some(({ role_id }) => canBeMade(role_id));

/** The heroes of an element who can be made, each with how much of what it takes is there. */
export class FusionTargets {
  constructor(private readonly box: Group) {}

  private get cells(): HerosComposeCell[] {
    return this.box.children as HerosComposeCell[];
  }

  draw(element: number, chosen: number): void {
    this.clear();
    for (const { role_id } of targetsOf(element)) {
      const vo = new PrizeVo(ResType.Hero, role_id, 1);
      const cell = ObjectPool.pop<HerosComposeCell>('HerosComposeCell');
      cell.initView();
      cell.vo = vo;
      cell.hideLevelTxt();
      const [have, need] = progressOf(role_id);
      cell.updateNum(have, need);
      cell.showDian(have >= need);
      this.box.addChild(cell);
    }
    this.mark(chosen);
  }

  mark(chosen: number): void {
    for (const cell of this.cells) {
      if (cell.vo) cell.vo.selected = cell.vo.id === chosen;
      cell.setSelected();
    }
  }

  /** The hero whose cell was tapped. */
  heroAt(target: Node | null): number {
    let node = target;
    while (node && !(node instanceof HerosComposeCell)) node = node.parent;
    return node?.vo?.id ?? 0;
  }

  clear(): void {
    GlobalData.cacheGroupChildren(this.box);
  }
}
