import { FunctionType } from '#data/FunctionType';
import { type RewardMap, readReward } from '#data/PrizeParser';
import { BaseWishList, BaseWishPoolList } from '#data/tables';
import {
  canWishTen,
  LUCKY_COIN,
  LUCKY_COINS,
  NORMAL,
  type PoolKind,
  priceOfTen,
  SUPER,
  wishCoins,
} from '#modules/summon/wishPool/wishPrices';
import type { DrawReply, PoolLogReply, PoolReply } from '#modules/summon/wishPool/WillPoolProxy';
import { ProtocolType } from '#net/ProtocolType';
import { pickWeighted } from '#server/fight/random';
import { sum } from '#server/game/costs';
import { type Feature, on } from '#server/game/feature';
import { oneOf } from '#server/game/fields';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { needOpen } from '#server/game/unlocks';

interface Pool {
  day: number;
  slots: { goods: number; drawn: boolean }[];
  /** One refresh a day costs nothing. */
  refreshed: boolean;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    wishPools?: Record<number, Pool>;
    /** The last prizes, by pool. */
    wishLog?: Record<number, number[]>;
  }
}

const PLACES = 8;
const LOGGED = 30;

const kind = { type: oneOf(NORMAL, SUPER) };

function draw(player: Player, type: PoolKind): Pool['slots'] {
  const left = Object.values(BaseWishPoolList.list).filter((row) => row.type === type);
  return Array.from({ length: Math.min(PLACES, left.length) }, () => {
    const chosen = pickWeighted(
      player.game.random,
      left.map((row) => [row, row.rate]),
    );
    left.splice(left.indexOf(chosen), 1);
    return { goods: chosen.goods_id, drawn: false };
  });
}

function poolOf(player: Player, type: PoolKind): Pool {
  const { day } = player;
  const pools = (player.data.wishPools ??= {});
  const pool = pools[type];
  return pool?.day === day ? pool : (pools[type] = { day, slots: draw(player, type), refreshed: false });
}

function state(player: Player, type: PoolKind): PoolReply {
  const { slots, refreshed } = poolOf(player, type);
  return {
    e: type,
    c: refreshed ? 0 : 1,
    d: player.tomorrow,
    f: player.count('p', wishCoins[type]),
    [type === NORMAL ? 'g' : 'h']: slots.map(({ goods, drawn }, at) => ({ j: goods, k: at + 1, i: drawn ? 0 : 1 })),
  };
}

/** The super pool is also open to VIPs. */
function needPool(player: Player, type: PoolKind): void {
  const row = BaseWishList.getInfo(type);
  if (type === NORMAL) needOpen(player, FunctionType.CASINO);
  else need(row && (player.data.vip >= row.limit_vip || player.data.level >= row.limit_level));
}

const prizeOf = (goods: number): RewardMap => readReward(BaseWishPoolList.getInfo(goods)?.draw_prizes) ?? {};

/** Heroes are won only where there is room for all that lie around the pool; nothing has been paid by then. */
function needRoom(player: Player, { slots }: Pool, wishes: number): void {
  const heroes = slots.filter(({ goods, drawn }) => !drawn && prizeOf(goods).r).length;
  need(player.freeRoom >= Math.min(wishes, heroes), 'room');
}

function priceOf({ data }: Player, type: PoolKind, ten: boolean): number {
  if (!ten) return 1;
  need(canWishTen(type, data));
  return priceOfTen(type, data.vip);
}

export const wishPools = {
  [ProtocolType.WISH_SHOWWISH_UP]: on(kind, ({ type }, { player }) => state(player, type)),

  [ProtocolType.WISH_DRAWWISH_UP]: on(
    { ...kind, draw_type: oneOf(1, 2) },
    ({ type, draw_type }, { player }): DrawReply => {
      needPool(player, type);
      const pool = poolOf(player, type);
      const count = draw_type === 2 ? 10 : 1;
      needRoom(player, pool, count);
      player.pay({ p: { [wishCoins[type]]: priceOf(player, type, count === 10) } });
      const emptied: number[] = [];
      const won = Array.from({ length: count }, () => {
        const open = pool.slots.filter(({ drawn }) => !drawn);
        const slot = pickWeighted(
          player.game.random,
          open.map((one) => [one, BaseWishPoolList.getInfo(one.goods)?.rate ?? 0]),
        );
        // Rare prizes can be won once.
        if (BaseWishPoolList.getInfo(slot.goods)?.is_draw_limit) {
          slot.drawn = true;
          emptied.push(pool.slots.indexOf(slot) + 1);
        }
        return slot.goods;
      });
      const rewards = won.map(prizeOf);
      if (type === NORMAL) rewards.push({ p: { [LUCKY_COIN]: LUCKY_COINS * count } });
      player.give(sum(rewards));
      player.did(type === NORMAL ? 'wish' : 'superWish', count);
      const log = ((player.data.wishLog ??= {})[type] ??= []);
      log.unshift(...won);
      log.splice(LOGGED);
      return { e: type, a: won, b: emptied, c: draw_type, f: player.count('p', wishCoins[type]) };
    },
  ),

  [ProtocolType.WISH_REFRESHWISH_UP]: on(kind, ({ type }, { player }) => {
    needPool(player, type);
    const pool = poolOf(player, type);
    if (pool.refreshed) player.pay({ d: BaseWishList.getInfo(type)?.force_refresh_cost ?? 0 });
    Object.assign(pool, { slots: draw(player, type), refreshed: true });
    return state(player, type);
  }),

  /** The canyon's wheel keeps its log here, too, as a third kind. */
  [ProtocolType.WISH_RECORDWISH_UP]: on(
    { type: oneOf(NORMAL, SUPER, 3) },
    ({ type }, { player: { data } }): PoolLogReply => ({
      a: type,
      b: (data.wishLog?.[type] ?? []).map((goods) => ({ c: data.nickname, e: goods })),
    }),
  ),
} satisfies Feature;
