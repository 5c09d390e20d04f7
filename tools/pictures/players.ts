/*
 * Two players to start a server with: `takeAct` picks the rookie for `defeat` and the veteran for
 * the other acts. The acts lean on what these own, so a change here can break a tap or turn a
 * battle.
 */
import type { Start } from '#server/game/RoleData';

/**
 * Gives every id the same count: `some([1, 2], 3)` is `{ 1: 3, 2: 3 }`. An id named twice isn't
 * added up.
 */
const some = (ids: readonly number[], count: number): Record<number, number> =>
  Object.fromEntries(ids.map((id) => [id, count]));
/**
 * Both ends are included: `counted(1, 40)` has 40 numbers.
 */
const counted = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, at) => from + at);
const stars = [1, 2, 3, 4, 5];
/**
 * Twenty ids: 101 to 105, then 201 to 205, up to 405.
 */
const artifacts = [1, 2, 3, 4].flatMap((level) => stars.map((star) => level * 100 + star));

/** Has been here for some weeks: strong heroes, others to spend, and all that they need. */
export const veteran: Start = {
  isBack: true,
  level: 64,
  vip: 4,
  stage: 44,
  heroes: [
    { role: 920, level: 140, tier: 9 },
    { role: 626, level: 112, tier: 6 },
    { role: 632, level: 140, tier: 6 },
    { role: 618, level: 100, tier: 6 },
    { role: 604, level: 100, tier: 6 },
    { role: 657, level: 96, tier: 6 },
    ...[
      503, 524, 509, 10501, 508, 557, 10502, 511, 507, 553, 520, 515, 10507, 434, 421, 461, 10412, 444, 445, 433, 410,
    ],
    ...[319, 362, 363, 364, 365, 367, 368, 10321, 10324, 201, 202, 203, 204, 101, 102, 103, 104],
  ],
  rewards: {
    g: 2_400_000,
    d: 8600,
    i: some(counted(1, 40), 3),
    s: some(artifacts, 2),
    p: { ...some([1, 2, 4, 5, 6, 7, 8, 13, 16, 17, 18, 28, 32, 37, 40], 260), 2: 48_000, 4: 1400 },
  },
};

/** Came too far too soon. */
export const rookie: Start = { level: 22, stage: 60, heroes: [319, 487, 410] };
