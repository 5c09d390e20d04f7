import type { RewardMap } from '#data/PrizeParser';

// How the homestead's factory works; client and server count alike. Materials go by their kinds: 1 diamond ore,
// 2 gold ore, 3 wheat, 4 crystal ore.

export const MINUTE = 60;
/** A point of energy saves this many seconds. */
export const SAVED = 180;
const [FOOD, CRYSTAL] = [29, 30];
/** How much wheat or ore makes one piece of food or crystal. */
const RAW = 10;
const batches: Record<number, number> = { 1: 10, 2: 1500, 3: 500, 4: 500 };

/** How much of a material goes through in a minute. */
export const batchOf = (kind: number): number => batches[kind] ?? 0;

/** What a queue still has to work off if it ends in this many seconds: whole batches. */
export const unitsToDo = (kind: number, left: number): number => Math.ceil(Math.max(0, left) / MINUTE) * batchOf(kind);

/** What so much of a material becomes. */
export const goodsOf = (kind: number, units: number): RewardMap =>
  kind === 1 ? { d: units } : kind === 2 ? { g: units } : { p: { [kind === 3 ? FOOD : CRYSTAL]: units / RAW } };
