/** How far the player has come. The server's answers have these types, too. */
export interface TowerState {
  /** How many floors they have won. */
  a: number;
  /** The floor to be fought for now. */
  b: number;
  /** More than 0 while a prize in the ranking can be claimed. */
  c: number;
}

/** Somebody whose fight on a floor can be watched. */
export interface Replay {
  /** Avatar and level. */
  a: number;
  b: number;
  c: string;
  /** The report's id. */
  e: string;
}
export interface FloorReply {
  /** The floor's scene. */
  a: number;
  b: Replay[];
}

export interface KeysReply {
  a: number;
  /** When the next key comes back, in server seconds; 0 while none is missing. */
  b: number;
}
export interface BoughtReply {
  a: boolean;
  b: number;
}

export const AHEAD = 0;
export const CLAIMABLE = 1;
export const CLAIMED = 2;

export interface PrizeState {
  /** The floor's scene. */
  a: number;
  b: typeof AHEAD | typeof CLAIMABLE | typeof CLAIMED;
}

const order = { [CLAIMABLE]: 0, [AHEAD]: 1, [CLAIMED]: 2 };
/** What can be claimed stands first, what was claimed last. */
export const byState = (one: PrizeState, other: PrizeState): number => order[one.b] - order[other.b] || one.a - other.a;

/** A prize that goes with a champion's floor, and who was there first. */
export interface RankPrize extends PrizeState {
  l?: { b: string; c: number; d: number };
}

export interface Passed {
  b: string;
  c: number;
  d: number;
  /** When, in server seconds. */
  f: number;
  /** Their rank. */
  g: number;
}
export interface PassedReply {
  list: Passed[];
}
