import { ActType } from '#data/ActType';
import { FunctionType } from '#data/FunctionType';
import type { RewardMap } from '#data/PrizeParser';
import { BaseMallList, BaseVipMallList, type Info } from '#data/tables';
import { ownDay, type Run, runsOf } from './calendar/runs';
import { eventsOf, type OfRun, ofRun } from './events';
import type { EventRules } from './feature';
import { isMonthCard } from './monthCards';
import type { Player } from './Player';
import { need } from './Refusal';
import { isOpen } from './unlocks';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** How often each of the store's own products was bought. */
    products?: Record<number, number>;
    /** The same for the packs of each event, since its run began. */
    packs?: Record<number, OfRun<PacksBought>>;
    /** How often goods were bought since each shop's last change. */
    malls?: Record<number, Mall>;
  }
}

interface PacksBought {
  bought: Record<number, number>;
  /** The fragment that the player has chosen for a pack with a hero of their choice. */
  chosen?: number;
  /** The day on which the player first looked at them. */
  seen?: number;
}

interface Mall {
  day: number;
  bought: Record<number, number>;
  /** Today's free look at new goods was taken. */
  isRefreshed?: boolean;
}

/** What may be bought, by whom, how often and when: whatever sells something asks here. */
export interface Offer {
  /** Whether this player may buy it now. */
  isOpen: boolean;
  limit: number;
  /** What counts against the limit, by the number of the goods. */
  bought: Record<number, number>;
  id: number;
}

export const MARKET = 1;
export const QUICK_BUY = 3;

const opensWith = (feature: number) => (player: Player) => isOpen(player, feature);

/** Who may buy in a shop. One that isn't named here belongs to a place that nobody can enter yet. */
const shops: Record<number, (player: Player) => boolean> = {
  [MARKET]: opensWith(FunctionType.MARKET),
  2: opensWith(FunctionType.CASINO),
  [QUICK_BUY]: () => true,
  4: opensWith(FunctionType.HERODEPOSE),
  5: opensWith(FunctionType.TRIALSHOP),
  6: opensWith(FunctionType.GUILDSHOP),
  7: opensWith(FunctionType.ARENASHOP),
  10: ({ data }) => data.level >= 100 || data.vip >= 6,
  14: opensWith(FunctionType.MonthAct),
  17: opensWith(FunctionType.JEDISPACE),
  18: opensWith(FunctionType.TAVERN),
};

export const isShopOpen = (player: Player, shop: number): boolean => shops[shop]?.(player) ?? false;

/** A shop's goods change each day. */
export function mallOf({ data, day }: Player, shop: number): Mall {
  const malls = (data.malls ??= {});
  const mall = malls[shop];
  return mall?.day === day ? mall : (malls[shop] = { day, bought: {} });
}

/** What an event offers: counted anew in each of its runs. */
export function eventOffer(player: Player, event: number, id: number, limit: number): Offer & { run?: Run } {
  const run = eventsOf(player).get(event);
  const packs = (player.data.packs ??= {});
  // What was opened anew since it was ordered doesn't count as bought.
  if (!run) return { id, limit, bought: (!player.looksBack && packs[event]?.bought) || {}, isOpen: false };
  const { bought } = ofRun(player, packs, event, { day: run.firstDay, bought: {} });
  // In the days that are left to claim prizes nothing is sold any more.
  return { id, limit, bought, isOpen: player.now < run.end, run };
}

/** Goods that are there only while an event runs. */
const ofEvents: Record<number, number> = {
  3290: ActType.BigFestival,
  ...Object.fromEntries([4101, 4102, 4103, 4104, 4105, 4106].map((guest) => [guest, ActType.FridayActHeroCome])),
};
export const isHere = (player: Player, id: number): boolean => {
  const event = ofEvents[id];
  return !event || eventsOf(player).has(event);
};

/** Something from a shop's shelves, for what players have earned. */
export function goodsOffer(player: Player, id: number): Offer {
  const row = BaseMallList.getInfo(id);
  need(row);
  const { mall_type: shop, buy_limit: limit } = row;
  const event = ofEvents[id];
  const isOpen = isShopOpen(player, shop);
  if (!event) return { id, limit, bought: mallOf(player, shop).bought, isOpen };
  const offer = eventOffer(player, event, id, limit);
  return { ...offer, isOpen: offer.isOpen && isOpen };
}

/** Some events bring packs day by day, each from the day in its `condition_min` on. So they count the days. */
const dayOf: Record<number, (player: Player, run: Run) => number> = {
  [ActType.OpenServicePack]: ({ day }, { firstDay }) => day - firstDay + 1,
  [ActType.NovicePreferential]: ownDay,
};

/** Weekly packs name the event whose chests they help with. Of those, only the one for this week is there. */
function isOfThisWeek(player: Player, { act_id, condition_min: chests }: Info<'BaseVipMallList'>): boolean {
  if (act_id !== ActType.WeeklyBonus || !chests) return true;
  const runs = runsOf(player);
  const running = [ActType.ChangeProp2221, ActType.ChangeProp2223].find((event) => runs.has(event));
  return chests === (running ?? ActType.ChangeProp2222);
}

/** Something for money: from the store, or a pack that an event offers while it runs. */
export function productOffer(player: Player, id: number): Offer {
  const row = BaseVipMallList.getInfo(id);
  need(row);
  const { act_id: event, buy_limit, condition_min: from } = row;
  const limit = isMonthCard(id) ? Infinity : buy_limit;
  const bought = (player.data.products ??= {});
  if (!event) return { id, limit, bought, isOpen: true };
  // Each VIP level has a pack, to be had once.
  if (event === ActType.VipGift) return { id, limit, bought, isOpen: player.data.vip >= from };
  const { run, ...offer } = eventOffer(player, event, id, limit);
  return {
    ...offer,
    isOpen: offer.isOpen && !!run && (dayOf[event]?.(player, run) ?? Infinity) >= from && isOfThisWeek(player, row),
  };
}

export const boughtOf = ({ bought, id }: Offer): number => bought[id] ?? 0;

export const leftOf = (offer: Offer): number => (offer.isOpen ? Math.max(0, offer.limit - boughtOf(offer)) : 0);

export function needLeft(offer: Offer, count = 1): void {
  need(offer.isOpen);
  need(count <= leftOf(offer), 'purchases');
}

export function countBought(offer: Offer, count = 1): void {
  offer.bought[offer.id] = boughtOf(offer) + count;
}

/** An event's packs, and how many of each can still be bought. */
export const packsOf = (player: Player, event: number): { a: number; b: number }[] =>
  Object.values(BaseVipMallList.list)
    .filter(({ act_id }) => act_id === event)
    .map(({ mall_id: a }) => ({ a, b: leftOf(productOffer(player, a)) }));

/** Whether all that an event sells was bought in this run. It asks no list of events, which may ask it. */
export function isSoldOut(player: Player, event: number): boolean {
  const { day, bought = {} } = player.data.packs?.[event] ?? {};
  return (
    day !== undefined &&
    day === runsOf(player).get(event)?.firstDay &&
    Object.values(BaseVipMallList.list)
      .filter(({ act_id }) => act_id === event)
      .every(({ mall_id, buy_limit }) => (bought[mall_id] ?? 0) >= buy_limit)
  );
}

/** An event that only sells packs, and goes once nothing of them is left. */
export const packOffer = (event: number): EventRules => ({
  detail: (player) => ({ lst: packsOf(player, event) }),
  isOver: (player) => isSoldOut(player, event),
});

/** Heroes come only where there is room for them; nothing has been paid by then. */
export function needRoom(player: Player, { r }: RewardMap): void {
  const heroes = Object.values(r ?? {}).reduce((sum, count) => sum + count, 0);
  need(!heroes || player.freeRoom >= heroes, 'room');
}
