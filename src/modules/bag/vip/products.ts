import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseVipMallList, type BaseVipMallInfo } from '#data/tables';

/** A product of the store with what the player has made of it. The table's own rows belong to all accounts. */
export interface StoreProduct extends BaseVipMallInfo {
  /** 1 when it can't be bought any more. */
  is_buy: number;
  /** How often it was bought. */
  time: number;
}

/** Products whose first purchase has brought double: their mark stays off for the rest of the login. */
const doubled = new Set<number>();
GlobalData.onDispose(() => doubled.clear());

const PLACES = 7;
export const FEWEST = 6;

/** How many products the player's store has, and those that it offers: first both monthly cards, the big one first. */
export function storeProducts(): { count: number; offered: StoreProduct[] } {
  const rows = BaseVipMallList.GetInfoByPf(GlobalData.selfRoleVo.pf);
  const { yueka_SKU, xiaoyueka_SKU, vipHistory } = App.BagData;
  const offered = rows.slice(0, PLACES).flatMap((row, place) => {
    const bought = vipHistory[[yueka_SKU, xiaoyueka_SKU][place] ?? row.gp_sku];
    if (!bought) return [];
    if (!bought.double) doubled.add(row.mall_id);
    const is_first_double = doubled.has(row.mall_id) ? 0 : row.is_first_double;
    return [{ ...row, is_first_double, is_buy: bought.is_buy, time: bought.time }];
  });
  return { count: rows.length, offered };
}
