import { type RewardMap, readReward } from '#data/PrizeParser';
import { BaseRoleLevelList, BaseRoleStepList } from '#data/tables';
import type { HeroData } from './RoleData';
import { starsOf } from './heroes';

export const [ESSENCE, TIER_STONE, KEEPSAKE_COIN] = [1, 2, 3];

/** Some tables write the amounts of a price or a reward as lists of one. */
export function readPrice(text: string | undefined): RewardMap {
  const flat = (value: unknown): unknown => (Array.isArray(value) ? value[0] : value);
  const price = readReward(text) ?? {};
  return Object.fromEntries(
    Object.entries(price).map(([kind, value]) => [
      kind,
      value && typeof value === 'object' && !Array.isArray(value)
        ? Object.fromEntries(Object.entries(value).map(([id, count]) => [id, flat(count)]))
        : flat(value),
    ]),
  );
}

/** How many times a reward, or a part of it, in whole numbers. */
export function times(reward: RewardMap, count: number): RewardMap {
  return Object.fromEntries(
    Object.entries(reward).map(([kind, value]) => {
      if (Array.isArray(value)) return [kind, value];
      if (typeof value !== 'object') return [kind, Math.round(Number(value) * count)];
      return [
        kind,
        Object.fromEntries(Object.entries(value).map(([id, each]) => [id, Math.round(Number(each) * count)])),
      ];
    }),
  );
}

export function sum(rewards: readonly RewardMap[]): RewardMap {
  const total: RewardMap = {};
  for (const { a, e, x, g, d, ...parts } of rewards) {
    if (a) (total.a ??= []).push(...a);
    for (const [kind, value] of Object.entries({ e, x, g, d }) as ['e' | 'x' | 'g' | 'd', number | undefined][])
      if (value) total[kind] = (total[kind] ?? 0) + value;
    for (const [kind, items] of Object.entries(parts) as ['i' | 'c' | 'r' | 'p' | 's', Record<string, number>][]) {
      const own = (total[kind] ??= {});
      for (const [id, count] of Object.entries(items)) own[id] = (own[id] ?? 0) + Number(count);
    }
  }
  return total;
}

/** Gold, essence and tier stones that were put into a hero. */
function spentOn({ level, tier }: HeroData) {
  const levels = Array.from({ length: level - 1 }, (_, at) => BaseRoleLevelList.getInfo(at + 1));
  const tiers = Array.from({ length: tier }, (_, at) => BaseRoleStepList.getInfo(at));
  const add = (values: (number | undefined)[]) => values.reduce<number>((total, value) => total + (value ?? 0), 0);
  return {
    gold: add([...levels, ...tiers].map((row) => row?.gold_r)),
    essence: add(levels.map((row) => row?.spirit_r)),
    stones: add(tiers.map((row) => row?.drug_r)),
  };
}

const GOLD_SHARE = 0.8;
const COINS = [0, 1, 3, 10, 50, 300];

/** What heroes leave behind: all essence and stones, most of the gold; those who are let go also keepsakes. */
export function refund(heroes: readonly HeroData[], released = false): RewardMap {
  const spent = heroes.map(spentOn);
  const total = (kind: 'gold' | 'essence' | 'stones') => spent.reduce((all, one) => all + one[kind], 0);
  const props = {
    [ESSENCE]: total('essence'),
    [TIER_STONE]: total('stones'),
    [KEEPSAKE_COIN]: released ? heroes.reduce((all, hero) => all + (COINS[starsOf(hero)] ?? 0), 0) : 0,
  };
  const gold = Math.floor(total('gold') * GOLD_SHARE);
  const left = Object.fromEntries(Object.entries(props).filter(([, count]) => count));
  return { ...(gold && { g: gold }), ...(Object.keys(left).length && { p: left }) };
}
