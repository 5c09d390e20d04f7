import { FULL, type TrackDetail } from '#modules/offers/firstCharge/replies';
import { runsOf } from './calendar/runs';
import { claimable, claimItems } from './claims';
import { done } from './deeds';
import type { EventRules } from './feature';
import type { Player } from './Player';

const HUNDREDTHS = 100;

/** An event in which enough top-ups open a gift a day. Who has filled it in time has days left to claim them. */
export function topUpTrack(event: number): EventRules {
  /** What was topped up while it ran, up to a day: in yuan on every channel, and so is the sum that its table asks for. */
  const toppedUp = (player: Player, lastDay = Infinity): number => {
    const run = runsOf(player).get(event);
    if (!run) return 0;
    return done(player, 'topUp', { firstDay: run.firstDay, lastDay: Math.min(run.lastDay, lastDay) }) / HUNDREDTHS;
  };
  /** The days since it was filled, that one included. */
  const daysOpen = (player: Player): number => {
    if (toppedUp(player) < FULL) return 0;
    let day = runsOf(player).get(event)?.firstDay ?? player.day;
    while (toppedUp(player, day) < FULL) day += 1;
    return player.day - day + 1;
  };
  const days = (player: Player) => {
    const open = daysOpen(player);
    return claimable(player, event, (_, place) => place <= open);
  };
  const detail = (player: Player): Omit<TrackDetail, 'aid'> => {
    const lst = days(player);
    return { recharge: toppedUp(player), days: Math.min(lst.length, daysOpen(player)), lst };
  };
  return {
    detail,
    ...claimItems(event, days, detail),
    icon: (player) => ({ a: toppedUp(player) }),
    isOver: (player) => player.now >= (runsOf(player).get(event)?.end ?? 0) && toppedUp(player) < FULL,
  };
}
