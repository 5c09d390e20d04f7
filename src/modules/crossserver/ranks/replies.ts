/** Somebody's place in a common ranking. Of guilds, what is said here of players. */
export interface RankRow {
  a: number;
  /** Level. */
  b: number;
  c: string;
  /** The avatar; a guild's flag. */
  d: number;
  /** Their place, from 1 on. */
  e: number | string;
  /** The score, or what else is counted: a stage like 3-12. */
  f: number | string;
  /** 1 is male, 2 female. */
  gender?: number;
}

export interface RankReply {
  ra?: RankRow[];
  /** The player's own place. */
  rb?: RankRow;
}

/** The ranking of another kind, which its own window reads. */
export type OtherRanks = import('#modules/crossserver/cup/replies').DamageRanks;
