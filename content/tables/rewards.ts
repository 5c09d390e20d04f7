/** Keys of a reward map. */
const amounts: Record<string, string> = { exp: 'e', 'vip exp': 'x', gold: 'g', diamonds: 'd' };
const things: Record<string, string> = { equipment: 'i', fragment: 'c', hero: 'r', item: 'p', artifact: 's' };

export type RewardMap = Record<string, number | number[] | Record<string, number>>;

/** Reads a list such as "gold 5000, item 1 x20, hero 502" (one of a thing unless told) into a reward map. */
export function rewardMap(list: string): RewardMap {
  const sums: Record<string, number> = {};
  const counts: Record<string, Record<string, number>> = {};
  const avatars: number[] = [];
  for (const part of list.split(/,\s*/).filter(Boolean)) {
    const [, kind = '', number = '', count = '1'] = /^([a-z ]+?) (\d+)(?: x(\d+))?$/.exec(part) ?? [];
    const amount = amounts[kind];
    const thing = things[kind];
    if (amount) sums[amount] = (sums[amount] ?? 0) + Number(number);
    else if (thing) (counts[thing] ??= {})[number] = Number(count);
    else if (kind === 'avatar') avatars.push(Number(number));
    else throw new Error(`cannot read "${part}" of the rewards "${list}"; write them like "gold 5000, item 5 x2"`);
  }
  return { ...(avatars.length ? { a: avatars } : {}), ...sums, ...counts };
}

/** The same as the tables hold it. */
export const rewards = (list: string): string => JSON.stringify(rewardMap(list));
