import { ActType } from '#data/ActType';
import type { PacksDetail } from '#modules/activity/panels/GreatBonusPanel';
import type { OneYuanDetail, PackDetail } from '#ui/offers/sales';
import type { EventRules, Feature } from '#server/game/feature';
import { claimFreePack, isFree } from '#server/game/freePacks';
import { boughtOf, leftOf, packsOf, productOffer } from '#server/game/offers';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

const packs = (event: number): EventRules => ({ detail: (player): PacksDetail => ({ lst: packsOf(player, event) }) });

/** Packs, one of which costs nothing: it is claimed like the gifts of other events. */
function packsWithGift(event: number): EventRules {
  const there = (player: Player) => packsOf(player, event).filter(({ a }) => productOffer(player, a).isOpen);
  return {
    detail: (player): PacksDetail => ({ lst: there(player) }),
    isDue: (player) => there(player).some(({ a, b }) => isFree(a) && b > 0),
    claim: claimFreePack(event),
  };
}

/** An event's only pack, and how often it was bought. */
function onlyPack(player: Player, event: number): { product: number; left: number; bought: number } {
  const [pack] = packsOf(player, event);
  need(pack);
  const offer = productOffer(player, pack.a);
  return { product: pack.a, left: leftOf(offer), bought: boughtOf(offer) };
}

/** An only pack that tells how often it was bought. */
const counted = (event: number): EventRules => ({
  detail(player): PackDetail {
    const { product, bought } = onlyPack(player, event);
    return { mall_id: product, state: bought };
  },
});
/** A card: it can be bought, or no more. */
const card = (event: number): EventRules => ({
  detail(player): PackDetail {
    const { product, left } = onlyPack(player, event);
    return { mall_id: product, state: left ? 0 : 1 };
  },
  isDone: (player) => !onlyPack(player, event).left,
});

/** Events that only sell packs. */
export const bonusPacks = {
  events: {
    [ActType.GreatBonus]: packs(ActType.GreatBonus),
    [ActType.GreatBonusEx]: packs(ActType.GreatBonusEx),
    [ActType.MonthlyBonus]: packsWithGift(ActType.MonthlyBonus),
    [ActType.WeeklyBonus]: packsWithGift(ActType.WeeklyBonus),
    [ActType.BlackFridayAct]: card(ActType.BlackFridayAct),
    [ActType.SuperMonthCard]: card(ActType.SuperMonthCard),
    [ActType.BlackFridayCard]: card(ActType.BlackFridayCard),
    [ActType.NewYearCard]: card(ActType.NewYearCard),
    [ActType.MysteriousTreasurePack]: counted(ActType.MysteriousTreasurePack),
    [ActType.HeroCallPack]: counted(ActType.HeroCallPack),
    [ActType.CrystalloidTide]: packs(ActType.CrystalloidTide),
    [ActType.OneYuanBuy]: {
      detail(player): OneYuanDetail {
        const { product, bought } = onlyPack(player, ActType.OneYuanBuy);
        return { a: ActType.OneYuanBuy, b: product, c: bought };
      },
    },
  },
} satisfies Feature;
