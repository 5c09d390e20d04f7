import type { RewardMap } from '#data/PrizeParser';

// What the server tells of the month's bosses and pass.

/** The kinds of bosses that are there this month. */
export interface BossesDetail {
  types: number[];
}
/** The boss who stands now, of one kind. */
export interface BossReply {
  /** Tickets that the player has. */
  a: number;
  /** All his health, and what is left of it: nothing when the last one is beaten. */
  b: number;
  c: number;
  /** His row in the table. */
  d: number;
}
export interface SweepReply {
  e: RewardMap;
}

export interface PassLevel {
  /** Everybody's reward. */
  act_item_id: number;
  order: number;
  /** Each 1 when it is so. */
  complete: number;
  basic_received: number;
  prizes: RewardMap;
  /** The reward that the pass brings. */
  s_list: { act_item_id: number; prizes: RewardMap; senior_received: number }[];
}
export interface PassDetail {
  b_list: PassLevel[];
  /** The player's points, those that the next level takes, and the level reached. */
  s: number;
  cst: number;
  ct: number;
  /** 0 until the pass is bought. */
  senior_award_active: number;
}
/** What the pass brings in all, and what of it at once. */
export interface PassOffer {
  total: RewardMap;
  complete: RewardMap;
  mall_id: number;
}
