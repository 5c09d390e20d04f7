import { readReward } from '#data/PrizeParser';
import { BaseActivityItemsList, BaseVipMallList, type Info } from '#data/tables';
import type { Item } from '#modules/activity/hub/WonderfulActProxy';
import { itemsOf } from './claims';
import { type EventRules, on } from './feature';
import { id } from './fields';
import { boughtOf, countBought, needLeft, needRoom, productOffer } from './offers';
import type { Player } from './Player';
import { need } from './Refusal';
import { stallOffer, termsOf } from './stalls';

type Row = Info<'BaseActivityItemsList'>;

/** Boxes for money are the event's products, in the same order. */
function productOf(row: Row): number {
  const event = Number(row.act_id);
  const forMoney = itemsOf(event).filter((one) => !Object.keys(readReward(termsOf(one).spends) ?? {}).length);
  const products = Object.values(BaseVipMallList.list).filter(({ act_id }) => act_id === event);
  return products[forMoney.indexOf(row)]?.mall_id ?? 0;
}

/** How often a box was bought in this run, and its product if it costs money. */
function boxOf(player: Player, row: Row): Item {
  const product = productOf(row);
  const offer = product ? productOffer(player, product) : stallOffer(player, row);
  return { a: row.act_item_id, c: boughtOf(offer), d: product };
}

/** An event that sells boxes for gold, diamonds and money: `[BOXES]: boxes(BOXES)`. */
export const boxes = (event: number): EventRules => ({
  detail: (player) => ({ lst: itemsOf(event).map((row) => boxOf(player, row)) }),
  exchange: on({ aiid: id }, ({ aiid }, { player }) => {
    const row = BaseActivityItemsList.getInfo(aiid);
    need(row && Number(row.act_id) === event && !productOf(row));
    const offer = stallOffer(player, row);
    needLeft(offer);
    const prizes = readReward(row.act_item_prizes) ?? {};
    needRoom(player, prizes);
    player.pay(readReward(termsOf(row).spends) ?? {});
    countBought(offer);
    player.give(prizes);
    return { a: aiid };
  }),
});
