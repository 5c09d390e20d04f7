import { BaseActivityItemsList, BaseActivityList } from '#data/tables';
import * as words from '#data/words';
import type { Item } from '#modules/activity/hub/WonderfulActProxy';
import { type RewardMap, readReward } from '#data/PrizeParser';
import { runsOf } from './calendar/runs';
import { sum } from './costs';
import { eventsOf, type OfRun, ofRun } from './events';
import { type Answer, type EventRules, on } from './feature';
import { id } from './fields';
import type { Player } from './Player';
import { need } from './Refusal';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** What was taken of each event, since its run began. */
    claims?: Record<number, OfRun<{ taken: number[] }>>;
  }
}

const NOT_YET = 0;
export const CLAIMABLE = 1;
export const CLAIMED = 2;

/** The items of the event that were taken in this run. */
export function claimsOf(player: Player, event: number): number[] {
  const day = eventsOf(player).get(event)?.firstDay ?? 0;
  return ofRun(player, (player.data.claims ??= {}), event, { day, taken: [] }).taken;
}

export const itemsOf = (event: number) =>
  Object.values(BaseActivityItemsList.list).filter(({ act_id }) => act_id === event);

/** Each item of an event, and whether it can be taken: once, when its target is reached. Some go by their place, from 1. */
export function claimable(
  player: Player,
  event: number,
  isReached: (target: number, place: number) => boolean,
): Item[] {
  const taken = claimsOf(player, event);
  return itemsOf(event).map(({ act_item_id: a, act_item_condition_max: target, act_item_order: place }) => ({
    a,
    b: taken.includes(a) ? CLAIMED : isReached(target, place) ? CLAIMABLE : NOT_YET,
  }));
}

const rewardOf = (item: number): RewardMap =>
  readReward(BaseActivityItemsList.getInfo(item)?.act_item_prizes ?? '') ?? {};

/** Sends what these items of an event hold: they count as taken. */
export function sendItems(player: Player, event: number, items: readonly number[]): void {
  if (!items.length) return;
  claimsOf(player, event).push(...items);
  const title = Number(BaseActivityList.GetInfo(event)?.act_name);
  player.mail({ title, text: words.youReachedOneOf414253, gifts: sum(items.map(rewardOf)) });
}

/** Gives one of these items, and tells what `detail` says then. */
export const claimItem = (
  event: number,
  items: (player: Player) => Item[],
  detail: (player: Player) => object,
): Answer =>
  on({ aiid: id }, ({ aiid }, { player, award }) => {
    need(
      items(player).some(({ a, b }) => a === aiid && b === CLAIMABLE),
      'nothing',
    );
    claimsOf(player, event).push(aiid);
    award(rewardOf(aiid));
    return detail(player);
  });

/** The same with all that belongs to it. */
export const claimItems = (
  event: number,
  items: (player: Player) => Item[],
  detail: (player: Player) => object,
): EventRules => ({
  items,
  claim: claimItem(event, items, detail),
  isDue: (player) => items(player).some(({ b }) => b === CLAIMABLE),
});

/** What nobody can claim any more, though it was open to the end: of events that ran on this day and are over by now. */
export const missedSince = (player: Player, day: number): [event: number, item: number][] =>
  [...runsOf(player.on(day))].flatMap(([event, { claimEnd }]) => {
    const { clock, events } = player.game;
    if (claimEnd > player.now) return [];
    const items = events[event]?.items?.(player.on(clock.dayAt(claimEnd - 1))) ?? [];
    return items.flatMap(({ a, b }): [number, number][] => (b === CLAIMABLE ? [[event, a]] : []));
  });
