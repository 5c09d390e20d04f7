// What the server tells of the Beast Cave. Caves are counted from 1, as are the points of a map.

/** What a request does at a point, and in the hidden shop. */
export const Operation = { ENTER: 0, BUY: 1, REFRESH: 2, DRAW: 3, LEAVE: 4, FIGHT: 5 } as const;

/** The season, in server seconds. */
export interface SeasonReply {
  /** Its end. */
  a: number;
  /** The last cave that was cleared, or 0. */
  b: number;
  /** Its begin. */
  c: number;
  /** 1 when the team is chosen. */
  d: number;
  /** 1 when the shops are open. */
  e: number;
  f: [cave: number, isClaimed: number][];
}

/** One of the goods in a shop. */
export interface ShopSlot {
  /** Its place. */
  a: number;
  /** The goods, by their row in the tables. */
  b: number;
  /** 1 when they were bought. */
  c: number;
  /** How often others were asked for. */
  d: number;
  /** 0 in the normal shop, 1 in the grand one. */
  e: number;
}
export interface ShopReply {
  /** Which shop, as above. */
  a: number;
  b: ShopSlot[];
}
/** What lies in a place after its goods were bought or changed. */
export interface SlotReply {
  b: number;
  c: Omit<ShopSlot, 'a'>[];
}

export interface ChestsReply {
  ok: number;
  /** The caves whose chests were opened. */
  a: number[];
}

export type Health = [hero: number, hp: number, maximum: number];
export type Boosts = [buff: number, count: number][];

/** The map of the cave that is being played. */
export interface MapReply {
  /** 1 when only the results of fights are shown. */
  b: number;
  /** The chosen hero. */
  c: number;
  /** Potions. */
  d: number;
  /** The cave. */
  e: number;
  g: [...Health, role: number, level: number][];
  /** The points that were passed. */
  h: number[];
  i: Boosts;
  /** Its plan, 1 to 4. */
  j: number;
  /** Steps that were taken. */
  ppn: number;
  /** 1 when the hidden shop has closed. */
  mb: number;
}

/** What a merchant has, and how often others goods were asked for. */
export interface Offer {
  ma: number;
  mc: number;
}

export interface Foe {
  /** His role and level. */
  ra: number;
  rb: number;
  /** His health and the most that he can have. */
  rd: number;
  re: number;
}

/** What has come of an operation at a point. */
export interface PointReply {
  /** The operation. */
  a: number;
  b: number;
  /** The cave. */
  c: number;
  /** What the point is: a mystery has turned into something. */
  e: number;
  ppn: number;
  /** 1 when the point is passed now. */
  g?: number;
  f?: Offer;
  /** Potions held by now. */
  i?: number;
  /** Who waits there. */
  j?: Foe[];
  /** The fight's report. */
  k?: string;
  l?: Health[];
  n?: Boosts;
  /** The chosen hero after a fight. */
  o?: number;
  /** 1 when the fight has cleared the cave. */
  p?: number;
  /** The boosts on a wheel, and the one that was drawn. */
  q?: number[];
  r?: number;
}

/** A hero has drunk a potion. */
export interface PotionReply {
  a: number;
  b: number;
  c: number;
  /** Potions left. */
  d: number;
}

/** The hidden shop; without an offer it has closed. */
export interface HiddenShopReply {
  f?: Offer;
}

/** The heroes that teams like best in one cave, the first ahead. */
export interface HeatReply {
  lst: { a: number; b: number }[];
}
