export const MOST_FRIENDS = 30;

/** Somebody in the lists of friends, requests and recommendations. Ids may come as texts. */
export interface PersonRecord {
  /** Their role. */
  a: number | string;
  /** Their world. */
  b: number;
  /** The id that players type to find each other. */
  c: number | string;
  d: string;
  /** Their portrait. */
  e: number;
  f: number;
  /** Their guild: id, name, and what they are there. */
  g?: number;
  h?: string;
  i?: number;
  /** Whether they are here now, and when they were here last. */
  j?: number;
  k?: number;
  l?: number;
  gender?: number;
  /** Closeness, from 0 to 10. */
  x?: number;
  /** Their heart: 0 none, 1 can be taken, 2 was taken. */
  u?: number;
  /** 1 when they were given one today. */
  v?: number;
  /** Above 0 while they have a boss. */
  w?: number;
}

export interface FriendsReply {
  /** Stamina for bosses. */
  a: number;
  /** Not there without friends. */
  c?: PersonRecord[];
  /** Whether friends' bosses can be fought. */
  d: number | boolean;
  /** When the next stamina comes. */
  g?: number;
}

export interface FoundReply {
  d?: PersonRecord[];
  page: number;
}

/** What was done to whom. */
export interface DoneReply {
  a: number | string;
  b: number;
}

export interface BlockedRecord {
  a: number | string;
  /** Their portrait. */
  b: number;
  /** Their level. */
  c: number;
  d: string;
  /** Their world. */
  s: number;
  gender?: number;
}

/** The player's own search for a boss. */
export interface SearchReply {
  /** The boss's id, above 0 while there is one. */
  a: number;
  /** His row among the bosses, and the health that he has left. */
  b?: number;
  c?: number;
  /** When the next search is allowed, when the week ends, and when the next stamina comes. */
  d: number;
  e: number;
  g?: number;
}

/** A friend's boss, or the player's own little monster. */
export interface FoeReply {
  a?: number;
  /** His row among the bosses, and the health that he has left. */
  b?: number;
  c?: number;
  /** The player's stamina, and when the foe leaves. */
  d: number;
  e: number;
  /** The little monster's scene, whether he is unhurt, and else what he has left. */
  f?: number;
  g?: number | boolean;
  h?: number;
}

/** Who has done how much damage. */
export interface HurtRow {
  a: number | string;
  /** Their portrait. */
  b: number;
  c: string;
  d: number;
}
