import { BaseActivityItemsList } from '#data/tables';
import type { Item } from '#modules/activity/hub/WonderfulActProxy';
import { readReward } from '#data/PrizeParser';
import { eventsOf } from './events';
import { type Answer, on } from './feature';
import { id } from './fields';
import type { Player } from './Player';
import { need } from './Refusal';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** What was taken of each event, since its run began. */
    claims?: Record<number, { day: number; taken: number[] }>;
  }
}

const NOT_YET = 0;
export const CLAIMABLE = 1;
export const CLAIMED = 2;

/** The items of the event that were taken in this run. */
export function claimsOf(player: Player, event: number): number[] {
  const claims = (player.data.claims ??= {});
  const day = eventsOf(player).get(event)?.firstDay ?? 0;
  const known = claims[event];
  return (known?.day === day ? known : (claims[event] = { day, taken: [] })).taken;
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
    const reward = readReward(BaseActivityItemsList.getInfo(aiid)?.act_item_prizes ?? '') ?? {};
    award(reward);
    return detail(player);
  });
