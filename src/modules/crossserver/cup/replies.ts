// What the server tells of the cups of all worlds and of the boss that all worlds fight.

/** Somebody in a line-up: who, and their level; an empty text where nobody stands. */
export type Slot = readonly [role: number, level: number] | '';

/** What spectators gave a player of one kind: all of them, and the player who asks. */
export interface Stakes {
  a: number;
  b: number;
}
export interface StakeRecord {
  /** Predictions, flowers and eggs. */
  st: Stakes;
  fl: Stakes;
  eg: Stakes;
  /** Predictions that the player who asks has made in this cup. */
  abs: number;
}

/** One of two who meet in the knockout. */
export interface Side {
  a: number;
  b: number;
  c: string;
  d: number;
  g: number;
  /** Power. */
  h: number;
  /** The reports of the match's fights, joined by "_". */
  l: string;
  /** Three teams, one for each fight. */
  m: Slot[];
  /** Their guild. */
  n: string;
  /** A JSON list of pets. */
  o: string;
  /** The id that others see; the bracket knows them by it. */
  p: number;
  /** 1 stands above the other one, and attacks first. */
  q: number;
  s: number;
  /** An empty list while nobody has staked anything. */
  sk: StakeRecord | [];
}

export interface Pairing {
  win: Side;
  /** Absent where somebody has no rival. */
  fail?: Side;
  /** 1 is over, 2 still to come. */
  vs: 1 | 2;
  join_type: number;
  match_id: number;
  /** Of each fight, whether who attacked has won it. */
  desc: number[];
  /** The round; the client's proxy enters it. */
  ty?: number;
}

/** A round of the knockout. */
export interface RoundReply {
  ty: number;
  /** When it is fought. */
  ct: number;
  data: Pairing[];
}

/** Somebody in the match that comes next. */
export interface Rival {
  a: number;
  b: number;
  c: number;
  d: string;
  e: string;
  h: Slot[];
  i: number;
  j: number;
  k: number;
  l: number;
  /** 1 attacks. */
  m: number;
}
export interface MatchInfo {
  u_data: Rival;
  o_data?: Rival;
  /** The knockout's round, counted down from 6. */
  pr?: number;
  /** The match of the points round. */
  cn?: number;
}

/** Somebody in a match that is over. */
export interface Fighter {
  a: number;
  b: number;
  c: number;
  d: string;
  e: string;
  /** Points. */
  g: number;
  h: { combat: number; pos: Slot[] };
  i: number;
  i2?: string;
  k: number;
  m: number;
  s: number;
  sk: [];
}
export interface MatchRecord {
  /** 3 and 6 are the cups' points rounds, 4 and 7 their knockouts. */
  m: number;
  /** The round's name. */
  n?: number;
  w: number;
  r: string;
  desc?: number[];
  wt?: number[];
  u_data: Fighter;
  o_data: Fighter;
}
export interface MatchRecords {
  data: MatchRecord[];
}

export interface RankRow {
  a: number;
  b: number;
  c: string;
  d: number;
  e: number;
  f?: number;
  g: number;
  h: number;
  s: number;
  /** How far they came in the knockout: 1 is the champion, 6 the first round. */
  l?: number;
  /** 0 is out. */
  k?: number;
}
export interface RankReply {
  c: RankRow[];
  d?: RankRow;
}

export interface Seat {
  a: number;
  b: string;
  d: number;
  s: number;
  /** Of two who meet, the one with the smaller key goes on. */
  e: number;
}
/** The first round, from the top of the bracket to its bottom. */
export type Plan = { a: Seat; b: Seat }[];

export interface StakeReply {
  ok: 0 | 1;
  uid: number;
  /** 1 prediction, 2 flower, 3 egg. */
  ty: number;
  data: { a: number; b: number; c?: number };
}

export type StakeHistory = RoundReply[];
export type CommonHeroes = { a: number; b: number; c: number }[];

/** The last results of one contest: 2 is the boss, 4 and 7 are the cups. */
export interface Results {
  a: RankRow[];
  /** When the boss and both cups begin next. */
  b: [number, number, number];
  c: number;
}

/** One of the best four of a cup. */
export interface Hero {
  c: number;
  d: string;
  /** The day on which the cup began, such as "20260504". */
  e: string;
  s: number;
  j: number;
  k: string;
  h: { combat: number; pos: Slot[] };
  i: number[];
}
export type HallOfFame = { lst: Hero[] }[];

/** What everybody has done to the boss. */
export interface DamageRanks {
  rank_list: RankRow[];
  u_rank: RankRow;
}
