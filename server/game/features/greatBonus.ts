import { ActType } from '#data/ActType';
import type { PacksDetail } from '#modules/activity/panels/GreatBonusPanel';
import type { EventRules, Feature } from '#server/game/feature';
import { packsOf } from '#server/game/offers';

const packs = (event: number): EventRules => ({ detail: (player): PacksDetail => ({ lst: packsOf(player, event) }) });

/** Packs that one of the two weeks' events sells. */
export const greatBonus: Feature = {
  events: {
    [ActType.GreatBonus]: packs(ActType.GreatBonus),
    [ActType.GreatBonusEx]: packs(ActType.GreatBonusEx),
  },
};
