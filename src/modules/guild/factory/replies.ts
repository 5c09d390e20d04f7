import type { Reward } from '#data/PrizeParser';

// What the server says of the workshop. The letters are its own.

export interface Order {
  oa: number;
  /** 1 waits, 2 is under way or done. */
  ob: 1 | 2;
  /** When it is done, in server seconds. */
  oc: number;
  /** Its row among the orders. */
  od: number;
}

export interface OrderList {
  /** 1 when new orders can be had; else from `b` on, in server seconds. */
  a: 0 | 1;
  b: number;
  c: Order[];
  /** How many there are. */
  d: number;
}

/** The orders after one of them was made better. */
export interface UpgradeReply {
  c: Order[];
  e: number;
}

/** What finished orders have brought, if any were. */
export interface CollectReply {
  e?: Exclude<Reward, object>;
}

export interface DonationState {
  /** The chests that the player has opened today. */
  a: { a: number; b: 0 | 1 }[];
  /** 0 while the player hasn't given today. */
  b: 0 | 1;
  /** The workshop's experience, of all levels together. */
  c: number;
  /** What the guild has given today. */
  d: number;
  /** When the player has joined, in server seconds. */
  e: number;
}

export interface DonorRow {
  a: number;
  /** Avatar and name. */
  b: number;
  c: string;
  d: number | string;
  /** Their place in the guild, their level and their rank. */
  e: number;
  f: number;
  g: number;
  gender?: number;
}

/** A guild of any world. */
export interface GuildRow {
  a: number;
  b: string;
  c: number;
  d: number;
  /** Its members, and for how many it has room. */
  e: number;
  ft: number;
  f: number;
  g: number;
}
