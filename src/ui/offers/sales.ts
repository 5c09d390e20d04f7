import { BaseVipMallList } from '#data/tables';

// Each event tells in one of these ways which product it sells.

/** A product, and how often it can still be bought. */
export interface Sale {
  product: number;
  left: number;
}

/** Product and purchases left stand in a list. */
export interface ListedPack {
  lst?: readonly { a: number; b?: number }[];
}
export const listed = ({ lst }: ListedPack): Sale | undefined =>
  lst?.[0] && { product: Number(lst[0].a), left: Number(lst[0].b) };

/** The product, and above 0 what was bought. */
export interface PackDetail {
  mall_id: number;
  state: number;
}
/** It is sold once. */
export const single = ({ mall_id, state }: Partial<PackDetail>): Sale | undefined =>
  mall_id ? { product: Number(mall_id), left: Number(Number(state) <= 0) } : undefined;
/** It is sold as often as its table says. */
export const counted = ({ mall_id, state }: Partial<PackDetail>): Sale | undefined => {
  const pack = BaseVipMallList.getInfo(mall_id ?? 0);
  return pack && { product: pack.mall_id, left: pack.buy_limit - Number(state) };
};

/** The event, its product, and how often it was bought. */
export interface OneYuanDetail {
  a: number;
  b: number;
  c: number;
}
export const lucky = ({ b, c }: Partial<OneYuanDetail>): Sale | undefined =>
  b ? { product: Number(b), left: Number(Number(c) <= 0) } : undefined;
