// What the server tells of the canyon.

export const [MAP, COIN, PIECE] = [115, 116, 120] as const;
/** How many pieces of maps turn the wheel once. */
export const PIECES = 10;

/** A prize that waits on the board: which one, and on which point. */
export type Marker = [extra: number, point: number];

/** Treks that were drawn. `a`: their walks, `b`: three bonus numbers each, `e`: the prizes on the board. */
export interface Treks {
  a: number[];
  b: [number, number, number][];
  e: Marker[][];
}
/** One trek (1) or ten. */
export interface DrawnReply extends Treks {
  m: number;
}
export type BoardDetail = Partial<Treks> & { aid: number };

/** What treks have brought, by trek: diamonds, coins, extra prizes with 1 where one was won, and how many those are. */
export interface PrizesReply {
  aid: number;
  pz: {
    a: [number, number, number][];
    b: number[];
    c: [extra: number, point: number, isWon: number][][];
    d: number[];
  };
}

export interface SpunReply {
  goods_id: number;
}
