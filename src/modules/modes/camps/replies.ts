/** How many stages each camp has. */
export const STAGES = 20;
/** How many sweep coupons are sold in a week, and what one for fights costs in diamonds. */
export const [WEEKLY, FIGHT_PRICE] = [10, 30];

/** The player's coupons, and how far they are in the camps. */
export interface CampsReply {
  /** Sweep coupons, and those for fights. */
  a: number;
  b: number;
  /** Sweep coupons bought in this week: the next one costs more. */
  c: number;
  /** The camps where a stage was cleared, and how many were. */
  d: { a: number; b: number }[];
}

/** What a hero has more of in a camp: an effect, by how much, and whose it is. */
export type Favor = [effect: number, ratio: number, role: number];

/** One camp. */
export interface CampReply {
  /** The stage that is fought over, 0 when all are cleared, and its next fight. */
  a: number;
  f: number;
  /** The stage that can be swept, 0 for none. */
  b: number;
  /** How strong the foes of the next fight are, from 0.9 to 1. */
  d: number;
  e: number;
  /** The heroes it favors: all of the first one's, then one for each other. */
  g: [Favor[], ...Favor[]];
}

export interface SweptReply {
  /** The rewards, as text. */
  d: string;
}

export const [SWEEP, CHALLENGE] = [1, 2] as const;
