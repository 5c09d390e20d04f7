/** What the wish pools take, and who may wish ten times at once. Server and client read the same. */

/** The pools, as requests call them. */
export const [NORMAL, SUPER] = [1, 2] as const;
export type PoolKind = typeof NORMAL | typeof SUPER;

/** The items that pay for wishes. */
export const wishCoins = { [NORMAL]: 6, [SUPER]: 7 } as const;
/** Each wish to the normal pool brings some of these as well. */
export const [LUCKY_COIN, LUCKY_COINS] = [8, 10] as const;

/** From here on ten wishes cost less, and the super pool allows them. */
export const VIP = 2;
const TEN_LEVEL = 60;

interface Wisher {
  level: number;
  vip: number;
}
export const canWishTen = (pool: PoolKind, { level, vip }: Wisher): boolean =>
  vip >= VIP || (pool === NORMAL && level >= TEN_LEVEL);
export const priceOfTen = (pool: PoolKind, vip: number): number => (pool === SUPER || vip >= VIP ? 8 : 10);
