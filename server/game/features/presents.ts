import { ActType } from '#data/ActType';
import { readReward } from '#data/PrizeParser';
import { BaseOnlineGiftList } from '#data/tables';
import type { OnlineState } from '#modules/tasks/online/onlineState';
import { ProtocolType } from '#net/ProtocolType';
import { claimable, claimItems } from '#server/game/claims';
import { sum } from '#server/game/costs';
import type { Feature } from '#server/game/feature';
import { countOnline } from '#server/game/online';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

const stateOf = (player: Player): OnlineState => {
  const { taken, seconds } = countOnline(player);
  return { a: taken, b: seconds };
};

const GIFTS = ActType.LevelGiftPack;
const levelGifts = (player: Player) => claimable(player, GIFTS, (level) => player.data.level >= level);
const levelDetail = (player: Player) => ({ lst: levelGifts(player) });

/** Gifts for the time that players spend here, and for their first levels. */
export const presents = {
  events: {
    [GIFTS]: { detail: levelDetail, ...claimItems(GIFTS, levelGifts, levelDetail) },
  },

  [ProtocolType.MAIN_SHOWGIFT_UP]: (_, { player }) => stateOf(player),

  /** All that are due by now. They are taken in their order. */
  [ProtocolType.MAIN_RECEIVEGIFT_UP]: (_, { player, award }) => {
    const online = countOnline(player);
    const due = Object.values(BaseOnlineGiftList.list).filter(
      ({ gift_id, gift_time }) => gift_id > online.taken && gift_time <= online.seconds,
    );
    need(due.length, 'nothing');
    online.taken += due.length;
    const reward = sum(due.map(({ gift_prize }) => readReward(gift_prize) ?? {}));
    award(reward);
    return { ...stateOf(player), lst: due.map(({ gift_id }) => gift_id) };
  },
} satisfies Feature;
