import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseNewDgFlopGrandPrizesList, BaseNewDgFlopPoolList, type Info } from '#data/tables';

export type GrandPrize = Info<'BaseNewDgFlopGrandPrizesList'>;
export type Find = Info<'BaseNewDgFlopPoolList'>;

/** How many finds lie on a layer beside the grand prize. */
export const FINDS = 35;
export const LAST_LAYER = 18;

export const grandPrizes = (): GrandPrize[] =>
  Object.values(BaseNewDgFlopGrandPrizesList.allList).sort((one, two) => one.auto_id - two.auto_id);
export const grandPrize = (id: number): GrandPrize | undefined => BaseNewDgFlopGrandPrizesList.getInfoBygid(id);

/** The first reward of a row, which is the one that is shown; none for an unknown row. */
export const firstOf = (row: { prizes: string } | null | undefined): PrizeVo[] =>
  PrizeParser.parse(row?.prizes).slice(0, 1);

/** A layer's finds in the order in which they lie there. */
export const findsOf = (layer: number): Find[] =>
  [...(BaseNewDgFlopPoolList.getInfo(layer) ?? [])].sort((one, two) => one.place - two.place);

/** Equal finds once, with how many of them lie on the layer. */
export function groupsOf(layer: number): { row: Find; num: number }[] {
  const groups = new Map<number, { row: Find; num: number }>();
  for (const row of findsOf(layer)) {
    const known = groups.get(row.group_id);
    if (known) known.num += 1;
    else groups.set(row.group_id, { row, num: 1 });
  }
  return [...groups.values()].sort((one, two) => one.row.group_id - two.row.group_id);
}
