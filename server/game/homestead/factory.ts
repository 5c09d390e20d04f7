import { batchOf, goodsOf, MINUTE, SAVED, unitsToDo } from '#modules/homestead/factory/factoryWork';
import { HomesteadType as Type } from '#data/HomesteadType';
import type { Building, Harvest, Queues } from '#modules/homestead/replies';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { homesteadOf, uidOf } from './state';

declare module './state' {
  interface Homestead {
    /** The factory's four, each for one kind of material. */
    queues?: Queues;
  }
}

const KINDS = [1, 2, 3, 4];
/** How many points a day the station has for each of its levels. */
const ENERGY = 4;

const queuesOf = (player: Player): Queues =>
  (homesteadOf(player).queues ??= Object.fromEntries(
    KINDS.map((type) => [type, { type, total: 0, original_total: 0, stime: 0, etime: 0 }]),
  ));

export const factoryOf = (player: Player): Building => ({
  a: uidOf(player, Type.Factory),
  b: Type.Factory,
  c: homesteadOf(player).levels[Type.Factory] ?? 1,
  s: queuesOf(player),
});

/** Every whole batch that lies about goes into its queue, behind what is in work there. */
export function feedFactory(player: Player): void {
  const { res } = homesteadOf(player);
  for (const queue of Object.values(queuesOf(player))) {
    const batches = Math.floor((res[queue.type] ?? 0) / batchOf(queue.type));
    if (!batches) continue;
    const units = batches * batchOf(queue.type);
    const isBusy = queue.etime > player.now;
    res[queue.type] = (res[queue.type] ?? 0) - units;
    queue.total += units;
    queue.original_total = units + (isBusy ? queue.original_total : 0);
    if (!isBusy) queue.stime = player.now;
    queue.etime = Math.max(player.now, queue.etime) + batches * MINUTE;
  }
}

/** Brings in what a queue has ready; nothing when no batch is. */
export function collectGoods(player: Player, index: number): Harvest[] {
  const queue = queuesOf(player)[index];
  need(queue);
  const ready = queue.total - unitsToDo(queue.type, queue.etime - player.now);
  if (ready <= 0) return [];
  queue.total -= ready;
  if (!queue.total) Object.assign(queue, { original_total: 0, stime: 0, etime: 0 });
  player.give(goodsOf(queue.type, ready));
  return [{ a: uidOf(player, Type.Factory), b: index, c: queue.type, d: ready, s: factoryOf(player) }];
}

/** What is left of the day's energy. */
export const energyOf = (player: Player): number =>
  ENERGY * (homesteadOf(player).levels[Type.EnergyStation] ?? 0) - (player.today.homesteadEnergy ?? 0);

/** Hurries a queue; no more energy is taken than it needs. */
export function hurry(player: Player, index: number, points: number): void {
  const queue = queuesOf(player)[index];
  const left = (queue?.etime ?? 0) - player.now;
  need(queue && left > 0, 'nothing');
  need(points <= Math.min(energyOf(player), Math.ceil(left / SAVED)), 'attempts');
  player.countToday('homesteadEnergy', Infinity, points);
  queue.etime = Math.max(player.now, queue.etime - points * SAVED);
}
