// What the server says of guilds. The letters are its own, and the server's answers have the same types.

/** Who may found a guild: from which stage or VIP level on, and for how many diamonds. */
export const founding = { vip: 1, stage: 40, price: 500, vipPrice: 100 } as const;
/** How many letters a guild's name and its notice may have. */
export const [LONGEST_NAME, LONGEST_NOTICE] = [8, 500];

/** A guild that one may join. */
export interface GuildEntry {
  /** Its number; without one nobody can apply. */
  a?: number;
  c: string | null;
  /** Flag and level. */
  d: number;
  f: number;
  /** How many belong to it. */
  h: number;
  /** Its language; empty for all. */
  l: string;
  /** 1 when everybody is let in. */
  m: number;
}

export interface GuildMember {
  a: number;
  /** Name, avatar and level. */
  d: string;
  e: number;
  f: number;
  /** 1 the leader, 2 a deputy, 3 all others. */
  i: number;
  /** 1 when they are here; else they were here last at `k`, in server seconds. */
  j: number;
  k: number;
  gender?: number;
}

/** The player's own guild. */
export interface GuildShow {
  a: number;
  /** The player's place, as in `GuildMember`. */
  b: number;
  c: string;
  /** Flag, notice and level. */
  d: number;
  e: string;
  f: number;
  /** Experience of all levels together. */
  g: number;
  h: number;
  i: GuildMember[];
  /** When the player may sign in again, in server seconds. */
  j: number;
  k: string;
  /** When the guild ends; 0 when nobody wants it to. */
  l: number;
  /** 1 when everybody is let in. */
  m: number;
  /** How often the player has attacked in the guild war. */
  n?: number;
}

/** The new guild. */
export interface CreatedReply {
  a?: number;
  c?: string;
}

/** 1 name, 2 flag, 3 notice, 4 language. */
export interface FieldReply {
  ty: 1 | 2 | 3 | 4;
  val: string;
}

export interface SignReply {
  guild_level: number;
  guild_exp: number;
  sign_time: number;
}

/** Somebody who wants to come in. */
export interface Applicant {
  a: number;
  d: string;
  e: number;
  f: number;
  is_online: number;
  k: number;
}

export interface LogEntry {
  /** In server seconds. */
  a: number;
  b: string;
}

export interface RankedGuild {
  b: string;
  /** Flag, level, members and rank. */
  c: number;
  d: number;
  e: number;
  f: number;
  l: string;
}

/** When the guild ends; 0 for never. */
export interface EndReply {
  l: number;
}

export interface DoneReply {
  ok: 1;
}
