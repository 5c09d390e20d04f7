import { ActType } from '#data/ActType';
import { readReward } from '#data/PrizeParser';
import { BaseSignLoginList } from '#data/tables';
import type { SignDetail } from '#modules/activity/panels/SignUpPanel';
import { type Feature, on } from '#server/game/feature';
import { int } from '#server/game/fields';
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

function detail({ data, daysHere, tomorrow }: Player): SignDetail {
  const taken = data.checkIns ?? 0;
  const before = Math.floor(taken / ROUND) * ROUND;
  return {
    sign_got_days: taken,
    sign_login_days: Math.max(0, Math.min(ROUND, daysHere - before)),
    sign_update_time: tomorrow,
  };
}

function isDue(player: Player): boolean {
  const { sign_got_days: taken, sign_login_days: days } = detail(player);
  return taken % ROUND < days;
}

export const checkIn = {
  events: {
    [ActType.Sign]: {
      detail,
      isDue,
      isDone: (player) => !isDue(player),
      claim: on({ sign_day: int }, ({ sign_day }, { player, award }) => {
        const next = (player.data.checkIns ?? 0) + 1;
        const gift = BaseSignLoginList.getInfo(next);
        need(gift && sign_day === next && isDue(player), 'nothing');
        player.data.checkIns = next;
        const reward = readReward(gift.prize) ?? {};
        award(reward);
        return detail(player);
      }),
    },
  },
} satisfies Feature;
