// What the server tells of the arenas. Its letters differ from reply to reply; the records beside this file read them.

export type Rows<Row> = readonly Row[] | Readonly<Record<string, Row>>;

/** The fights of this week. */
export interface WeekRecord {
  /** When the week ends, in server seconds. */
  a: number;
  /** How many there were. */
  b: number;
  /** The rewards already claimed, by their `item_id`. */
  c: readonly number[];
  /** 1 when others have attacked since the player last read of their fights. */
  d?: number;
}

// One against one

export interface SeasonWindow {
  start_time: number;
  end_time: number;
}
export type ArenaMain = Readonly<Record<string, unknown>>;

export interface SoloState {
  /** 0 before there is a defence line-up. */
  embattle_state: number;
  /** Tickets. */
  b: number;
  /** Points, rank and power. */
  d: number;
  e: number;
  g: number;
  l: WeekRecord;
  k: Rows<SoloStanding>;
}
export interface SoloStanding {
  a: string;
  b: number;
  c?: number;
  d: number;
  e: number;
  f: number;
  g: number;
  h: number;
  s: number;
}
export interface SoloRival {
  a: number;
  b: string;
  c: number;
  d: number;
  e: number;
  f: number;
  g: number;
  h: number;
  i: number;
}
/** Rivals to choose from, and how many fights the player has made. */
export interface Rivals<Rival> {
  a: Rows<Rival>;
  b: number;
}

/** A fight that was: the report is shown by its `c`. */
export interface SoloRecord {
  a: string;
  b: number;
  c: number | string;
  d: number;
  e: number;
  f: number;
  g: number;
  h: number;
}
export interface SoloRewards {
  histroy_rank_max: number;
  prize_end_time: number;
  season_end_time: number;
  /** The player's row of the prizes by rank; 0 without one. */
  prize_auto_id: number;
}
/** A reward of the week was claimed: its `item_id`. */
export interface WeekClaim {
  a: number;
}

// Three against three

export interface TrioState {
  /** Power. */
  a: number;
  /** The season's begin and end, in server seconds. */
  d: number;
  e: number;
  /** There is a defence line-up. */
  f: boolean | number;
  /** Rank, points and tickets. */
  g: number;
  h: number;
  j: number;
  l: WeekRecord;
}
export interface TrioStanding {
  a: number;
  b: number;
  c: number;
  d: number;
  e: number;
  f: string;
  g: number;
  h: number;
  i: number;
  s: number;
}
export interface TrioRival {
  a: number;
  b: number;
  c: number;
  d: number;
  e: number;
  f: string;
  g: number;
  h: number;
  i: number;
}
/** A match that was: `h` holds the reports of its fights. */
export interface TrioRecord {
  a: string;
  b: number;
  c: number;
  d: number;
  e: number;
  f: number;
  g: number;
  h: Rows<{ aa: number | string }>;
  i?: number;
}
/** The match was fought: its reports, joined with "_". */
export interface TrioMatch {
  wrids?: string;
  won_state?: boolean | number;
  u_rank: number;
}

// In a team

export interface TeamState {
  /** The team takes part in the season. */
  a: boolean | number;
  /** Rank, points and power. */
  b: number;
  j: number;
  l: number;
  /** The season's begin and end, in server seconds. */
  i: number;
  c: number;
  /** The player is its captain. */
  d: boolean | number;
  /** Name and id; no id without a team. */
  e: string;
  f: number | string;
  /** 1 when the player leaves it at the season's end. */
  g: number;
  /** There is a defence line-up. */
  h: boolean | number;
  n: Rows<{ ta: number; tb: number }>;
  /** Stamina, and the seconds until there is one more. */
  o: number;
  p: number;
  /** 1 when members may fight. */
  imf: number;
  week: WeekRecord;
}
export interface TeamStanding {
  ra: string;
  rb: number | string;
  rc: number;
  rd: number;
  re: number;
  rf: number;
  rg: Rows<{ ma: number; mc: number }>;
}
export interface TeamRival {
  a: string;
  b: number;
  c: number | string;
  d: number;
  e: number;
  f: number;
  g: Rows<{ ra: number; rb: number }>;
}
export interface TeamMatch {
  a?: string;
  b?: boolean | number;
  u_rank: number;
}
/** Most of what a captain does is answered so: 1 when it was done. */
export interface Done {
  ok?: number;
}
