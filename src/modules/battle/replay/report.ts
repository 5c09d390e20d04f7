import type { Reward } from '#data/PrizeParser';

// What the server tells of a fight. Rows are lists whose last elements may be missing; the server decides everything.

/** Code or effect id, value, rounds it lasts from the current one on. */
export type EffectRow = [code: number, value: number, rounds?: number];

export type FighterRow = [
  role: number,
  level: number,
  place: number,
  hp: number,
  maximum: number,
  energy: number,
  unused?: number,
  skin?: number,
];

export type TargetRow = [
  place: number,
  unused: number,
  damage: number,
  hp: number,
  energy: number,
  critical: number,
  dodged: number,
  effects: EffectRow[],
  unused2?: number,
  /** Effects that end. */
  ended?: number[],
];

/** The kind of an action that is a skill; the usual blow is 1. */
export const SKILL = 2;
export type ActionRow = [
  kind: number,
  place: number,
  hp: number,
  energy: number,
  targets: TargetRow[],
  ...unused: unknown[],
];

/** Phase 0 is played before the round's revivals, 1 after them. */
export type StatusRow = [
  place: number,
  damage: number,
  hp: number,
  energy: number,
  effects: EffectRow[],
  phase?: number,
];

export type ReliveRow = [unused: number, unused2: number, place: number, hp: number];

export type ReportRound = [before: StatusRow[], actions: ActionRow[], relives: ReliveRow[], after: StatusRow[]];

/** A row of the statistics: role, place, damage, healing, level. */
export type StatRow = [id: number, place: number, out: number, zhi: number, level: number];

/** The points that a guild war's fight has won. */
export interface GuildScore {
  score?: number;
  /** 1 while points count double. */
  double_state?: number;
  rate?: number;
  prizes?: Reward;
}

/** How a fight between players has changed their points; `u_` is the player's side. */
export interface FightResult {
  u_name?: string;
  u_txid?: number;
  u_level?: number;
  o_name?: string;
  o_txid?: number;
  o_level?: number;
  /** The points that they had, and by how much these have changed. With a description there are none. */
  win_desc?: unknown;
  u_score?: number;
  o_score?: number;
  u_ch_score?: number;
  o_ch_score?: number;
  /** Of several fights, those that each has won. */
  u_mark?: number;
  o_mark?: number;
  u_team_name?: string;
  o_team_name?: string;
  u_team_list?: { txid: number; level: number }[];
  o_team_list?: { txid: number; level: number }[];
}

/** A card that lies face down after a fight: its row, and whether it is the one that is won. */
export interface Card {
  auto_id: number;
  state?: 1;
}

/** Somebody in a match of teams. */
export interface TeamFighter {
  name: string;
  txid: number;
  level: number;
}

export interface BattleReport {
  scene_id?: number | string;
  won?: number;
  /** May be too long for a number. */
  wrid?: number | string;
  frs: FighterRow[];
  seq: ReportRound[];
  /** The statistics of both sides. */
  szd?: [ours: StatRow[], theirs: StatRow[]];
  prizes?: Reward;
  /** The rewards are given this many times. */
  rate_num?: number;
  /** Tries that are left in a dungeon. */
  able_times?: number;
  /** 0 while the tower, or a match of several fights, goes on. */
  is_last?: number;
  /** Damage done to a guild's boss, and to the world's. */
  hurt?: number;
  tatal_hurt?: number;
  /** Of friends' bosses and little monsters: the stamina that is left, the damage and the points for it. */
  ty8?: { power: number; hurt: number; score: number };
  ty12?: { power: number };
  ty9?: GuildScore;
  /** Damage done to the month's boss. */
  ty10?: { hurt: number };
  /** Of fights between players: the own rank, the rival, the points, and in teams who of them has fought. */
  u_rank?: number;
  o_uid?: number;
  battle_result?: FightResult;
  u_att?: TeamFighter;
  o_def?: TeamFighter;
  /** Cards to turn one of, and whose they are. */
  prize_list?: Card[];
  winner?: number;
  [more: string]: unknown;
}

/** A refusal may carry a payload too: only a report has these. */
export const isReport = (data: unknown): data is BattleReport =>
  (data as BattleReport | null)?.won !== undefined && Array.isArray((data as BattleReport).frs);

/** What a feature opens the battle with. The type decides the layer and the result screen. */
export interface BattlePlayVo {
  battleData: BattleReport;
  battleType: number;
  /** The battle is closed, by whomever. */
  ended?(): void;
}

export const isPet = (place: number): boolean => place === 13 || place === 14;
/** For heroes' places. */
export const isRightSide = (place: number): boolean => place > 6;
export const areFoes = (one: number, other: number): boolean => isRightSide(one) !== isRightSide(other);
