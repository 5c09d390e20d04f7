import { ActType } from '#data/ActType';
import type { PacksDetail } from '#modules/tasks/eightDay/replies';
import { claimable, claimItems } from '#server/game/claims';
import type { Feature } from '#server/game/feature';
import { BIG_CARD, daysLeft, SMALL_CARD } from '#server/game/monthCards';
import type { Player } from '#server/game/Player';
import { topUpTrack } from '#server/game/topUps';

const { EightDay: PACKS, QishiSummon: TRACK } = ActType;

/** Who may have a pack, by its place: everybody, VIPs, and the owners of a monthly card. */
const owners: Record<number, (player: Player) => boolean> = {
  1: () => true,
  2: ({ data }) => data.vip > 0,
  3: (player) => daysLeft(player, SMALL_CARD) > 0,
  4: (player) => daysLeft(player, BIG_CARD) > 0,
};
const packs = (player: Player) => claimable(player, PACKS, (_, place) => owners[place]?.(player) ?? false);
const packsDetail = (player: Player): Omit<PacksDetail, 'aid'> => ({ lst: packs(player) });

/** Four packs on the days after the first week. Later a week in which top-ups open a gift a day. */
export const eightDay = {
  events: {
    [PACKS]: { detail: packsDetail, ...claimItems(PACKS, packs, packsDetail) },
    [TRACK]: topUpTrack(TRACK),
  },
} satisfies Feature;
