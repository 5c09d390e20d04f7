import { ActType } from '#data/ActType';
import type { FundDetail } from '#modules/activity/panels/LevelFundPanel';
import { begin } from '#server/game/calendar/runs';
import { CLAIMABLE, claimable, claimItem } from '#server/game/claims';
import type { Feature } from '#server/game/feature';
import { packsOf } from '#server/game/offers';
import type { Player } from '#server/game/Player';

const FUND = ActType.LevelFund;
const isBought = ({ data }: Player): boolean => data.begun?.[FUND] !== undefined;
const levels = (player: Player) => claimable(player, FUND, (level) => isBought(player) && player.data.level >= level);
const detail = (player: Player): FundDetail => ({ lst: packsOf(player, FUND), its: levels(player) });

/** It is sold for some days; whoever has bought it keeps it. */
export const growthFund: Feature = {
  events: {
    [FUND]: {
      detail,
      claim: claimItem(FUND, levels, detail),
      isDue: (player) => levels(player).some(({ b }) => b === CLAIMABLE),
      isDone: isBought,
      bought: (player) => begin(player, FUND),
    },
  },
};
