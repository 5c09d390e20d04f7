import { readReward } from '#data/PrizeParser';
import { BaseSignLoginList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { cardEvents, CHECK_IN, eventsOf, FIRST_DAYS } from '#server/game/events';
import { type Feature, on } from '#server/game/feature';
import { id, int, optional } from '#server/game/fields';
import { daysLeft } from '#server/game/monthCards';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Daily gifts that were taken, of all rounds together. */
    checkIns?: number;
  }
}

/** A round of gifts, one for each day on which the player has come. */
const ROUND = 30;

function checkInState(player: Player) {
  const { data, day, tomorrow } = player;
  const taken = data.checkIns ?? 0;
  // Whoever stays over midnight has come on the new day too.
  const days = data.loginDays + Number(data.loginDay !== day);
  const before = Math.floor(taken / ROUND) * ROUND;
  return {
    aid: CHECK_IN,
    sign_got_days: taken,
    sign_login_days: Math.max(0, Math.min(ROUND, days - before)),
    sign_update_time: tomorrow,
  };
}

const details: Record<number, (player: Player) => object> = {
  [FIRST_DAYS]: () => ({ dc: [] }),
  302: () => ({ list: {} }),
  [CHECK_IN]: checkInState,
  ...Object.fromEntries(
    Object.entries(cardEvents).map(([event, product]) => [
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

export const activities: Feature = {
  [ProtocolType.ACTIVITY_SHOW_UP]: (_, { player }) => ({
    rh: player.tomorrow,
    lst: [...eventsOf(player)].map(([event, { start, end, claimEnd }]) => {
      const card = cardEvents[event];
      return {
        a: event,
        b: 1,
        c: start,
        d: end,
        e: 0,
        g: claimEnd,
        h: { a: 1, b: 0, c: 0 },
        ...(card && { j: daysLeft(player, card) ? 1 : 0 }),
      };
    }),
  }),

  [ProtocolType.ACTIVITY_DETAIL_UP]: on({ aid: id }, ({ aid }, { player }) => ({
    aid,
    lst: [],
    ...details[aid]?.(player),
  })),

  /** The daily gift; the other events have nothing to give yet. */
  [ProtocolType.ACTIVITY_GOTPRIZES_UP]: on(
    { aid: id, sign_day: optional(int, 0) },
    ({ aid, sign_day }, { player, show }) => {
      const { sign_got_days: taken, sign_login_days: days } = checkInState(player);
      const gift = BaseSignLoginList.getInfo(taken + 1);
      need(aid === CHECK_IN && gift && sign_day === taken + 1 && taken % ROUND < days, 'nothing');
      player.data.checkIns = taken + 1;
      const reward = readReward(gift.prize) ?? {};
      player.give(reward);
      show(reward);
      return checkInState(player);
    },
  ),
};
