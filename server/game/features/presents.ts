import { ActType } from '#data/ActType';
import { readReward } from '#data/PrizeParser';
import { BaseOnlineGiftList } from '#data/tables';
import type { OnlineState } from '#modules/tasks/online/onlineState';
import { ProtocolType } from '#net/ProtocolType';
import { CLAIMABLE, claimable, claimItem } from '#server/game/claims';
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
export const presents: Feature = {
  events: {
    [GIFTS]: {
      detail: levelDetail,
      claim: claimItem(GIFTS, levelGifts, levelDetail),
      isDue: (player) => levelGifts(player).some(({ b }) => b === CLAIMABLE),
    },
  },

  [ProtocolType.MAIN_SHOWGIFT_UP]: (_, { player }) => stateOf(player),

  [ProtocolType.MAIN_RECEIVEGIFT_UP]: (_, { player, show }) => {
    const online = countOnline(player);
    const gift = BaseOnlineGiftList.getInfo(online.taken + 1);
    need(gift && online.seconds >= gift.gift_time, 'nothing');
    online.taken += 1;
    const reward = readReward(gift.gift_prize) ?? {};
    player.give(reward);
    show(reward);
    return { ...stateOf(player), lst: [gift.gift_id] };
  },
};
