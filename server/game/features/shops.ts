import { FunctionType } from '#data/FunctionType';
import { readReward } from '#data/PrizeParser';
import { BaseMallList, BaseMallTypeList, BaseMarketList } from '#data/tables';
import type { MarketBuy, MarketState } from '#modules/bag/market/MarketController';
import type { ShopBuyReply, ShopListVo } from '#modules/bag/shop/CommonShopProxy';
import { ProtocolType } from '#net/ProtocolType';
import { pickWeighted } from '#server/fight/random';
import { readPrice, times } from '#server/game/costs';
import { type Feature, on } from '#server/game/feature';
import { amount, id, optional } from '#server/game/fields';
import {
  boughtOf,
  countBought,
  goodsOffer,
  isHere,
  isShopOpen,
  leftOf,
  mallOf,
  MARKET,
  needLeft,
  needRoom,
  QUICK_BUY,
} from '#server/game/offers';
import type { Player } from '#server/game/Player';
import { isGrown } from '#server/game/redPoints';
import { need } from '#server/game/Refusal';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** The market's shelves: goods, and whether they were bought. They change each day. */
    market?: { day: number; shelves: { goods: number; bought: boolean }[]; refreshes: number };
  }
}

const SHELVES = 8;
const FREE_REFRESHES = 3;
const FIRST_GOODS = 1;

function newShelves(player: Player, isFirst: boolean) {
  const goods = Object.values(BaseMarketList.list).map((row) => [row.market_pid, row.rate] as const);
  return Array.from({ length: SHELVES }, (_, place) => ({
    goods: isFirst && !place ? FIRST_GOODS : pickWeighted(player.game.random, goods),
    bought: false,
  }));
}

function marketOf(player: Player) {
  const { day } = player;
  const { market } = player.data;
  if (market?.day === day) return market;
  return (player.data.market = { day, shelves: newShelves(player, !market), refreshes: FREE_REFRESHES });
}

/** Nobody has looked at today's shelves yet. Nothing on them is free. */
const marketNew = (player: Player): boolean => !isGrown(player) && player.data.market?.day !== player.day;

function marketState(player: Player): MarketState {
  const { shelves, refreshes } = marketOf(player);
  return {
    c: player.tomorrow,
    d: shelves.map(({ goods, bought }, at) => ({ a: at + 1, b: bought ? 1 : 0, c: goods })),
    f: refreshes,
    ok: 1,
  };
}

const goodsOf = (type: number) =>
  Object.values(BaseMallList.list)
    .filter((row) => row.mall_type === type)
    .sort((a, b) => a.mall_order - b.mall_order);

const refreshPrice = (type: number) => readReward(BaseMallTypeList.getInfo(type)?.force_refresh_data);

/** New goods are offered to those who have bought some of the old ones: nobody pays for what is there already. */
const mayRefresh = (player: Player, type: number): boolean =>
  refreshPrice(type) !== null && isShopOpen(player, type) && Object.keys(mallOf(player, type).bought).length > 0;

function mallState(player: Player, type: number): ShopListVo {
  const isOffered = mayRefresh(player, type);
  return {
    a: type,
    b: 1,
    c: Number(isOffered),
    d: Number(isOffered && !mallOf(player, type).isRefreshed),
    e: player.tomorrow,
    g: goodsOf(type)
      .filter(({ goods_id }) => type === QUICK_BUY || isHere(player, goods_id))
      .map(({ goods_id }, at) => {
        const offer = goodsOffer(player, goods_id);
        return { a: goods_id, b: leftOf(offer) ? 1 : 0, e: boughtOf(offer), f: at + 1 };
      }),
  };
}

export const shops = {
  redPoints: { [FunctionType.MARKET]: marketNew },

  [ProtocolType.MARKET_SHOWMARKET_UP]: (_, { player }) => marketState(player),

  [ProtocolType.MARKET_BUYPRODUCT_UP]: on(
    { place_id: id, market_pid: id },
    ({ place_id, market_pid }, call): MarketBuy => {
      const { player, award } = call;
      const shelf = marketOf(player).shelves[place_id - 1];
      const row = BaseMarketList.getInfo(market_pid);
      need(isShopOpen(player, MARKET) && row && shelf?.goods === market_pid && !shelf.bought);
      const reward = readReward(row.product_data) ?? {};
      needRoom(player, reward);
      player.pay(row.price_type === 1 ? { g: row.buy_price } : { d: row.buy_price });
      shelf.bought = true;
      player.did('market');
      award(reward);
      return { ok: 1, a: place_id };
    },
  ),

  [ProtocolType.MARKET_REFRESHMARKET_UP]: (_, { player }) => {
    const market = marketOf(player);
    if (market.refreshes > 0) market.refreshes -= 1;
    else player.pay({ d: BaseMallTypeList.getInfo(MARKET)?.force_refresh_cost ?? 0 });
    market.shelves = newShelves(player, false);
    return marketState(player);
  },

  [ProtocolType.MAIN_MALLSHOW_UP]: on({ type: id }, ({ type }, { player }) => mallState(player, type)),

  [ProtocolType.MAIN_MALLBUY_UP]: on(
    { type: id, goods_id: id, place_id: optional(id, 0), num: amount },
    ({ type, goods_id, place_id, num }, { player, show }): ShopBuyReply => {
      const row = BaseMallList.getInfo(goods_id);
      need(row?.mall_type === type);
      const offer = goodsOffer(player, goods_id);
      needLeft(offer, num);
      const reward = times(readReward(row.prizes) ?? {}, num);
      needRoom(player, reward);
      player.pay(times(readPrice(row.prices), num));
      countBought(offer, num);
      player.did('shop', num);
      player.give(reward);
      // The small window for quick buying shows by itself what came.
      if (type !== QUICK_BUY) show(reward);
      return { ok: 1, b: goods_id, c: num, d: place_id, e: type };
    },
  ),

  /** Once a day for nothing. */
  [ProtocolType.MAIN_MALLREFRSH_UP]: on({ type: id }, ({ type }, { player }) => {
    const price = refreshPrice(type);
    need(price && mayRefresh(player, type));
    const mall = mallOf(player, type);
    if (mall.isRefreshed) player.pay(price);
    mall.isRefreshed = true;
    mall.bought = {};
    return mallState(player, type);
  }),
} satisfies Feature;
