import type { Reward } from '#data/PrizeParser';

// What the server says of the guild's bosses. The letters are its own.

/** The chests of a beaten boss's treasure. */
export const CHESTS = 35;

export interface BossList {
  /** The chapter that is fought; one past the last when all are beaten. */
  a: number;
  /** When the player's challenges are reset; 0 while they have all. */
  b: number;
  /** Beaten chapters, and whether the player has taken their part of their treasure. */
  c: { wa: number; wb: 0 | 1 }[];
  /** What the boss has left, by his place; empty while he is unhurt. */
  d: Record<string, number>;
}

export interface HurtRow {
  ra: number;
  rb: number;
  /** Their place in the guild. */
  rc: number;
  /** What the rank brings. */
  rd: Reward;
  re: number;
  rg: string;
  rh: number;
  ri: number;
  gender?: number;
}

/** One boss, and who has hurt him. */
export interface BossDetail {
  a: number;
  /** 1 when he is beaten. */
  b: 0 | 1;
  /** How often the player has challenged today. */
  c: number;
  d: number;
  e: number;
  f: number;
  g: HurtRow[];
  /** 1 when the player has opened a chest. */
  h: 0 | 1;
}

/** A beaten boss's chests, as far as they are open. */
export interface BossTreasure {
  a: number;
  b: { wa: 0 | 1; wb: number; wc: number; wd: string }[];
  /** 1 when the player has opened one. */
  c: 0 | 1;
}

/** What was in the chest that the player has opened. */
export interface ChestReply {
  a: number;
  b: { na: 0 | 1; nc: number }[];
}
