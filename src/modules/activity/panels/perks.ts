import type { RewardMap } from '#data/PrizeParser';

/** For how many days perks can be bought. */
export const [SHORT, LONG] = [7, 28] as const;

export interface PerksDetail {
  /** What they help with now, and until when. */
  current_activity: { aid: number; act_e_time: number };
  current_prize: RewardMap;
  /** The same for each of the four events. */
  all_prize: RewardMap[];
  /** The products, by their days. */
  mall: Record<typeof SHORT | typeof LONG, number>;
  /** Days that are left of them. */
  card_time_limit: number;
  state: number;
}
