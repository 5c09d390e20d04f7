import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseWishPoolList } from '#data/tables';

/** What a wish for these goods brings. */
export function prizeOf(goods: number): PrizeVo | undefined {
  const row = BaseWishPoolList.getInfo(goods);
  return row && PrizeParser.parse(row.draw_prizes)[0];
}
/** It can be won once, until new prizes come. */
export const isRare = (goods: number): number => BaseWishPoolList.getInfo(goods)?.is_draw_limit ?? 0;
