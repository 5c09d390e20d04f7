import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GuardedJSON } from '#data/GuardedJSON';
import { GoodsTypeCons } from '#data/enums';
import { HomesteadType as Type } from '#data/HomesteadType';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseHomesteadLevelList } from '#data/tables';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';
import { HomesteadData } from './HomesteadData';
import type { Building } from './replies';

export const [GOLD, FOOD, CRYSTAL] = [3, 29, 30];
const LAST_LEVEL = 20;
const shortages = [
  [GOLD, words.notEnoughGold21074],
  [CRYSTAL, words.notEnoughCrystal306068],
  [FOOD, words.notEnoughFood306067],
] as const;

/** What the next level of a building or skill costs: gold, crystal and, where books are involved, food. */
export function costsOf({ b, c }: Pick<Building, 'b' | 'c'>): PrizeVo[] {
  const text = HomesteadData.getStruct(b, c)?.structure_spends;
  return text ? PrizeParser.parse(text) : [];
}

export const heldOf = (id: number): number =>
  id === GOLD ? GlobalData.selfRoleVo.gold : App.BagData.getNumsInBag(GoodsTypeCons.PROP, id);

/** Says what the player has too little of for these costs, if anything. */
export function sayShortage(costs: readonly PrizeVo[]): boolean {
  const short = shortages.find(([what]) => costs.some(({ id, num }) => id === what && heldOf(id) < num));
  if (short) say(short[1]);
  return !!short;
}

/** A map that stands in a table as JSON. A broken one counts as empty. */
export const readMap = (text: string | undefined): Record<number, number> =>
  (text && GuardedJSON.parse<Record<number, number> | null>(HomesteadData, text)) || {};

/** The highest level that a kind may have while the tree has this one; 0 for a kind that isn't named. */
export function limitOf(kind: number, tree: number): number {
  const text = BaseHomesteadLevelList.getInfo(tree)?.structure_level_limits ?? '';
  return Number(readMap(text)[kind]) || 0;
}

/** Whether a building can grow now. */
export function canUpgrade(building: Building): boolean {
  const { a, b: kind, c: level } = building;
  if (!a || costsOf(building).some(({ id, num }) => heldOf(id) < num)) return false;
  if (kind === Type.TreeGod) return level < LAST_LEVEL;
  return level < Math.min(limitOf(kind, HomesteadData.mainLevel), limitOf(kind, LAST_LEVEL));
}
