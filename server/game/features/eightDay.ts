import { ActType } from '#data/ActType';
import { FULL, type PacksDetail, type TrackDetail } from '#modules/tasks/eightDay/replies';
import { runsOf } from '#server/game/calendar/runs';
import { CLAIMABLE, claimable, claimItem } from '#server/game/claims';
import { done } from '#server/game/deeds';
import type { Feature } from '#server/game/feature';
import { BIG_CARD, daysLeft, SMALL_CARD } from '#server/game/monthCards';
import type { Player } from '#server/game/Player';

const { EightDay: PACKS, QishiSummon: TRACK } = ActType;
const HUNDREDTHS = 100;

/** Who may have a pack, by its place: everybody, VIPs, and the owners of a monthly card. */
const owners: Record<number, (player: Player) => boolean> = {
  1: () => true,
  2: ({ data }) => data.vip > 0,
  3: (player) => daysLeft(player, SMALL_CARD) > 0,
  4: (player) => daysLeft(player, BIG_CARD) > 0,
};
const packs = (player: Player) => claimable(player, PACKS, (_, place) => owners[place]?.(player) ?? false);
const packsDetail = (player: Player): Omit<PacksDetail, 'aid'> => ({ lst: packs(player) });

/** What was topped up while the track ran, up to a day. */
function toppedUp(player: Player, lastDay = Infinity): number {
  const run = runsOf(player).get(TRACK);
  if (!run) return 0;
  return done(player, 'topUp', { firstDay: run.firstDay, lastDay: Math.min(run.lastDay, lastDay) }) / HUNDREDTHS;
}
/** The days since the track was filled, that one included. */
function daysOpen(player: Player): number {
  if (toppedUp(player) < FULL) return 0;
  let day = runsOf(player).get(TRACK)?.firstDay ?? player.day;
  while (toppedUp(player, day) < FULL) day += 1;
  return player.day - day + 1;
}
const days = (player: Player) => {
  const open = daysOpen(player);
  return claimable(player, TRACK, (_, place) => place <= open);
};
const trackDetail = (player: Player): Omit<TrackDetail, 'aid'> => {
  const lst = days(player);
  return { recharge: toppedUp(player), days: Math.min(lst.length, daysOpen(player)), lst };
};

/** Four packs on the days after the first week. Later a week in which top-ups open a gift a day. */
export const eightDay: Feature = {
  events: {
    [PACKS]: {
      detail: packsDetail,
      claim: claimItem(PACKS, packs, packsDetail),
      isDue: (player) => packs(player).some(({ b }) => b === CLAIMABLE),
    },
    [TRACK]: {
      detail: trackDetail,
      claim: claimItem(TRACK, days, trackDetail),
      isDue: (player) => days(player).some(({ b }) => b === CLAIMABLE),
      icon: (player) => ({ a: toppedUp(player) }),
      // Nothing is left to claim for whoever hasn't filled it in time.
      isOver: (player) => player.now >= (runsOf(player).get(TRACK)?.end ?? 0) && toppedUp(player) < FULL,
    },
  },
};
