import type { PrizeVo } from '#data/PrizeVo';

/** The entries before and after one. One that isn't in the list counts as its last. */
export function neighboursOf(vo: PrizeVo, list: readonly PrizeVo[]): [before?: PrizeVo, after?: PrizeVo] {
  if (list.length < 2) return [];
  const found = list.findIndex((one) => one.urid === vo.urid && one.id === vo.id && one.level === vo.level);
  const at = found < 0 ? list.length - 1 : found;
  return [list[at - 1], list[at + 1]];
}
