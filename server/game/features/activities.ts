import { ProtocolType } from '#net/ProtocolType';
import { type Feature, on } from '#server/game/feature';
import { id } from '#server/game/fields';
import { BIG_CARD, daysLeft, SMALL_CARD } from '#server/game/monthCards';
import type { Player } from '#server/game/Player';

/** Events that always run. */
const BIG_CARD_EVENT = 105;
const SMALL_CARD_EVENT = 106;
const cards: Record<number, number> = { [BIG_CARD_EVENT]: BIG_CARD, [SMALL_CARD_EVENT]: SMALL_CARD };
const DAY = 24 * 3600;
const YEAR = 365 * DAY;
/** While this one runs, the guide of the first days leads a new player on. */
const FIRST_DAYS = 103;

const details: Record<number, (player: Player) => object> = {
  [FIRST_DAYS]: () => ({ dc: [] }),
  302: () => ({ list: {} }),
  ...Object.fromEntries(
    Object.entries(cards).map(([event, product]) => [
      event,
      (player: Player) => ({
        mall_id: product,
        state: daysLeft(player, product) ? 1 : 0,
        t_state: 0,
        buy_times: player.data.monthCards?.[product]?.bought ?? 0,
      }),
    ]),
  ),
};

const always = (player: Player, event: number, end: number) => ({
  a: event,
  b: 1,
  c: player.data.created,
  d: end,
  e: 0,
  h: { a: 1, b: 0, c: 0 },
});

export const activities: Feature = {
  [ProtocolType.ACTIVITY_SHOW_UP]: (_, { player }) => ({
    rh: player.tomorrow,
    lst: [
      ...Object.keys(cards).map((event) => ({
        ...always(player, Number(event), player.now + YEAR),
        j: daysLeft(player, cards[Number(event)] ?? 0) ? 1 : 0,
      })),
      always(player, FIRST_DAYS, player.data.created + 7 * DAY),
    ].filter(({ d }) => d > player.now),
  }),

  [ProtocolType.ACTIVITY_DETAIL_UP]: on({ aid: id }, ({ aid }, { player }) => ({
    aid,
    lst: [],
    ...details[aid]?.(player),
  })),
};
