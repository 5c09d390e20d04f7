/*
 * Reads how many stones the player holds and what the next star costs, and writes both into a pair
 * of labels; the price is looked up under the star that the hero has now.
 */
import { App } from '#core/App';
import { GoodsTypeCons } from '#data/enums';
import { BaseRoleStepList } from '#data/tables';
import type { Label } from '#engine/Label';
import { paintCost } from '#modules/heroes/api';

const STONE = 2;

/** The stones that the player has, and what the star after these costs. */
export const stones = (): number => App.BagData.getNumsInBag(GoodsTypeCons.PROP, STONE);
/**
 * A star without a row costs 0.
 */
export const starPrice = (quality: number): number => BaseRoleStepList.getInfo(quality)?.drug_r ?? 0;

export function drawStarCost({ ownedTxt, costTxt }: { ownedTxt: Label; costTxt: Label }, quality: number): void {
  const [owned, cost] = [stones(), starPrice(quality)];
  ownedTxt.text = App.MathUtils.numberStr(owned);
  costTxt.text = App.MathUtils.numberStr(cost);
  paintCost(costTxt, cost, owned);
}
