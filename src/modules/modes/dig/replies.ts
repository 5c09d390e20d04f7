// What the server tells of the treasure dig.

/** A dug place, told by its number, with what lay there. */
export type DugPlaces = Record<string, [goods: number, isGrandPrize: number]>;

/** The layer that the player is on. */
export interface LayerReply {
  /** 1 to 18. */
  a: number;
  /** Keys. */
  b: number;
  /** The chosen grand prize, or 0. */
  c: number;
  /** `DugPlaces` as JSON text, or 0. */
  d: string | 0;
  /** 1 when the grand prize was found. */
  e: number;
}

/** How often each grand prize can still be chosen. */
export interface GrandPrizesReply {
  c: { gid: number; num: number }[];
}

/** The grand prize that lies on the layer now. */
export interface ChosenReply {
  a: number;
}

export interface DigReply {
  /** The layer. */
  a: number;
  /** The place, from 1. */
  b: number;
  /** The find, or the grand prize when `d` is 1. */
  c: number;
  d: number;
  /** How many places of the layer are dug by now. */
  e: number;
}

/** What the layer has given so far. */
export interface PreviewReply {
  /** The grand prize, and 1 when it was found. */
  a: number;
  b: number;
  /** How many other finds there were, of 35. */
  c: number;
  /** The same by groups of equal finds. */
  lst: { id: number; num: number }[];
}

/** A task beside the dig. */
export interface DigTask {
  a: number;
  /** 0 not done, 1 to be claimed, 2 claimed. */
  b: number;
  c: number;
}
/** A pack beside the dig. */
export interface DigPack {
  /** 2 when no more can be bought. */
  b: number;
  /** How often it was bought. */
  c: number;
  /** Its product. */
  d: number;
  /** The limit. */
  e: number;
}
