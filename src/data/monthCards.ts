import { GuardedJSON } from './GuardedJSON';
import { PrizeParser } from './PrizeParser';
import type { PrizeVo } from './PrizeVo';

interface Tier {
  min: number;
  max: number;
  extra_prize: string;
}

/** Cards run for this many days. */
export const CARD_DAYS = 30;

/** What a monthly card brings each day besides diamonds. It grows with how often the player has bought the card. */
export function cardExtras(tiers: string, bought: number): PrizeVo[] {
  const known = tiers ? GuardedJSON.parse<Tier[]>({}, tiers) : null;
  const tier = Array.isArray(known) ? known.find(({ min, max }) => min <= bought && bought <= max) : undefined;
  return tier ? PrizeParser.parse(tier.extra_prize) : [];
}
