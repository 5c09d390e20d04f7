import { type RewardMap, readReward } from '#data/PrizeParser';
import { BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import { sum } from './costs';
import type { Player } from './Player';

interface MonthCard {
  /** The first day on which it no longer holds. */
  until: number;
  bought: number;
  /** The day whose diamonds were given last. */
  paid: number;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    /** By their store product. */
    monthCards?: Record<number, MonthCard>;
  }
}

const DAYS = 30;
export const BIG_CARD = 1;
export const SMALL_CARD = 2;
const DAILY_DIAMONDS: Record<number, number> = { [BIG_CARD]: 400, [SMALL_CARD]: 100 };

export const isMonthCard = (product: number): boolean => product in DAILY_DIAMONDS;

export const daysLeft = (player: Player, product: number): number =>
  Math.max(0, (player.data.monthCards?.[product]?.until ?? 0) - player.day);

/** Days of a card that still runs add up. */
export function addMonth(player: Player, product: number): void {
  const cards = (player.data.monthCards ??= {});
  const { bought, paid } = cards[product] ?? { bought: 0, paid: 0 };
  cards[product] = { until: player.day + daysLeft(player, product) + DAYS, bought: bought + 1, paid };
}

/** What a day brings besides the diamonds: more with each further card of a kind. */
function extra(product: number, bought: number): RewardMap {
  const tiers = JSON.parse(BaseVipMallList.getInfo(product)?.condition_complex || '[]') as {
    min: number;
    max: number;
    extra_prize: string;
  }[];
  return readReward(tiers.find(({ min, max }) => min <= bought && bought <= max)?.extra_prize) ?? {};
}

/** What the running cards bring today, once; nothing if it was given already. */
export function takeDaily(player: Player): RewardMap | null {
  const rewards: RewardMap[] = [];
  for (const [id, card] of Object.entries(player.data.monthCards ?? {})) {
    const product = Number(id);
    if (!daysLeft(player, product) || card.paid === player.day) continue;
    card.paid = player.day;
    rewards.push({ d: DAILY_DIAMONDS[product] }, extra(product, card.bought));
  }
  if (!rewards.length) return null;
  if (!player.today.vipExtras) rewards.push(readReward(player.vip?.daily_extra_prizes) ?? {});
  player.countToday('vipExtras', Infinity);
  const reward = sum(rewards);
  player.give(reward);
  return reward;
}

/** How many days before the big card ends, a letter offers the next one; another comes when it has ended. */
const SOON = 3;
export function offerAgain(player: Player, day: number): void {
  const left = (player.data.monthCards?.[BIG_CARD]?.until ?? 0) - day - 1;
  // Whoever comes back after a while only hears how it is now.
  if (left === SOON && day === player.day - 1)
    player.mail({ title: words.yourMonthlyCardRuns190447, text: [words.yourMonthlyCardRuns429250, left] });
  else if (!left) player.mail({ title: words.yourMonthlyCardIs190446, text: words.yourMonthlyCardHas429251 });
}
