import { BaseFormula } from '#data/BaseFormula';
import { seasonOf } from '#server/game/calendar/seasons';
import type { Player } from '#server/game/Player';

declare module '#server/game/RoleData' {
  interface RoleData {
    campCoupons?: {
      /** The last day that has brought some. */
      day: number;
      sweep: number;
      fight: number;
      /** Sweep coupons bought in this week. */
      week: number;
      bought: number;
    };
  }
}

/** What each day brings while fewer than this are left. */
const DAILY = { sweep: 1, fight: 3 };
const KEPT = 10;

export function couponsOf(player: Player) {
  const { data, day } = player;
  const { number: week } = seasonOf(player, 'week');
  const own = (data.campCoupons ??= { day: day - 1, sweep: 0, fight: 0, week, bought: 0 });
  const days = Math.max(0, day - own.day);
  for (const kind of ['sweep', 'fight'] as const)
    own[kind] = Math.max(own[kind], Math.min(KEPT, own[kind] + days * DAILY[kind]));
  own.day = day;
  if (own.week !== week) Object.assign(own, { week, bought: 0 });
  return own;
}

/** Diamonds for the next sweep coupons. */
export const sweepPrice = (bought: number, count: number): number =>
  Array.from({ length: count }, (_, at) => BaseFormula.calcCampChallengeWipeOut(bought + at + 1)).reduce(
    (sum, price) => sum + price,
    0,
  );
