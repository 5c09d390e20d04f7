// What the server says of the guild war. The letters are its own, and the server's answers have the same types.

/** A guild of the current round, in the season's state. */
export interface ShownGuild {
  a: string;
  /** Flag, power, attacks won in the round, and world. */
  b: number;
  c: number;
  d: number;
  e: number;
}

export interface WarShow {
  /** 1 while guilds sign up, 2 while they fight. */
  a: 1 | 2;
  /** When that or the round ends, in server seconds. */
  b: number;
  /** 1 when the player's guild takes part, and when they are one of its fighters. */
  c: 0 | 1;
  d: 0 | 1;
  /** The guild's place. */
  e: number;
  /** 1 to 22 in the league, then the playoffs. */
  f: number;
  /** Who meets whom; absent without a match. */
  g?: { a: ShownGuild; b: ShownGuild };
  /** 1 when the guild is out. */
  h: 0 | 1;
  i: number;
}

/** Who stands in a place of a line-up: the hero's form and level. */
export type Stand = { a: number; b: number } | null;

/** Somebody who may be signed up. */
export interface Candidate {
  a: number;
  b: string;
  /** Level, avatar and power. */
  c: number;
  d: number;
  e: number;
  /** 1 when they are a fighter. */
  f: 0 | 1;
  g: Stand[];
}

/** A guild in a round, with its number of fighters and the attacks it has won. */
export interface RoundGuild {
  a: number;
  b: string;
  c: number;
  d: number;
  f: number;
  g?: number;
}

export interface RoundFighter {
  a: number;
  b: string;
  /** Avatar, level and power. */
  c: number;
  d: number;
  e: number;
  /** How their attacks and their defences have ended, in order: 1 well, 0 badly. */
  f?: number[];
  g?: number[];
  h: Stand[];
  j: number;
  /** How often the player has attacked them in this round. */
  k?: number;
  /** Their pet. */
  m?: number;
  s?: number;
}

export interface WarRound {
  /** 1 this round, 2 the last one. */
  ty: number;
  a: number;
  b?: { a?: RoundGuild; b?: RoundGuild };
  c?: RoundFighter[];
  d?: RoundFighter[];
  /** How often the player has attacked. */
  e: number;
  f: number;
  /** Won attacks, and the power of all fighters; ours and theirs. */
  h?: number;
  i?: number;
  j?: number;
  k?: number;
}

/** A side of a match in the bracket; `d` is 1 for the winner, `e` the match's place. */
export interface BracketGuild {
  a: number;
  b: string;
  c: number;
  d: 0 | 1;
  e: number;
}
export interface Bracket {
  grade: number;
  /** Sixteen guilds, eight, four, two. */
  items: { a?: BracketGuild; b?: BracketGuild }[][];
}

/** A guild in the rankings: world, name, flag, power, points, place, language, id. */
export interface RankedGuildRow {
  a: number;
  b: string;
  c: number;
  d: number;
  e: number;
  f: number;
  g: string;
  h: number;
}
/** A player there: world, name, avatar, power, points, place, level, id, gender. */
export interface RankedPlayerRow extends Omit<RankedGuildRow, 'g'> {
  g: number;
  s: number;
}
export interface WarRanks {
  /** 1 guilds, 2 the best guild, 3 players, 4 the best player. */
  ty: number;
  grade: number;
  a: (RankedGuildRow | RankedPlayerRow)[];
  /** The player's own guild, or the player. */
  b?: RankedGuildRow | RankedPlayerRow;
}

/** A fight of the fighter whose records were asked for; they stand first. */
export interface WarRecord {
  /** Name, avatar, level, points and place in the guild's list, first of this fighter and then of the other one. */
  a: string;
  b: number;
  c: number;
  d: number;
  e: number;
  f: string;
  g: number;
  h: number;
  i: number;
  j: number;
  /** 1 when this fighter has won, and when they were the one who attacked. */
  k: 0 | 1;
  l: 0 | 1;
  m: string;
}
export interface WarRecords {
  ty: number;
  a: { a: number; b: number };
  b: WarRecord[];
}
