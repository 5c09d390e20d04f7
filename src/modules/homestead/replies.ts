import type { RewardMap } from '#data/PrizeParser';

// What the server tells of a homestead. Resources go by their kinds: 1 diamond ore, 2 gold ore, 3 wheat, 4 crystal ore.

/** What lies in a farm's or mine's store. */
export interface Store {
  a: number;
  /** How much it holds. */
  b: number;
  /** What comes in at every tick, which the building's level row gives in seconds. */
  c: number;
}

/** One of the factory's four queues. */
export interface Queue {
  /** The resource in work; 0 without any. */
  type: number;
  /** What is left of it to collect. */
  total: number;
  original_total: number;
  /** In server seconds; 0 while it is idle. */
  stime: number;
  etime: number;
}
export type Queues = Record<number, Queue>;

export interface Building {
  /** Its id; empty while it isn't built. */
  a: string;
  /** One of `HomesteadType`. */
  b: number;
  /** Its level. */
  c: number;
  /** Farms and mines have a store, the factory its queues, the energy station its points. */
  s?: Store | Queues | { a: number };
}

/** Packs for diamonds: crystal, and food. */
export interface PacksReply {
  /** What a pack's size is multiplied by. */
  a: number;
  b: number;
  /** How many may be bought. */
  e: number;
  f: number;
  /** How many were bought. */
  g: number;
  h: number;
}

export interface HomesteadReply {
  /** The highest wild area that is open. */
  a: number;
  /** Raw resources, by kind. */
  res: Record<number, number>;
  lst: Building[];
  buy: PacksReply;
  /** 1 when a friend's store can be robbed, or the log has news of who was here. */
  red_point: number;
  /** Whose it is, when it is a friend's. */
  fuid?: number;
}

/** What was taken out of a building. */
export interface Harvest {
  /** The building's id. */
  a: string;
  /** The factory's queue. */
  b?: number;
  /** The resource, and how much of it. */
  c: number;
  d: number | string;
  /** The factory after it. */
  s?: Building;
  reward?: RewardMap;
}
export interface HarvestReply {
  d: Harvest[];
}
export interface RobberyReply extends HarvestReply {
  /** The row of wild finds that comes as an extra reward; 0 for none. */
  bwsid: number;
}

export interface EnergyReply {
  /** The building that was hurried. */
  a: string;
  /** What energy is left. */
  b: number;
  /** Its record. */
  0?: Building;
}

export interface ProductionReply extends Partial<Queue> {
  queue_id: number;
  /** The queue's work has ended. */
  done?: number;
  /** How much of the resource came back. */
  undo?: number;
}

/** What waits at a place of a wild area. */
export interface Spawn {
  /** Its id; the last two digits are the place, 1 to 12. */
  a: number;
  /** The row of wild finds. */
  b: number;
  /** Its monsters' health as JSON: rows of unused, place, full health and health. */
  c?: string;
}
export interface WildsReply {
  /** The area. */
  a: number;
  /** How safe it is, up to 100. */
  b: number;
  lst: Spawn[];
}

export interface FriendRow {
  a: number;
  b: number;
  c: number;
  d: string;
  e: number;
  f: number;
  g: number;
  h: string;
  i: number;
  j: boolean;
  k: number;
  l?: number;
  o?: string;
  p?: string;
  r?: number;
  /** 1 when a full store can be robbed there. */
  s: number;
  gender: number;
  intimacy: number;
}
export interface FriendsReply {
  lst: FriendRow[];
  /** 1 while the log has news of who was here. */
  robbed: number;
}

export interface Robbery {
  /** The day as eight digits. */
  s: string;
  /** Who it was. */
  d: string;
  /** Date and time. */
  v: string;
  w: { type: number; total_num: number; c: number }[];
}
export interface RobberiesReply {
  /** Day by day. */
  lst: Robbery[][];
}
