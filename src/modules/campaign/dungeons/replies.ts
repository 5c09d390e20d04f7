/** How often a dungeon can be entered. The server's answers have these types, too. */
export interface Attempts {
  /** Of the day, those that are left, and how many more can be bought. */
  a: number;
  b: number;
  c: number;
  /** The dungeon. */
  d: number;
}

export interface DungeonReply extends Attempts {
  /** When the next day begins, in server seconds. */
  e: number;
  /** The stages by their scenes; state 1: it can be swept. */
  f: { a: number; b: number }[];
}

/** Whether a dungeon has something to do. */
export interface DoorState {
  a: number;
  b: number;
}
