import { ActType } from '#data/ActType';
import { readReward } from '#data/PrizeParser';
import { BaseVipMallList } from '#data/tables';
import type { PacksDetail } from '#modules/activity/panels/GreatBonusPanel';
import type { OneYuanDetail, PackDetail } from '#modules/activity/panels/singlePacks';
import { type EventRules, type Feature, on } from '#server/game/feature';
import { id } from '#server/game/fields';
import { boughtOf, countBought, leftOf, needLeft, packsOf, productOffer } from '#server/game/offers';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

const packs = (event: number): EventRules => ({ detail: (player): PacksDetail => ({ lst: packsOf(player, event) }) });

export const isFree = (product: number): boolean => BaseVipMallList.getInfo(product)?.price_cny === 0;

/** Takes a pack of an event that costs nothing. */
export const claimFree = (event: number) =>
  on({ aiid: id }, ({ aiid }, { player, show }) => {
    const row = BaseVipMallList.getInfo(aiid);
    need(row?.act_id === event && isFree(aiid), 'nothing');
    const offer = productOffer(player, aiid);
    needLeft(offer);
    countBought(offer);
    const reward = readReward(row.prizes) ?? {};
    player.give(reward);
    show(reward);
    return {};
  });

/** Packs of which one costs nothing: it is claimed like the gifts of other events. */
function packsWithGift(event: number): EventRules {
  const there = (player: Player) => packsOf(player, event).filter(({ a }) => productOffer(player, a).isOpen);
  return {
    detail: (player): PacksDetail => ({ lst: there(player) }),
    isDue: (player) => there(player).some(({ a, b }) => isFree(a) && b > 0),
    claim: claimFree(event),
  };
}

/** An event's only pack, and how often it was bought. */
function onlyPack(player: Player, event: number): { product: number; left: number; bought: number } {
  const [pack] = packsOf(player, event);
  need(pack);
  const offer = productOffer(player, pack.a);
  return { product: pack.a, left: leftOf(offer), bought: boughtOf(offer) };
}

/** Events that only sell packs. */
export const bonusPacks: Feature = {
  events: {
    [ActType.GreatBonus]: packs(ActType.GreatBonus),
    [ActType.GreatBonusEx]: packs(ActType.GreatBonusEx),
    [ActType.MonthlyBonus]: packsWithGift(ActType.MonthlyBonus),
    [ActType.WeeklyBonus]: packsWithGift(ActType.WeeklyBonus),
    [ActType.BlackFridayAct]: {
      detail(player): PackDetail {
        const { product, left } = onlyPack(player, ActType.BlackFridayAct);
        return { mall_id: product, state: left ? 0 : 1 };
      },
    },
    [ActType.OneYuanBuy]: {
      detail(player): OneYuanDetail {
        const { product, bought } = onlyPack(player, ActType.OneYuanBuy);
        return { a: ActType.OneYuanBuy, b: product, c: bought };
      },
    },
  },
};
