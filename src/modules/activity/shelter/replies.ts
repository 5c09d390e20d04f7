import type { RewardMap } from '#data/PrizeParser';

/** To heroes that were handed in: the notice, what it has brought, and what had been spent on them. */
export interface HandedIn {
  aid: number;
  a: number;
  c: RewardMap;
  d: RewardMap;
}
